import { router } from '@/router'
import { argumentsOf } from '@/router/memory'

/**
 * What the shown screen was opened with, its query and the parameters of its path, and what the screen before it has
 * handed back. Read it once, while the screen is set up or shown: afterwards the current route may already be the next
 * screen's. A name without a value, as in "?edit&domain=7", counts as absent.
 */
export function useArguments<T extends object = Record<string, string>>() {
  const given = Object.entries(argumentsOf(router.currentRoute.value))
  return Object.fromEntries(given.filter(([, value]) => value !== null)) as Partial<T>
}
