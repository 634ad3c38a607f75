/*
 * Describes the readings of an air device and rates their values. An entry of the table ties an id
 * to its property and, for pollutants, to two lists of limits: `bounds` rate a single value
 * through `getDevicePropertyLevel`, `bands` colour the chart's line. `levelAt` reads either list
 * from the front and takes the first match, so both must run from best to worst. What no entry
 * covers is poor.
 */
import { type DeviceProperty, DeviceProperties } from '@/api/model/device-api'
import { color_theme_green, color_theme_red, color_theme_yellow } from '@/assets/theme/colors'

const { Temperature, Humidity, HCHO, PM25, VOC, CO2, PM10 } = DeviceProperties
const color_light_yellow = '#FBD94F'

export type Level = 'level_excellent' | 'level_good' | 'level_middle' | 'level_poor'

/**
 * The `Record` type makes a level without a colour a type error.
 */
export const levelColors: Record<Level, string> = {
  level_excellent: color_theme_green,
  level_good: color_light_yellow,
  level_middle: color_theme_yellow,
  level_poor: color_theme_red,
}

/** A level that is better than poor: at which value it ends, and whether that value still belongs to it. */
export type Band = [level: Level, end: number, isEndIncluded?: boolean]

interface ReadingLevels {
  /**
   * Here an end belongs to the next level: a pm25 of exactly 15 is good, whereas `bands` still
   * call it excellent.
   */
  bounds: Band[]
  /** Where the chart names the levels and colours its line. Neither follows from the bounds. */
  excellent: number
  good: number
  /**
   * Left out for pm10, which has no middle level; `valueTicks` then skips that mark.
   */
  medium?: number
  poor: number
  /**
   * Upper end of the value axis. It lies a little above `poor` in each entry, 101 over 100 for
   * instance, so that the topmost tick still fits.
   */
  maxYValue: number
  bands: Band[]
}

export interface Reading {
  /**
   * `chart.ts` compares with some of these: humidity and co2 have axes of their own, and ch2o
   * keeps three decimals.
   */
  id: 'temperature' | 'humidity' | 'ch2o' | 'pm25' | 'voc' | 'co2' | 'pm10'
  name: string
  unit: string
  property: DeviceProperty
  /**
   * Without levels a reading gets no rating, and its axis has evenly spaced ticks instead of named
   * ones.
   */
  levels?: ReadingLevels
}

/**
 * Rising order within `bounds` and `bands` matters, and neither list names the poor level, since
 * it is what remains above the last end.
 */
export const readings: Reading[] = [
  { id: 'temperature', name: '温度', unit: '°C', property: Temperature },
  { id: 'humidity', name: '湿度', unit: '%', property: Humidity },
  {
    id: 'ch2o',
    name: '甲醛',
    unit: 'mg/m³',
    property: HCHO,
    levels: {
      bounds: [['level_excellent', 0.05], ['level_good', 0.08], ['level_middle', 0.1]],
      excellent: 0.04,
      good: 0.07,
      medium: 0.1,
      poor: 0.14,
      maxYValue: 0.15,
      bands: [['level_excellent', 0.049, true], ['level_good', 0.08], ['level_middle', 0.1]],
    },
  },
  {
    id: 'pm25',
    name: 'PM2.5',
    unit: 'ug/m³',
    property: PM25,
    levels: {
      bounds: [['level_excellent', 15], ['level_good', 35], ['level_middle', 75]],
      excellent: 15,
      good: 35,
      medium: 75,
      poor: 100,
      maxYValue: 101,
      bands: [['level_excellent', 15, true], ['level_good', 35, true], ['level_middle', 75, true]],
    },
  },
  {
    id: 'voc',
    name: 'VOC',
    unit: 'mg/m³',
    property: VOC,
    levels: {
      bounds: [['level_excellent', 50], ['level_good', 100], ['level_middle', 200]],
      excellent: 49,
      good: 99,
      medium: 199,
      poor: 230,
      maxYValue: 231,
      bands: [['level_excellent', 49, true], ['level_good', 99, true], ['level_middle', 199, true]],
    },
  },
  {
    id: 'co2',
    name: 'CO₂',
    unit: 'ppm',
    property: CO2,
    levels: {
      bounds: [['level_excellent', 600], ['level_good', 800], ['level_middle', 1000]],
      excellent: 600,
      good: 800,
      medium: 1000,
      poor: 1200,
      maxYValue: 1201,
      bands: [['level_excellent', 600], ['level_good', 800], ['level_middle', 1000]],
    },
  },
  {
    id: 'pm10',
    name: 'PM10',
    unit: 'ug/m³',
    property: PM10,
    levels: {
      bounds: [['level_excellent', 50], ['level_good', 150]],
      excellent: 50,
      good: 150,
      poor: 180,
      maxYValue: 181,
      bands: [['level_excellent', 50], ['level_good', 150]],
    },
  },
]

/**
 * For pm10 a value of 150 is below neither 50 nor 150, and neither end is included, so it is poor.
 * NaN would match nothing and come out as poor too, so callers have to sort it out first.
 */
export const levelAt = (bands: Band[], value: number): Level =>
  bands.find(([, end, isEndIncluded]) => value < end || (isEndIncluded && value === end))?.[0] ?? 'level_poor'

/** How good a reading is; nothing without a value, and for readings that have no levels. */
export function getDevicePropertyLevel({ levels }: Reading, value: string | undefined) {
  // An absent value becomes empty text and thus NaN. Text that begins with a number counts by that
  // number.
  const number = Number.parseFloat(value ?? '')
  // The test is for NaN and not for falsiness, because 0 is a proper value: a co2 of 0 is
  // excellent.
  return levels && !Number.isNaN(number) ? levelAt(levels.bounds, number) : undefined
}
