/*
 * Holds what the card shows for a `CardState`: a fixed look from a table, and tips worked out at
 * the call from the robot's config or the order. Both tables are typed as a `Record` over
 * `CardState`, so a state added to that union doesn't compile until it has a look and tips.
 */
import type { Component } from 'vue'
import IconFull from '~icons/ph/calendar-x-duotone'
import IconDone from '~icons/ph/check-circle-duotone'
import IconDoor from '~icons/ph/door-open-duotone'
import IconCharging from '~icons/ph/lightning-duotone'
import IconResting from '~icons/ph/moon-stars-duotone'
import IconOnTheWay from '~icons/ph/navigation-arrow-duotone'
import IconOrder from '~icons/ph/package-duotone'
import IconFree from '~icons/ph/sparkle-duotone'
import IconPlace from '~icons/ph/house-line-duotone'
import IconOffline from '~icons/ph/wifi-slash-duotone'
import IconRepair from '~icons/ph/wrench-duotone'
import { type CardState, leaveTips, queueTips, type Tips } from './robot-state'
import type { RobotAppointmentDetail, RobotConfig } from '@/api/model/robot-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'

interface Look {
  picture: Component
  /** Before the title. */
  icon?: Component
  /** The order's own; without one the card is titled by the apartment. */
  title?: string
  isGrey?: boolean
  canCall?: boolean
}

/**
 * Only the states of an active order bring a title, and these are read from `translation` once,
 * when the module loads, while the tips are read at each call.
 */
export const looks: Record<CardState, Look> = {
  ORDER_SUCCESS: { picture: IconOrder, icon: IconDone, title: translation.robot_detail_success },
  ROBOT_ARRIVING: {
    picture: IconOnTheWay,
    icon: IconOnTheWay,
    title: translation.robot_robot_arriving,
    canCall: true,
  },
  ROBOT_ARRIVED: {
    picture: IconDoor,
    icon: IconDone,
    title: translation.robot_robot_arrived,
    isGrey: true,
    canCall: true,
  },
  OFFLINE: { picture: IconOffline, icon: IconOffline, isGrey: true },
  REPAIR: { picture: IconRepair, isGrey: true },
  NO_WORK_TIME: { picture: IconResting, isGrey: true },
  FULL: { picture: IconFull, isGrey: true },
  CHARGING: { picture: IconCharging, canCall: true },
  IDLE: { picture: IconFree, canCall: true },
  HAVE_ORDER: { picture: IconOrder, canCall: true },
}
export const chosenPicture = IconDone
export const placeIcon = IconPlace

export function cardTips(state: CardState, config?: RobotConfig, order?: RobotAppointmentDetail): Tips {
  // Functions, so that only the entry of the given state is worked out.
  const texts: Record<CardState, () => Tips> = {
    ORDER_SUCCESS: () => queueTips(order?.waitNumber),
    ROBOT_ARRIVING: () => [translation.robot_details_arriving_tip],
    ROBOT_ARRIVED: () => leaveTips(order?.robotLeaveTime),
    OFFLINE: () => [translation.robot_offline],
    REPAIR: () => [translation.robot_repair],
    NO_WORK_TIME: () => [translation.robot_not_worktime],
    FULL: () => [translation.robot_all_appoint],
    // Without a config or a charge an empty string is filled in, so that no "undefined" shows.
    CHARGING: () => [format(translation.robot_charge, { charge: config?.currentPower ?? '' })],
    IDLE: () => [translation.robot_free],
    // The count is the robot's own here, not the order's as in ORDER_SUCCESS. HAVE_ORDER also
    // covers a count that is null, for which `queueTips` has a sentence without a number.
    HAVE_ORDER: () => queueTips(config?.waitingNumber),
  }
  return texts[state]()
}
