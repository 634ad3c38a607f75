/** A whole number between the two, both included. */
export const whole = (min: number, max: number) => min + Math.floor(Math.random() * (max - min + 1))

export const wholeText = (min: number, max: number) => String(whole(min, max))

export const digits = (length: number) => Array.from({ length }, () => whole(0, 9)).join('')

export const pick = <T>(values: readonly T[]): T => values[whole(0, values.length - 1)]

export const getRandomTimestamp = (startDate: Date, endDate: Date) =>
  startDate.getTime() + Math.random() * (endDate.getTime() - startDate.getTime())

export function getUniqueRandomNumbers(count: number): string[] {
  const weekdays = ['1', '2', '3', '4', '5', '6', '7']
  for (let i = weekdays.length - 1; i > 0; i--) {
    const j = whole(0, i)
    ;[weekdays[i], weekdays[j]] = [weekdays[j], weekdays[i]]
  }
  return weekdays.slice(0, count)
}

export const personalName = () => pick([...'林苏沈叶顾程江许']) + pick(['知远', '晓岚', '予安', '清和', '一诺', '文舟'])

export const county = () =>
  pick(['江南省云溪市清河县', '江南省云溪市松林区', '海东省望潮市月湾县', '海东省望潮市石桥区'])
