import { onScopeDispose } from 'vue'
import { router } from '@/router'
import type { RouteName } from '@/router/routes'
import { clearKeepAlive } from '@/router/screen-area'

/** Keeps the screen, whose route keeps it alive, only while one of `others` is shown. Any further one lets it go. */
export function useKeptUnder(...others: RouteName[]) {
  const own = router.currentRoute.value.name as RouteName
  const stop = router.afterEach(({ name }, _, failure) => {
    if (!failure && ![own, ...others].includes(name as RouteName)) clearKeepAlive(own)
  })
  onScopeDispose(stop)
}
