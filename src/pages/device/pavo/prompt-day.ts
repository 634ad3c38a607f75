import { parseJson } from '@/common/helpers/parse-json'

/** Whether the upgrade prompt is due again, by what is kept of the last one. It shows once on a calendar day. */
export function isPromptDue(kept: string, now: Date) {
  const record = parseJson<{ time?: unknown } | undefined>(kept, undefined)
  return Boolean(record) && new Date(Number(record!.time)).toDateString() !== now.toDateString()
}
