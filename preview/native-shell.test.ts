import { runInNewContext } from 'node:vm'
import { expect, it, vi } from 'vitest'
import { installNativeShell, type NativeShellOptions } from './native-shell'

/** Installed from its source text, as a browser test does it: a use of anything outside itself fails here. */
function openPage(options: NativeShellOptions = {}) {
  // Holds just what these tests reach. There is no `createElement`, so actions that draw pictures,
  // such as `getImages`, can't be called here.
  const page = Object.assign(new EventTarget(), { location: { origin: 'http://phone' }, Event }) as unknown as Window
  Object.assign(page, { window: page, document: page })
  runInNewContext(`(${installNativeShell})(${JSON.stringify(options)})`, page)
  // A failure rejects with the bare text, not an Error. A reply of 'silence' would leave the
  // promise pending.
  const call = (action: string, ...args: unknown[]) =>
    new Promise((success, fail) => page.cordova!.exec!(success, fail, 'Any', action, args))
  return { page, call, shell: page.nativeShell }
}

it.each([true, false])('tells the system who uses it, early: %s', async (isEarly) => {
  const { page, call, shell } = openPage({ isEarly, appInfo: { language: 'en' } })
  const excJSAction = vi.fn()
  // The assignment runs the shell's setter, which queues its work as a microtask; the `await null`
  // below lets that finish before the check.
  page.excJSAction = excJSAction
  await null
  expect(excJSAction).toHaveBeenCalledTimes(isEarly ? 1 : 0)
  // So the system speaks of each screen that stands.
  void call('isRootView', {})
  await null
  // One call in both cases: an early hand-over has already cleared the waiting flag, so
  // `isRootView` doesn't repeat it.
  expect(excJSAction).toHaveBeenCalledOnce()
  expect(excJSAction).toHaveBeenCalledWith('updateRequestArgs', expect.objectContaining({ language: 'en' }))
  shell.handOver({ asset: null })
  expect(excJSAction.mock.lastCall![1]).toMatchObject({ language: 'en', asset: null })
})

it('keeps caches, and answers who is a guest', async () => {
  const { call, shell } = openPage({ appInfo: null })
  await call('saveDataToCache', { fileName: 'seen', data: 'true' })
  expect(await call('readDataFromCache', 'seen')).toBe('true')
  await expect(call('readDataFromCache', 'unseen')).rejects.toBe('')
  // `appInfo: null` only holds the hand-over back. The shell still starts with the owner's
  // apartment, so this isn't a guest until the asset is removed.
  await expect(call('getVerifyIsGueste', '')).rejects.toBe('')
  shell.appInfo.asset = null
  expect(await call('getVerifyIsGueste', '')).toBe('')
  expect(shell.called('readDataFromCache')).toEqual([['seen'], ['unseen']])
})

it('fails the uploads that it is told to, and answers otherwise when asked', async () => {
  const { call, shell } = openPage()
  shell.failingUploads = [1]
  const uploaded = await call('uploadImages', [{ index: 0 }, { index: 1 }])
  expect(JSON.parse(uploaded as string)).toEqual([{ index: 0, key: 'picture-0' }, { index: 1 }])
  shell.answer('uploadImages', { fail: 'no network' })
  await expect(call('uploadImages', [])).rejects.toBe('no network')
})
