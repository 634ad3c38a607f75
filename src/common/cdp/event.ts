import zh, { type TextKey } from '@/common/translation-zh'
import { store } from '@/core/store'
import { track } from './sendData'

type EventName = Extract<TextKey, `cdp_event_name_${string}`>

/** The apartment's part in a record; most events name it. */
export function currentProject() {
  const { id = null, fullName = null } = store.appInfo.asset ?? {}
  return { projectId: id, projectName: fullName }
}

/**
 * For `track-params`, beside `v-track:click`. Whatever the resident reads, events have their Chinese names: under
 * another, or none, nobody would find them.
 */
export const eventRecord = (name: EventName, properties: object) =>
  JSON.stringify({ event_name: zh[name], ...properties })

export const trackEvent = (name: EventName, properties: object) => track(eventRecord(name, properties))
