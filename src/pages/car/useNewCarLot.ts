import { computed, onActivated, onBeforeUnmount, ref } from 'vue'
import { forgetChosenLot, readChosenLot } from './chosen-lot'
import car, { type ParkingLot } from '@/api/model/car-api'
import { type LoadedRecord, useRecord } from '@/composables/useRecord'
import { store } from '@/core/store'

/** Where a car is to be added: at the lot that the resident has chosen, else at the community's own. */
export function useNewCarLot() {
  const chosen = ref<ParkingLot>()
  onActivated(() => (chosen.value = readChosenLot() ?? chosen.value))
  onBeforeUnmount(forgetChosenLot)

  const own: LoadedRecord<ParkingLot | undefined> = useRecord(
    async () => {
      const { communityId } = store.appInfo.asset ?? {}
      if (communityId == null) return own.data
      const { result } = await car.getParkings({ communityId, unPage: true })
      return result?.elements?.[0] ?? own.data
    },
    { lazy: true },
  )

  // The cars, which everybody is waiting for, are asked for first.
  const loadOwn = () => setTimeout(own.refresh, 100)
  loadOwn()

  return { parkingInfo: computed(() => chosen.value ?? own.data), loadOwn }
}
