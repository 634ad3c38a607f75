/*
 * Runs one answered and one lost load through the same record and checks the data and flags they
 * leave behind.
 */
import { expect, test, vi } from 'vitest'
import { useRecord } from './useRecord'
import { lost } from '@/api/failures'
import { store } from '@/core/store'

vi.mock('@/common/toast', () => ({ $toast: { txt: vi.fn() } }))

test('a lost refresh leaves in sight what was loaded before', async () => {
  const answers = [async () => 'loaded', () => Promise.reject(lost('/users/members/1'))]
  // Lazy, so that the first answer is taken by the first `refresh` below and not on creation.
  const record = useRecord(() => answers.shift()!(), { lazy: true })
  await record.refresh()
  await record.refresh()
  expect(record).toMatchObject({ data: 'loaded', failed: true })
  expect(store.badRequest).toBe(false)
})
