/*
 * Makes devices appear to obey. A control command is remembered by address and identifier, and a
 * later property query lays the remembered values over the usual ones.
 */
import type { DeviceCommand, PropertyQuery, PropertyValue } from '@/api/model/device-api'
import { ok } from '../envelope'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'
import { remember, remembered } from './chosen'
import { usual } from './usual'

type Commands = Record<string, DeviceCommand['value']>

const keyOf = ({ address, identifier }: Partial<DeviceCommand>) => `${address} ${identifier}`

const obey: ReplyBuilder = (request) => {
  const command = sent<DeviceCommand>(request)
  // Merges with earlier commands; a new value for the same property overwrites the former one.
  remember('commands', { ...remembered<Commands>('commands'), [keyOf(command)]: command.value })
  return ok()
}

const properties: ReplyBuilder = (request) => {
  // The first queried address stands for the whole query and goes into the key of every returned
  // property, to match the one stored by obey.
  const address = sent<PropertyQuery>(request).properties?.[0]?.address
  const commands = remembered<Commands>('commands')
  const { deviceProperty } = usual<{ deviceProperty: PropertyValue[] }>(request.url, request.body ?? '')
  return ok({
    deviceProperty: deviceProperty.map((property) => ({
      ...property,
      value: String(commands[keyOf({ ...property, address })] ?? property.value),
    })),
  })
}

const obeying: CannedReply[] = [
  ['post', '/smarthome/devices/{id}/control', obey],
  ['post', '/smarthome/devices/properties/realtime', properties],
]

export const devices = { 'Keep what they were set to': obeying }
