import { expect, it, vi } from 'vitest'
import { $toast } from './toast'
import { $checkValidate, car_number, identifier, mobile } from './validate'

vi.mock('./toast', () => ({ $toast: { txt: vi.fn() } }))

it.each([
  [mobile, ['13800000000'], ['', '1380000000', '138000000000', '+3800000000', '138 0000000']],
  [identifier, ['11010119900101123x'], ['1101011990010112', '1101011990010112345', '11010119900101-123']],
  [
    car_number,
    ['粤B12345', '粤B1234学', '粤BDF1234', '粤B12345D', '车牌粤B12345。'],
    ['', '粤B1234I', '粤b12345', '粤B1234'],
  ],
])('%o', (rule, passing, failing) => {
  expect(passing.filter((value) => !rule(value))).toEqual([])
  expect(failing.filter((value) => rule(value))).toEqual([])
})

it('shows the first error and never goes on', async () => {
  const goOn = vi.fn()
  const field = { rules: 'required|min:2', name: '姓名', value: '王' }
  $checkValidate([field, { ...field, name: '电话', value: '' }]).then(goOn)
  await new Promise((resolve) => setTimeout(resolve))
  expect([vi.mocked($toast.txt).mock.calls, goOn.mock.calls]).toEqual([[['姓名最小长度不能小于2']], []])
  expect(await $checkValidate([{ ...field, value: '王五' }])).toBe(true)
})
