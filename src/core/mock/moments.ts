function movedBy(days: number, years = 0): Date {
  const date = new Date(start)
  date.setFullYear(date.getFullYear() + years, date.getMonth(), date.getDate() + days)
  return date
}

const start = new Date()

export const DAY = 86_400_000
export const now = start.getTime()
export const yesterday = movedBy(-1).getTime()
export const lastYear = movedBy(0, -1).getTime()
export const today = start
export const tomorrow = movedBy(1)
export const dayAfterTomorrow = movedBy(2)
