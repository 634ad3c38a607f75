/*
 * Checks that a second `upload` gives false while the first is still unanswered.
 */
import { expect, test, vi } from 'vitest'
import { usePictures } from './usePictures'

vi.mock('@/common/plugins', () => ({ imagePlugin: { uploadImages: vi.fn() } }))
vi.mock('@/router/screen-area', () => ({ dismissLoadingDialog: vi.fn() }))
vi.mock('@/router/errands', () => ({ startWaiting: () => () => true, secondThought: () => new Promise(() => {}) }))

test('an upload asked for while another is on its way has stored nothing', async () => {
  const { pictures, upload } = usePictures({ max: 3, code: 'FEEDBACK' })
  pictures.value = [{ data: 'data:,', path: '', index: 0 }]
  // Stays pending: the mocked `uploadImages` calls neither callback, and `secondThought` never
  // resolves.
  upload()
  expect(await upload()).toBe(false)
})
