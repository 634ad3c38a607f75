/*
 * Drives the elevator call screen against a mocked backend and checks when a tap on UP or DOWN
 * becomes a request. The limit of one call a minute is checked with the page's own clock, moved by
 * hand, while the toasts tell why a tap was turned down. What counts in the end is the list of
 * requests that `calls` reads back, in the order in which they were sent.
 */
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const call = 'POST /users/publics/elevators:call'
const calls = (phone: Phone) => phone.sent(call).map(({ body }) => [body.id, body.direction])

test('each elevator is called once a minute and direction, by the clock', async ({ phone, page }) => {
  const elevators = [
    { id: 'a', name: '1号梯' },
    { id: 'b', name: '2号梯' },
  ]
  phone.backend('GET /users/publics/elevators', ok({ elements: elevators }))
  phone.backend('GET /users/publics/elevators/onlineStatus', ok({ onlineStatus: 'ONLINE' }))
  await page.clock.install()
  // The elevator has another place in the list than when it was chosen.
  await page.addInitScript(() =>
    localStorage.setItem('elevator_floorInfo', '{"text":"左边的电梯","value":0,"id":"b"}'),
  )
  await phone.open('/elevatorCall')
  await expect(page.getByText('左边的电梯')).toBeVisible()

  const up = page.getByRole('button', { name: 'UP' })
  phone.backend(call, 'lost')
  // A lost call locks its direction too: the next UP is turned down without a request, while DOWN
  // still goes out.
  await up.tap()
  await phone.toast('呼梯失败，请稍后再试')
  await expect(page.getByText('页面加载失败')).toHaveCount(0)
  await up.tap()
  await phone.toast('60秒内只能呼叫一次，请稍候')
  await phone.native((shell) => shell.handOver())
  await page.clock.runFor(3000)
  await up.tap()
  await phone.toast('60秒内只能呼叫一次，请稍候')

  phone.backend(call, ok())
  await page.getByRole('button', { name: 'DOWN' }).tap()
  await phone.toast('呼梯成功，请稍候')

  // A confirm without turning the wheel keeps the elevator.
  await page.getByText('左边的电梯').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // The record says place 0 but id `b`, and `b` is second in the list. Were the place trusted, the
  // wheel would rest on `a`.
  await expect(page.getByText('2号梯').first()).toBeVisible()
  await page.clock.fastForward(61_000)
  await up.tap()
  await expect.poll(() => calls(phone)).toEqual([['b', 'UP'], ['b', 'DOWN'], ['b', 'UP']])

  phone.backend(call, { code: 'ZELQ_PUBLICS_DEVICE_CONTROL_FAILURE', desc: '不支持' })
  await page.clock.fastForward(61_000)
  await up.tap()
  await phone.toast('该电梯不支持手机呼梯')
  // The refusal leaves no lock, so this tap sends at once: three calls before, two here, five in
  // all.
  await up.tap()
  await expect.poll(() => calls(phone)).toHaveLength(5)
})

test('a clock that is set back keeps no elevator locked', async ({ phone, page }) => {
  phone.backend('GET /users/publics/elevators', ok({ elements: [{ id: 'a', name: '1号梯' }] }))
  phone.backend('GET /users/publics/elevators/onlineStatus', ok({ onlineStatus: 'ONLINE' }))
  phone.backend(call, ok())
  await page.clock.install()
  await phone.open('/elevatorCall')
  const up = page.getByRole('button', { name: 'UP' })
  await up.tap()
  await phone.toast('呼梯成功，请稍候')
  // The wall clock jumps back an hour, yet the lock must follow elapsed time: 50 s later it still
  // holds, and at 61 s it is gone.
  await page.clock.setSystemTime(Date.now() - 3_600_000)
  await page.clock.runFor(50_000)
  await up.tap()
  await phone.toast('60秒内只能呼叫一次，请稍候')
  await page.clock.runFor(11_000)
  await up.tap()
  await expect.poll(() => calls(phone)).toHaveLength(2)
})

test('an apartment without elevators is not out of reach', async ({ phone, page }) => {
  phone.backend('GET /users/publics/elevators', { code: 'SYS_0070', desc: '暂无数据' })
  await phone.open('/elevatorCall')
  await page.getByRole('button', { name: 'UP' }).waitFor()
  // The status line is also empty before the answers come, so the check has to wait for them.
  await phone.arrived()
  await expect(page.locator('.red-status')).toBeEmpty()
})

test('without a choice a tap asks for one; out of reach it calls nothing', async ({ phone, page }) => {
  phone.backend('GET /users/publics/elevators/onlineStatus', ok({ onlineStatus: 'OFFLINE' }))
  await page.addInitScript(() => localStorage.setItem('elevator_floorInfo', 'no record'))
  await phone.open('/elevatorCall')
  await expect(page.getByText('请选择电梯')).toBeVisible()
  // With no elevator chosen, the first tap only opens the picker. The second one, after the
  // choice, meets the offline status.
  await page.getByRole('button', { name: 'UP' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('设备已离线').or(page.locator('.red-status:not(:empty)'))).toBeVisible()
  await page.getByRole('button', { name: 'UP' }).tap()
  await phone.toast('电梯已离线，暂时无法呼梯')
  expect(calls(phone)).toEqual([])
})
