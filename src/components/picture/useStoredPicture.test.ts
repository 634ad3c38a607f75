/*
 * Checks how a picture finds its address through a spied look-up: after a failed load, when it is
 * first wanted, and when answers arrive out of order. Addresses that were found outlast a test, so
 * each test uses keys of its own.
 */
import { expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { useStoredPicture } from './useStoredPicture'
import type { PictureEntry } from '@/common/picture-entry'
import common from '@/api/model/common-api'

/**
 * A timeout runs only after the promise callbacks already queued, so an immediate answer has
 * arrived by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))

const ask = vi.spyOn(common, 'getMinIOUrl')
/**
 * The reset also forgets earlier calls, on which the counts in each test rely.
 */
const answerWith = (reply: (key: string) => string) => {
  ask.mockReset()
  ask.mockImplementation(async ({ key }) => ({ result: { key, url: reply(key) } }))
}

test('an expired address is replaced by one look-up, and by no second one', async () => {
  answerWith(() => 'fresh')
  const { source, fail } = useStoredPicture(() => ({ url: 'expired', key: 'a', code: 'FOURM' }))
  expect(source.value).toBe('expired')
  fail()
  await settled()
  expect(source.value).toBe('fresh')
  // The fresh address fails as well; the one look-up is spent, so the source stays empty.
  fail()
  await settled()
  expect(source.value).toBe('')
  expect(ask.mock.calls).toEqual([[{ code: 'FOURM', key: 'a' }]])
})

test('a stored picture is asked for once it is wanted, and is there at once the next time', async () => {
  answerWith((key) => `at ${key}`)
  const isWanted = ref(false)
  const picture = () => ({ key: 'b', code: 'FOURM' })
  const { source } = useStoredPicture(picture, isWanted)
  await settled()
  expect(ask).not.toHaveBeenCalled()
  isWanted.value = true
  await settled()
  expect(source.value).toBe('at b')
  // Read without waiting: the address must be there as soon as the composable is set up.
  expect(useStoredPicture(picture).source.value).toBe('at b')
  expect(ask).toHaveBeenCalledOnce()
})

test('a late answer does not show the picture that stood there before', async () => {
  const answers: Record<string, () => void> = {}
  ask.mockReset()
  ask.mockImplementation(
    ({ key }) => new Promise((resolve) => (answers[key] = () => resolve({ result: { key, url: `at ${key}` } }))),
  )
  const picture = ref<PictureEntry>({ key: 'c' })
  const { source } = useStoredPicture(() => picture.value)
  picture.value = { key: 'd' }
  // The watcher has to run first, as it is what asks for "d" and so fills in its answer.
  await nextTick()
  answers.d()
  await settled()
  // The answer for "c" comes last, but its key is no longer the picture's, and it is dropped.
  answers.c()
  await settled()
  expect(source.value).toBe('at d')
})
