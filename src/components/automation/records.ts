import type { Operator, PickedAction, PickedCondition } from '@/common/plugins/picked-records'

/** What every record repeats of its screen's query. What is absent there is absent in the record as well. */
export interface Purpose {
  /** Filled when a condition is picked instead of an action. */
  domain?: string
  /** Filled when an item is changed instead of added. */
  edit?: string
}

export type PickedRecord = PickedAction | PickedCondition

interface PropertyValue {
  /** The device's address. */
  target?: string
  identifier: string
  /** As the device's model has it; text when it was typed. */
  value: unknown
}

// The native editors are used to the fields in exactly the order in which they stand below.

/** A device's property is set to a value, or compared with it. */
export function deviceRecord(
  { domain, edit }: Purpose,
  { target, identifier, value }: PropertyValue,
  operator_: Operator = '=',
): PickedRecord {
  if (!domain) return { action: 1, targetType: 1, target, identifier, value, edit }
  const propertyCondition = { targetType: 1, target, identifier, value, operator_ } as const
  return { type: 0, triggerType: 0, domain, propertyCondition, edit }
}

/** A camera takes as many pictures as the value says. */
export function snapshotAction({ edit }: Purpose, { target, identifier, value }: PropertyValue): PickedAction {
  const metadata = { productId: '11000', platform: 1 }
  return { action: 1, targetType: 8, target, identifier, value, edit, metadata }
}

/** A scene is executed. */
export function sceneRecord({ domain, edit }: Purpose, id: string): PickedRecord {
  if (!domain) return { action: 1, targetType: 2, target: id, value: id, edit }
  const propertyCondition = { targetType: 2, target: id, operator_: '=', value: id } as const
  return { domain, type: 0, triggerType: 0, propertyCondition, edit }
}

/** An automation is switched on ("1") or off ("0"). */
export function automationRecord({ domain, edit }: Purpose, id: string, value: '1' | '0'): PickedRecord {
  if (!domain) return { action: 1, targetType: 4, target: id, value, edit }
  const propertyCondition = { targetType: 4, target: id, value, operator_: '=' } as const
  return { domain, type: 0, triggerType: 0, propertyCondition, edit }
}

export const timeCondition = ({ domain, edit }: Purpose, day: number[], time: string): PickedCondition => ({
  domain,
  type: 1,
  edit,
  timeCondition: { day, time: [time] },
})

/** A message to the app. */
export const alertAction = ({ edit }: Purpose, text: string): PickedAction => ({
  action: 1,
  targetType: 5,
  value: text,
  edit,
})

export const delayAction = ({ edit }: Purpose, milliseconds: number): PickedAction => ({
  action: 2,
  value: String(milliseconds),
  edit,
})
