/*
 * Collects the package and the time for an order and opens its confirmation once both are there. A
 * package picked first is kept while the time dialog is open, and nextStep goes on from it; with a
 * time already chosen and not in doubt, book goes straight on.
 */
import { ref } from 'vue'
import smartClub from '@/api/model/smart-club-api'
import { oneAtATime } from '@/common/helpers/one-at-a-time'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useRecord } from '@/composables/useRecord'
import { startWaiting } from '@/router/errands'
import { $jumpTo } from '@/router/navigation'
import type { ChosenTime } from '../time/slots'
import { useChosenTime } from '../time/useChosenTime'
import type { Renewal } from '../time/useSlotPicker'

/** From a space's package and a time, chosen in either order, to the order's confirmation. */
export function useBooking(smartclubId: string, renewal?: Renewal) {
  const space = useRecord(async () => (await smartClub.getSmartClubDetail(smartclubId)).result)
  const { time, choose } = useChosenTime(smartclubId, renewal?.renewStartTime)
  const isShowClubReverseTimeDialog = ref(false)
  // Empty until book is called; until then nextStep only hands on the time and stays.
  let packageId = ''

  const chooseTime = oneAtATime(async () => {
    const isAwaited = startWaiting()
    // Without the space's rule there is nothing to choose from.
    if (!space.data?.smartspaceRule) await space.refresh()
    if (!isAwaited()) return
    // The toast is for a space that was loaded but has no rule; a failed load gets none here.
    if (space.data?.smartspaceRule) isShowClubReverseTimeDialog.value = true
    else if (!space.failed) $toast.txt(translation.smartclub_choose_no_appointment_time)
  })

  function gotoConfirm() {
    const orderId = renewal && { orderId: renewal.orderId }
    $jumpTo('OrderConfirmation', '', { smartclubId, packageId, ...time.value, ...orderId })
  }

  function book(id: string, isTimeInDoubt = false) {
    packageId = id
    if (time.value && !isTimeInDoubt) gotoConfirm()
    else chooseTime()
  }

  function nextStep(chosen: ChosenTime) {
    isShowClubReverseTimeDialog.value = false
    // gotoConfirm reads time.value, so the choice must be handed over before it.
    choose(chosen)
    if (packageId) gotoConfirm()
  }

  return { space, time, isShowClubReverseTimeDialog, chooseTime, book, nextStep }
}
