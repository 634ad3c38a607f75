/*
 * Prices a package for a given time, orders or extends the booking, and leads on to payment. The
 * package's details load first and their arrival sets off the valuation, without which submit
 * orders nothing. submit then sends the order through book, and goOn picks the way by the reply:
 * payFirst where money is due, the result screen where the amount is 0. If paying for an extension
 * of the running booking doesn't go ahead, the next submit pays that order instead of making
 * another.
 */
import { computed, watch } from 'vue'
import smartClub, { type AppointmentRequest, type NewAppointment } from '@/api/model/smart-club-api'
import { priceText } from '@/common/money'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useHeldScreen } from '@/composables/useHeldScreen'
import { useRecord } from '@/composables/useRecord'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { fetchScreens, startWaiting } from '@/router/errands'
import { $jumpTo, $replace } from '@/router/navigation'
import { forgetChosenTime } from '../time/useChosenTime'
import { jumpToPay, type OpenScreen } from './jump-to-pay'
import { useBookingActions } from './useBookingActions'

interface OrderedTime {
  smartclubId: string
  packageId: string
  beginTime: number
  endTime: number
  totalTime: number | string
  /** The booking to extend. */
  orderId?: string
}

/** By what was asked for, until it is answered: who goes back and comes again must not order a slot twice. */
const underway = new Map<string, ReturnType<typeof smartClub.createAppointments>>()

const lookUpBooking = '预约已提交，请在“我的订单”中查看'
const noPrice = '暂时无法获取价格，请稍后再试'

/** A package at a time: what it costs, and its booking. */
export function useOrder({ smartclubId, packageId, beginTime, endTime, totalTime, orderId }: OrderedTime) {
  const offer = useRecord(async () => (await smartClub.getPackagesDetail(packageId)).result)
  const valuation = useRecord(
    async () => {
      const appointmentTime = Number(totalTime) * 60
      const { result } = await smartClub.valuateAppointments({ smartspacePackageId: packageId, appointmentTime })
      // A reply without a price counts as no data, which keeps submit from ordering; a price of 0
      // is a valid one.
      return result?.totalPrice == null ? undefined : result
    },
    { lazy: true },
  )
  watch(() => offer.data, (data) => data && valuation.refresh())

  async function book(totalPrice: number) {
    const body: AppointmentRequest = {
      smartspaceId: smartclubId,
      smartspacePackageId: packageId,
      appointmentBeginTime: beginTime,
      appointmentEndTime: endTime,
      totalPrice,
      payMode: 1,
      payMethod: 1,
    }
    // The booking to extend is part of the key, so an extension and a new booking for the same
    // slot don't share a reply.
    const request = JSON.stringify([orderId, body])
    const send = () => (orderId ? smartClub.renewalAppointment(orderId, body) : smartClub.createAppointments(body))
    // A second call with the same request awaits the first one's promise and sends nothing.
    const reply = underway.get(request) ?? send()
    underway.set(request, reply)
    try {
      return (await reply).result
    } finally {
      // Runs after a failure too; otherwise the rejected promise would answer every later try of
      // the same order.
      underway.delete(request)
    }
  }

  /** Only of a renewal that extends the running booking itself, whose status doesn't tell of this payment. */
  let payOrderId: string | undefined
  // Compared as text, so that 7 and '7' are the same booking.
  const isRunning = (id: string) => String(id) === String(orderId)
  // payOrderId is read at each call, so goOn must set it before it opens a screen.
  const open: OpenScreen = (name, query) => $jumpTo(name, '', { ...query, ...(payOrderId && { payOrderId }) })

  const { pay } = useBookingActions(open)
  let unpaidRenewal: Parameters<typeof pay>[0] | undefined
  // A screen built anew would know nothing of it, and order it once more.
  useHeldScreen()

  async function payFirst(order: NewAppointment) {
    const { totalPrice } = valuation.data!
    const id = order.smartspaceAppointmentId
    const isAwaited = startWaiting()
    if (await jumpToPay({ ...order, amount: priceText(totalPrice) }, open)) return true
    if (!isAwaited()) return false
    if (isRunning(id)) {
      unpaidRenewal = { id, orderNo: order.orderId, totalPrice }
      return false
    }
    // The booking stands, and can be paid there.
    $replace('OrderDetail', '', { id })
    return true
  }

  function goOn(order?: NewAppointment | null) {
    if (!order?.smartspaceAppointmentId) {
      $toast.txt(lookUpBooking)
      return $jumpTo('SmartClub')
    }
    payOrderId = isRunning(order.smartspaceAppointmentId) ? order.orderId : undefined
    // An amount that is missing is not 0.
    if (parseFloat(String(order.amount)) !== 0) return payFirst(order)
    // parseFloat takes '0.00' for 0 as well, while undefined becomes NaN and goes to payFirst.
    open('PayResult', { id: order.smartspaceAppointmentId, orderAmount: 0 })
  }

  async function askForPrice() {
    // While the package is lacking, its own refresh is enough: the watcher asks for the price once
    // it arrives.
    const lacking = offer.data ? valuation : offer
    await lacking.refresh()
    if (!lacking.data && !lacking.failed) $toast.txt(noPrice)
  }

  const submit = useSubmit(async () => {
    if (!store.appInfo.account?.mobilePhone?.trim()) {
      $toast.txt(translation.order_phone_empty)
      return false
    }
    if (!valuation.data) {
      await askForPrice()
      return false
    }
    // Comes before the order, so that a rejection here leaves nothing booked.
    await fetchScreens('PayResult', 'OrderDetail')
    const result = await book(valuation.data.totalPrice)
    // Another may have been chosen since.
    if (store.smartclubAppointmentBeginTime === beginTime) forgetChosenTime()
    return result
  }, goOn, () => $toast.txt(lookUpBooking))

  return {
    offer,
    valuation,
    handleSubmit: () => (unpaidRenewal ? pay(unpaidRenewal) : submit()),
    isPriceOnItsWay: computed(() => offer.loading || valuation.loading),
  }
}
