import { type Ref, readonly, ref } from 'vue'

type OneAtATime<Args extends unknown[], Result> = ((...args: Args) => Promise<Result | undefined>) & {
  readonly busy: Readonly<Ref<boolean>>
}

/** For what must not be sent twice: a call while another is on its way does nothing and gives nothing. */
export function oneAtATime<Args extends unknown[], Result>(
  run: (...args: Args) => Result | Promise<Result>,
): OneAtATime<Args, Result> {
  const busy = ref(false)
  const guarded = async (...args: Args) => {
    if (busy.value) return undefined
    busy.value = true
    try {
      return await run(...args)
    } finally {
      busy.value = false
    }
  }
  return Object.assign(guarded, { busy: readonly(busy) })
}
