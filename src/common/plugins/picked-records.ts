export type Operator = '>' | '>=' | '=' | '<' | '<='

/** One step of a scene or automation, for the editor of the native app. */
export interface PickedAction {
  /** 1 acts on a target, 2 waits. */
  action: 1 | 2
  /** 1 device, 2 scene, 4 automation, 5 message to the app, 8 camera. */
  targetType?: 1 | 2 | 4 | 5 | 8
  /** The device's address, or the id. */
  target?: string
  identifier?: string
  value: unknown
  edit?: string
  metadata?: { productId: string; platform: number }
}

/** What starts an automation: a state (type 0) or a time (type 1). */
export interface PickedCondition {
  domain?: string
  type: 0 | 1
  triggerType?: 0
  propertyCondition?: {
    targetType: 1 | 2 | 4
    target?: string
    identifier?: string
    value: unknown
    operator_: Operator
  }
  timeCondition?: {
    /** 1 Monday to 7 Sunday. */
    day: number[]
    /** "08:00" or "08:00-17:30". */
    time: [string]
  }
  edit?: string
}
