import { router } from '@/router'

/**
 * What the shown screen was opened with: its query and the parameters of its path. Read it once, while the screen is
 * set up or shown: afterwards the current route may already be the next screen's.
 */
export function useArguments<T extends object = Record<string, string>>(): Partial<T> {
  const { query, params } = router.currentRoute.value
  return { ...query, ...params } as Partial<T>
}
