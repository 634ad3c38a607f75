import { expect, it, vi } from 'vitest'
import { track } from '@/common/cdp/sendData'
import { $global } from '@/common/global'
import { oneAtATime } from './one-at-a-time'
import { dataPlugin } from '@/common/plugins'
import { isArrayEqual, lastIndexOfObjectProperty, sliceWithByte } from '@/common/utils'

vi.mock('@/common/plugins', () => ({ dataPlugin: { sendCdpData: vi.fn() } }))

it('runs one at a time, and again after a failure', async () => {
  let fail: (reason: Error) => void
  const run = vi.fn<(name: string) => Promise<void>>(() => new Promise((_, reject) => (fail = reject)))
  const submit = oneAtATime(run)
  const first = submit('first')
  expect([await submit('second'), submit.busy.value]).toEqual([undefined, true])
  fail!(new Error('lost'))
  await expect(first).rejects.toThrow('lost')
  submit('third')
  expect(run.mock.calls).toEqual([['first'], ['third']])
})

it('measures texts as readers do', () => {
  const { getGraphemeLength, truncateToGraphemeLength } = $global.string
  expect([getGraphemeLength('🇨🇳👍🏽a'), truncateToGraphemeLength('👍🏽👍🏽a', 1)]).toEqual([3, '👍🏽'])
  expect([sliceWithByte('中文ab', 5), sliceWithByte('a👍', 4)]).toEqual(['中文a', 'a'])
})

it.each([
  [0, '0KB'],
  [1.5, '1.5KB'],
  [1024, '1.00MB'],
  [1024 ** 2, '1.00G'],
  [1024 ** 3, '1.00T'],
  ['512', '--'],
])('writes the size %s as %s', (size, text) => expect($global.size.getFileSize(size)).toBe(text))

it('searches and compares lists', () => {
  const topics = [{ isTop: true }, { isTop: true }, { isTop: false }]
  expect([lastIndexOfObjectProperty(topics, 'isTop', true), lastIndexOfObjectProperty([], 'length', 1)]).toEqual([1, -1])
  expect([isArrayEqual(['a'], ['a']), isArrayEqual(['a'], undefined), isArrayEqual(['a'], ['b'])]).toEqual([true, false, false])
})

it('sends records, without the name that a language lacks', () => {
  track('{"event_name":"tap","a":null}')
  track('{"event_name":"","a":1}')
  track('no record')
  track(null)
  expect(vi.mocked(dataPlugin.sendCdpData).mock.calls.map(([text]) => text)).toEqual([
    '{"event_name":"tap","a":null}',
    '{"a":1}',
  ])
})
