import type { Handler } from 'mitt'
import { onScopeDispose } from 'vue'
import { type BusEvents, eventBus } from '@/core/event-bus'
import { whileShown } from './useShown'

/** Listens for as long as the screen lives, hidden or not. */
export function useBusEvent<Name extends keyof BusEvents>(name: Name, handler: Handler<BusEvents[Name]>) {
  eventBus.on(name, handler)
  onScopeDispose(() => eventBus.off(name, handler))
}

/** Listens only while the screen is shown. */
export function useShownBusEvent<Name extends keyof BusEvents>(name: Name, handler: Handler<BusEvents[Name]>) {
  whileShown(() => {
    eventBus.on(name, handler)
    return () => eventBus.off(name, handler)
  })
}
