import device, { type Zone } from '@/api/model/device-api'

export interface ZonePermission extends Zone {
  /** 1 when the member may use the zone. */
  enable: 0 | 1
}

const wholeList = { page: 0, size: 999 }

/** Changes that are on their way, maybe from a screen that has been left. */
const changing = new Set<Promise<unknown>>()

export async function changeZonePermission(familyUserAssetsId: string, id: string, enable: 0 | 1) {
  const change = device.updateZonePermission({ familyUserAssetsId, enable, id })
  changing.add(change)
  await change.finally(() => changing.delete(change))
}

/** The zones of the home, and which of them a member may use. If only the latter fails, none counts as allowed. */
export async function loadZonePermissions(familyUserAssetsId: string): Promise<ZonePermission[]> {
  await Promise.all([...changing].map((change) => change.catch(() => {})))
  const [home, allowed] = await Promise.all([
    device.getZoneList(wholeList),
    device.getZoneList({ familyUserAssetsId, ...wholeList }).catch(() => undefined),
  ])
  const allowedIds = (allowed?.result?.elements ?? []).map(({ id }) => id)
  return (home.result?.elements ?? []).map((zone) => ({ ...zone, enable: allowedIds.includes(zone.id) ? 1 : 0 }))
}
