import { type Ref, ref } from 'vue'
import car, { type ParkingQuery } from '@/api/model/car-api'
import { parseJson } from '@/common/helpers/parse-json'
import { dataPlugin } from '@/common/plugins'
import type LocationLandscapeDialog from '@/components/LocationLandscapeDialog.vue'
import { usePolling } from '@/composables/usePolling'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/core/store'
import { openNativePage } from '@/router/navigation'

type Position = Pick<ParkingQuery, 'longitude' | 'latitude'>

/**
 * The lots around the phone. Without a position a prompt offers the way to the system's settings, by itself only until
 * the resident has answered it once.
 */
export function useNearbyLots(prompt: Ref<InstanceType<typeof LocationLandscapeDialog> | undefined>) {
  const positioningIsNone = ref(false)
  const isInSettings = ref(false)

  let position: Position | undefined
  const near = useRecord(
    async () => (await car.getParkings({ ...position, page: 0, size: 10 })).result?.elements ?? [],
    { lazy: true },
  )

  const popTipView = () => prompt.value?.show()

  const preference = () => `ParkingSelect${store.appInfo.account?.mobilePhone ?? ''}`
  const savePreference = () => dataPlugin.saveDataToCache(preference(), true)

  function popUnlessAnswered() {
    const read = (text: string) => {
      const isAnswered = !text || String(parseJson<unknown>(text, false)) === 'true'
      if (!isAnswered) popTipView()
    }
    dataPlugin.readDataFromCache(preference(), read, popTipView)
  }

  function getNearParkingReq(checkPreference: boolean) {
    const located = (answer: string) => {
      positioningIsNone.value = isInSettings.value = false
      prompt.value?.hide()
      const place = parseJson<Position | undefined>(answer, undefined)
      if (!place) return
      // Whatever else the phone tells of the place is nobody's business.
      position = { longitude: place.longitude, latitude: place.latitude }
      near.refresh()
    }
    const failed = () => {
      positioningIsNone.value = true
      if (checkPreference) popUnlessAnswered()
      else popTipView()
    }
    dataPlugin.getLocationInfo(located, failed)
  }

  function gotoSettingPage() {
    savePreference()
    openNativePage({ view: 'permissionSettings', data: {} })
    isInSettings.value = true
  }
  // Doesn't wait for an answer: a phone may never give one.
  usePolling(async () => getNearParkingReq(true), 2000, () => isInSettings.value)

  return { near, positioningIsNone, getNearParkingReq, savePreference, gotoSettingPage }
}
