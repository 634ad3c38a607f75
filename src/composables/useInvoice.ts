import { reactive } from 'vue'
import { useHasLeft } from './useHasLeft'
import { useKeptInput } from './useKeptInput'
import { useSubmit } from './useSubmit'
import payment, { type Invoice, type InvoiceRequest } from '@/api/model/payment-api'
import { store } from '@/core/store'

/** A form that asks for the invoice of a paid order: `<invoice-fields :request="request" />` and what a screen adds. */
export function useInvoice(order: Pick<InvoiceRequest, 'orderNo' | 'title'>, showResult: (invoice: Invoice) => void) {
  useKeptInput()

  const request = reactive<InvoiceRequest>({
    orderNo: order.orderNo,
    type: 1,
    title: order.title,
    customerTaxCode: '',
    customerAddressPhone: '',
    customerBankAccount: '',
    email: '',
    apartmentFullName: store.appInfo.asset?.fullName,
  })

  const hasLeft = useHasLeft()
  const submit = useSubmit(async () => {
    const { result } = await payment.invoice(request)
    // The invoice is issued, wherever the resident has gone in the meantime.
    if (hasLeft()) showResult(result)
    return result
  }, showResult)

  return { request, submit }
}
