import { type DeviceProperty, DeviceProperties } from '@/api/model/device-api'

const { PowerSwitch, Temperature, Humidity, HCHO, CO2, PM25, PM10, VOC } = DeviceProperties

/** Asked of every air detector, whatever its type takes. */
export const airProperties: DeviceProperty[] = [PowerSwitch, Temperature, Humidity, HCHO, CO2, PM25, PM10, VOC]

/** What each type of detector takes besides temperature and humidity. */
const measured: Record<number, DeviceProperty[]> = {
  12: [HCHO, PM25, CO2],
  13: [CO2],
  14: [PM25, CO2],
  15: [PM25],
  16: [HCHO, CO2],
  59: [HCHO, PM25, VOC, CO2],
  60: [HCHO, PM25, CO2, PM10],
  61: [PM25, CO2, PM10],
  62: [PM25, PM10],
}

export const isSupport = (type: unknown, property: DeviceProperty) =>
  property === Temperature || property === Humidity || (measured[Number(type)] ?? measured[12]).includes(property)
