import { router } from '@/router'

/**
 * What the shown screen was opened with: its query and the parameters of its path. Read it once, while the screen is
 * set up or shown: afterwards the current route may already be the next screen's.
 */
export function useArguments<T extends object = Record<string, string>>(): Partial<T> {
  const { query, params } = router.currentRoute.value
  return { ...query, ...params } as Partial<T>
}

/** Keeps the arguments up to date with what the screen has become, for when it is built anew or returned to. */
export function useChangingArguments() {
  const { query } = router.currentRoute.value
  return (changes: object) => void Object.assign(query, changes)
}
