import type { AppInfo } from '@/core/app-info'
import { eventBus } from '@/core/event-bus'
import { updateAppInfo, updateKeyboardHeight } from '@/core/store'
import { viewPlugin } from '.'

const raise = (name: string, message: unknown) => document.dispatchEvent(Object.assign(new Event(name), { message }))

const actions = {
  updateRequestArgs: (info: AppInfo) => updateAppInfo(info),
  updateKeyboardHeight(keyboard: { keyboardHeight: number }) {
    updateKeyboardHeight(keyboard)
    eventBus.emit('onUpdateKeyboard')
  },
  changeRobotStatus: (status: string) => eventBus.emit('robotStatusChange', status),
  onPayResult: (result: unknown) => eventBus.emit('onPayResult', result),
  onPushReceive(push: unknown) {
    viewPlugin.finishView()
    eventBus.emit('onPushReceive', push)
  },
  goToPage: (page: string) => raise(page === 'back' ? 'back' : 'gotoPage', page),
  onRefresh: (message: unknown) => raise('onRefresh', message),
}

/** What the native app can tell us, and what it hands over with it. */
export type IncomingActions = { [Action in keyof typeof actions]: Parameters<(typeof actions)[Action]>[0] }

/** The native app's one way in. Newer apps may know actions that we don't. */
export function excJSAction(action: string, args?: unknown) {
  if (Object.keys(actions).includes(action)) actions[action as keyof IncomingActions](args as never)
}
