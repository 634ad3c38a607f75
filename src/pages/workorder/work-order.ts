import { ref } from 'vue'
import type { WorkOrderDetail } from '@/api/model/work-order-api'
import { legibleTranslation as translation } from '@/common/translation'
import { wholeNumber } from '@/common/helpers/whole-number'

export const RepairType = { indoor: 1, outdoor: 2 } as const

/** Who handles an order behind the backend. */
export const HandlingSystem = { property: 2, inspection: 3, smartCustomer: 5 } as const

/** Where a screen was opened from. Only the native app opens one for a push. */
export const SourceType = { list: 1, detail: 2, messages: 3, push: 4 } as const

/** What the result screen confirms. */
export const PageType = { filed: 0, appraised: 1 } as const

export function getRepairTypeText(repairType: number) {
  if (repairType === RepairType.indoor) return translation.indoor
  return repairType === RepairType.outdoor ? translation.outdoor : translation.default_text
}

/** Whether the community's indoor orders go to the smart customer-service system, by its "WORKORDER" setting. */
export const isSmartFlavour = (values?: { vendorSystem?: unknown } | null) =>
  values?.vendorSystem === 'SMART_CUSTOMER'

/** The backend sends an order's codes as numbers or as digits. */
export const withCodes = (order: WorkOrderDetail): WorkOrderDetail => ({
  ...order,
  status: wholeNumber(order.status),
  repairType: wholeNumber(order.repairType),
  source: wholeNumber(order.source),
})

const changes = ['CreateWorkOrder', 'VoidWorkOrder', 'AppraiseWorkOrder'] as const

/** Counts the changes, for screens that are shown when a slow one arrives. */
export const changeCount = ref(0)

/** Makes the list reload when it is shown next. */
export function markChanged(name: (typeof changes)[number]) {
  sessionStorage.setItem(name, JSON.stringify({ name }))
  changeCount.value++
}

/** Whether any order changed since the list was last shown. Empties the session storage, whoever wrote there. */
export function takeChanges() {
  const isChanged = changes.some((name) => sessionStorage.getItem(name) !== null)
  sessionStorage.clear()
  return isChanged
}
