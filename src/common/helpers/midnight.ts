/** When a day begins, some days after the given one: in local time, where not every day has 24 hours. */
export const midnight = (daysLater = 0, day: number | Date = Date.now()) => {
  const date = new Date(day)
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime()
}
