import { onScopeDispose, ref } from 'vue'

const second = 1000

/**
 * Counts whole seconds down to 0 and then calls `onEnd`, which a stopped countdown never does. It goes by the clock,
 * not by its ticks: the web view sleeps while the cashier or another app is in front. A kept screen's goes on while the
 * screen is hidden.
 */
export function useCountdown(onEnd?: () => void) {
  const left = ref(0)
  let end = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function stop() {
    clearTimeout(timer)
    left.value = 0
  }

  function tick() {
    // A clock that was set back leaves no more time than there was.
    end = Math.min(end, Date.now() + left.value * second)
    const rest = end - Date.now()
    left.value = Math.max(Math.ceil(rest / second), 0)
    if (left.value) timer = setTimeout(tick, rest % second || second)
    else onEnd?.()
  }

  function start(seconds: number) {
    stop()
    left.value = seconds
    end = Date.now() + seconds * second
    tick()
  }

  onScopeDispose(stop)
  return { left, start, stop }
}
