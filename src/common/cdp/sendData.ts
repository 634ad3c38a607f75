import { parseJson } from '@/common/helpers/parse-json'
import { dataPlugin } from '@/common/plugins'

/** Hands one analytics record, as JSON text, to the native app. Its loss is nobody's trouble but the log's. */
export function track(text: string | null) {
  const record = parseJson<Record<string, unknown> | null>(text, null)
  if (!text || !record) return
  // Events have names in one language only, and a record without a name must not carry an empty one.
  const sent = record.event_name === '' ? JSON.stringify({ ...record, event_name: undefined }) : text
  dataPlugin.sendCdpData(
    sent,
    (reply) => console.debug('埋点上报成功', reply),
    (error) => console.debug('埋点上报失败', error),
  )
}
