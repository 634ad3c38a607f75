export type BatteryIcon = 'none' | 'low' | 'half' | 'three-quarters' | 'full'

const quarters: BatteryIcon[] = ['low', 'low', 'half', 'three-quarters', 'full']

/** What stands for a battery level as the sensor reports it; nothing for levels that can't be. */
export function getBatteryIcon(percent: string, isOnline: boolean): BatteryIcon | undefined {
  if (!percent || !isOnline) return 'none'
  return quarters[Math.round(Number(percent) / 25)]
}
