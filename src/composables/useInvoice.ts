import { reactive } from 'vue'
import { useKeptInput } from './useKeptInput'
import { useSubmit } from './useSubmit'
import payment, { type Invoice, type InvoiceRequest } from '@/api/model/payment-api'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { store } from '@/core/store'
import { fetchScreens } from '@/router/errands'
import { $jumpTo } from '@/router/navigation'

/** By order, from the first request until the resident has seen the invoice: no order gets a second one. */
const requested = new Map<string, Promise<Invoice>>()

/** A form that asks for the invoice of a paid order: `<invoice-fields :request="request" />` and what a screen adds. */
export function useInvoice(
  { orderNo, title }: Pick<InvoiceRequest, 'orderNo' | 'title'>,
  resultScreen: 'InvoiceSuccess' | 'ParkingInvoiceSuccess',
) {
  useKeptInput()

  const request = reactive<InvoiceRequest>({
    orderNo,
    type: 1,
    title,
    customerTaxCode: '',
    customerAddressPhone: '',
    customerBankAccount: '',
    email: '',
    apartmentFullName: store.appInfo.asset?.fullName,
  })

  const submit = useSubmit(
    async () => {
      // Whoever doesn't get to see the result would ask for another invoice.
      await fetchScreens(resultScreen)
      const earlier = requested.get(orderNo)
      const issued = earlier ?? payment.invoice(request).then(({ result }) => result)
      requested.set(orderNo, issued)
      try {
        const invoice = await issued
        if (earlier) $toast.txt('该订单此前已申请开票')
        return invoice
      } catch (failure) {
        requested.delete(orderNo)
        throw failure
      }
    },
    (invoice) => {
      requested.delete(orderNo)
      $jumpTo(resultScreen, null, { invoice })
    },
    () => $toast.correct(translation.parking_invoice_success),
  )

  return { request, submit }
}
