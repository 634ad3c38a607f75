import { reactive, ref } from 'vue'
import { useHeldScreen } from '@/composables/useHeldScreen'
import { whileShown } from '@/composables/useShown'

export type Direction = 'UP' | 'DOWN'

interface Lock {
  id: string
  direction: Direction
  end: number
  /** The same moment by the clock that nobody can set back, but that may stand still while the phone sleeps. */
  endAwake: number
  /** The elevator can be called again already; its light goes out with the lock's own end all the same. */
  isOpen?: boolean
}

const lockTime = 60_000

const isOver = ({ end, endAwake }: Lock) => end <= Date.now() || endAwake <= performance.now()

/**
 * An elevator that was called can't be called in the same direction for a minute. Locks end by the clock, since timers
 * sleep with the web view. `lit` is one light a direction for the whole screen: the end of any lock puts it out.
 */
export function useCallLocks() {
  const lit = reactive<Record<Direction, boolean>>({ UP: false, DOWN: false })
  const locks = ref<Lock[]>([])
  // Built anew, the screen would call an elevator twice that is on its way.
  useHeldScreen(() => locks.value.length > 0)

  function endDue() {
    const over = locks.value.filter(isOver)
    for (const { direction } of over) lit[direction] = false
    locks.value = locks.value.filter((held) => !over.includes(held))
  }

  whileShown(() => {
    const timer = setInterval(endDue, 1000)
    return () => clearInterval(timer)
  })

  const isSame = (id: string, direction: Direction) => (lock: Lock) => lock.id === id && lock.direction === direction

  function isLocked(id: string, direction: Direction) {
    endDue()
    return locks.value.some((lock) => isSame(id, direction)(lock) && !lock.isOpen)
  }

  function lock(id: string, direction: Direction) {
    locks.value = locks.value.filter((held) => !isSame(id, direction)(held))
    locks.value.push({ id, direction, end: Date.now() + lockTime, endAwake: performance.now() + lockTime })
    lit[direction] = true
  }

  function unlock(id: string) {
    for (const held of locks.value) if (held.id === id) held.isOpen = true
  }

  return { lit, isLocked, lock, unlock }
}
