const longest = 9 * 60 + 59

/** Reads a delay in milliseconds; what can't be read is none. */
export function delayFrom(time = '') {
  const total = Math.floor(Number(time) / 1000)
  const whole = Number.isFinite(total) ? Math.min(Math.max(total, 0), longest) : 0
  return { minutes: Math.floor(whole / 60), seconds: whole % 60 }
}
