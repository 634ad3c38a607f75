import type { PickedRecord, Purpose } from './records'
import { dataPlugin, viewPlugin } from '@/common/plugins'
import { useArguments } from '@/composables/useArguments'
import { useBackKey } from '@/composables/useBackKey'
import { useBusEvent } from '@/composables/useBusEvent'

/**
 * A screen on which a resident picks an action or condition for the editor of the native app. `hand` gives it to the
 * editor, which never answers, and closes the web view.
 */
export function usePicker<Query extends object>({ followsMenu = false } = {}) {
  const query = useArguments<Query & Purpose>()
  let isHanded = false

  function hand(record: PickedRecord, closesAfter = 100) {
    // The editor would take each further tap for a further item.
    if (isHanded) return
    isHanded = true
    if ('action' in record) dataPlugin.addAction(record)
    else dataPlugin.addCondition(record)
    setTimeout(() => viewPlugin.finishView(), closesAfter)
  }

  // The native app uses the closed web view again.
  useBusEvent('tryAgain', () => (isHanded = false))

  // While an item is being changed, the menu would only lead here again.
  if (followsMenu && query.edit) useBackKey(() => isHanded || viewPlugin.finishView())

  return { query, hand }
}
