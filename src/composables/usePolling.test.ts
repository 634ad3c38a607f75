/*
 * Steps a poller through its periods with fake timers. The mocked `whileShown` keeps the start
 * function as `show`, which returns the matching stop, and each request stays open until `answer`
 * resolves the latest one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { usePolling } from './usePolling'

let show: () => () => void
vi.mock('./useShown', () => ({ whileShown: (start: typeof show) => (show = start) }))

const answers: ((answer: string) => void)[] = []
const run = vi.fn(() => new Promise<string>((resolve) => answers.push(resolve)))
const taken: string[] = []
const isWanted = ref(true)

const pass = (periods: number) => vi.advanceTimersByTimeAsync(periods * 1000)
/**
 * The two ticks let the poller take the answer before the test goes on.
 */
const answer = async (text: string) => (answers.pop()!(text), await nextTick(), await nextTick())

beforeEach(() => {
  vi.useFakeTimers()
  run.mockClear()
  taken.length = 0
  isWanted.value = true
  usePolling(run, 1000, () => isWanted.value, (text) => taken.push(text))
})

test('asks once in a period while shown and wanted, and waits for an answer', async () => {
  await pass(2)
  expect(run).not.toHaveBeenCalled()
  const hide = show()
  expect(run).not.toHaveBeenCalled()
  await pass(3)
  expect(run).toHaveBeenCalledTimes(1)
  await answer('a')
  await pass(1)
  // Meant for the third call, as the second is still open. The fourth shows that a failure doesn't
  // end the polling.
  run.mockRejectedValueOnce({ code: 'timeout' })
  await answer('b')
  await pass(2)
  expect([run.mock.calls.length, taken]).toEqual([4, ['a', 'b']])
  await answer('c')
  isWanted.value = false
  await pass(3)
  expect(run).toHaveBeenCalledTimes(4)
  isWanted.value = true
  await pass(1)
  expect(run).toHaveBeenCalledTimes(5)
  await answer('d')
  hide()
  await pass(3)
  expect(run).toHaveBeenCalledTimes(5)
})

test('drops an answer that comes after the end', async () => {
  // `show()` runs while the array is built, so polling has begun before the first round.
  for (const end of [show(), () => (isWanted.value = false)]) {
    isWanted.value = true
    await pass(1)
    end()
    await nextTick()
    await answer('late')
    // Starts polling again for the second round, after the first has stopped it.
    show()
  }
  expect(taken).toEqual([])
})
