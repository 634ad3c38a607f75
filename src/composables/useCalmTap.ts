import type { Ref } from 'vue'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'

const pause = 1500

/** Says so when a further tap comes too soon, or while `busy` tells that the first is still at work. */
export function useCalmTap(run: () => unknown, busy: Readonly<Ref<boolean>>) {
  let tappedAt = -Infinity
  return () => {
    if (busy.value || performance.now() - tappedAt < pause) return $toast.txt(translation.click_too_fast)
    tappedAt = performance.now()
    run()
  }
}
