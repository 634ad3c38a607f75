export interface Moment {
  hour: number
  minute: number
}

/** A time of day; with an end, the time between the two. */
export interface Times {
  start: Moment
  end: Moment
  isPeriod: boolean
}

export const usualTimes = (isPeriod = false): Times => ({
  start: { hour: 9, minute: 30 },
  end: { hour: 9, minute: 30 },
  isPeriod,
})

function momentFrom(text: string): Moment | undefined {
  const [, hour, minute] = /^\s*(\d{1,2}):(\d{1,2})\s*$/.exec(text)?.map(Number) ?? []
  return hour < 24 && minute < 60 ? { hour, minute } : undefined
}

const withoutBrackets = (list: string) => list.replace(/^\s*\[|\]\s*$/g, '')

/** Reads "[08:05]" or "[16:00-17:00]"; what can't be read is the usual time. */
export function timesFrom(list = ''): Times {
  const [start, end] = withoutBrackets(list).split('-')
  const usual = usualTimes(end !== undefined)
  return { ...usual, start: momentFrom(start) ?? usual.start, end: momentFrom(end ?? '') ?? usual.end }
}

/** Reads "[1, 2, 3]", in the order given. */
export const daysFrom = (list = ''): number[] =>
  withoutBrackets(list)
    .split(',')
    .filter((day) => /^\s*-?\d+\s*$/.test(day))
    .map(Number)

const textOf = ({ hour, minute }: Moment) => [hour, minute].map((part) => String(part).padStart(2, '0')).join(':')

export const timeText = ({ start, end, isPeriod }: Times) =>
  isPeriod ? `${textOf(start)}-${textOf(end)}` : textOf(start)

const minutesOf = ({ hour, minute }: Moment) => hour * 60 + minute

/** How long a period lasts; it ends on the day on which it begins. */
export const minutesBetween = ({ start, end }: Times) => minutesOf(end) - minutesOf(start)

/** A day that is added finds its place in the week; Sunday ends it. */
export const toggleDay = (days: number[], day: number) =>
  days.includes(day) ? days.filter((chosen) => chosen !== day) : [...days, day].sort((a, b) => a - b)

/** What a list of days is called as a whole, if it has a name. */
export function nameOfDays(days: number[]): 'everyday' | 'workday' | undefined {
  if (days.length === 7) return 'everyday'
  return days.length === 5 && days[0] === 1 && days[4] === 5 ? 'workday' : undefined
}
