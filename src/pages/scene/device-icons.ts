/*
 * Turns the numeric type of a device into the icon component that stands for it. The table is
 * searched from the top and the first row that lists the type wins, so a number added to a second
 * row has no effect there.
 */
import type { Component } from 'vue'
import IconAir from '~icons/ph/leaf-duotone'
import IconCurtain from '~icons/ph/columns-duotone'
import IconDimmer from '~icons/ph/lightbulb-filament-duotone'
import IconFan from '~icons/ph/fan-duotone'
import IconHeating from '~icons/ph/thermometer-hot-duotone'
import IconLight from '~icons/ph/lightbulb-duotone'
import IconOther from '~icons/ph/cpu-duotone'
import IconPlug from '~icons/ph/plug-duotone'
import IconSensor from '~icons/ph/broadcast-duotone'
import IconVentilation from '~icons/ph/wind-duotone'

/** The kinds of devices by their type. */
const kinds: [Component, number[]][] = [
  [IconLight, [1, 57, 67]],
  [IconDimmer, [2]],
  [IconPlug, [3, 56, 68]],
  [IconFan, [4]],
  [IconCurtain, [6, 30, 33, 34]],
  [IconAir, [8, 12, 13, 14, 15, 16, 59, 60, 61, 62]],
  [IconVentilation, [10, 29]],
  [IconHeating, [11, 35]],
  [IconSensor, [17, 18, 19, 20, 21, 22, 23, 24, 25]],
]

/**
 * A type in no row, such as 5, gets IconOther, so there is a component to render for unknown types
 * too.
 */
export const iconOf = (type: number): Component => kinds.find(([, types]) => types.includes(type))?.[0] ?? IconOther
