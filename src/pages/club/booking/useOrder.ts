import { computed, watch } from 'vue'
import smartClub, { type AppointmentRequest, type NewAppointment } from '@/api/model/smart-club-api'
import { priceText } from '@/common/money'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useRecord } from '@/composables/useRecord'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { fetchScreen } from '@/router'
import { $jumpTo, $replace } from '@/router/navigation'
import { forgetChosenTime } from '../time/useChosenTime'
import { jumpToPay, type OpenScreen } from './jump-to-pay'

interface OrderedTime {
  smartclubId: string
  packageId: string
  beginTime: number
  endTime: number
  totalTime: number | string
  /** The booking to extend. */
  orderId?: string
}

const open: OpenScreen = (name, query) => $jumpTo(name, '', query)

/** A package at a time: what it costs, and its booking. */
export function useOrder({ smartclubId, packageId, beginTime, endTime, totalTime, orderId }: OrderedTime) {
  const offer = useRecord(async () => (await smartClub.getPackagesDetail(packageId)).result)
  const valuation = useRecord(
    async () => {
      const appointmentTime = Number(totalTime) * 60
      return (await smartClub.valuateAppointments({ smartspacePackageId: packageId, appointmentTime })).result
    },
    { lazy: true },
  )
  watch(() => offer.data, (data) => data && valuation.refresh())

  function book(totalPrice: number) {
    const body: AppointmentRequest = {
      smartspaceId: smartclubId,
      smartspacePackageId: packageId,
      appointmentBeginTime: beginTime,
      appointmentEndTime: endTime,
      totalPrice,
      payMode: 1,
      payMethod: 1,
    }
    return orderId ? smartClub.renewalAppointment(orderId, body) : smartClub.createAppointments(body)
  }

  async function pay(order: NewAppointment) {
    const id = order.smartspaceAppointmentId
    if (Number(order.amount) === 0) open('PayResult', { id, orderAmount: 0 })
    else if (!(await jumpToPay({ ...order, amount: priceText(valuation.data!.totalPrice) }, open))) {
      // The booking stands, and can be paid there.
      $replace('OrderDetail', '', { id })
    }
    return true
  }

  const handleSubmit = useSubmit(async () => {
    if (!store.appInfo.account?.mobilePhone?.trim()) {
      $toast.txt(translation.order_phone_empty)
      return false
    }
    const { totalPrice } = valuation.data ?? {}
    if (totalPrice === undefined) {
      await (offer.data ? valuation : offer).refresh()
      return false
    }
    await fetchScreen('PayResult')
    const { result } = await book(totalPrice)
    forgetChosenTime()
    return result
  }, pay)

  return {
    offer,
    valuation,
    handleSubmit,
    isPriceOnItsWay: computed(() => offer.loading || valuation.loading),
  }
}
