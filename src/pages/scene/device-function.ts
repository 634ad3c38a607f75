/** A text that the native app gives in the resident's language. */
interface Description {
  defaultMessage?: string | null
}

/** How a value is given: typed, chosen among options, or fixed. */
export const EditMode = { typed: 0, chosen: 1 } as const

/** What a device can do or tell, as the native app describes it. Bounds and values may be numbers or texts. */
export interface DeviceFunction {
  identifier: string
  description?: Description | null
  type: {
    editMode: number
    /** Of a typed value: 0 whole number, 1 decimal number, otherwise any text. */
    type?: number
    range?: { min?: number | string; max?: number | string }
    options?: { value: unknown; description?: Description | null }[] | null
    defaultValue?: unknown
  }
}

/** What a function is called; without a text, its identifier still tells it from others. */
export const nameOf = ({ identifier, description }: DeviceFunction) => description?.defaultMessage || identifier

/** What the screens hand each other on the way from a device to a value of one of its functions. */
export interface FunctionQuery {
  /** The device's. */
  address: string
  fun: DeviceFunction
  selectedValue: unknown
  selectedOperator: string
}
