import { beforeEach, describe, expect, test, vi } from 'vitest'
import { format } from './helpers/format'
import { translate } from './texts/translate'
import { getContentOrDefault } from './global'
import { setLanguage, translation } from './translation'
import en from './translation-en'
import zh from './translation-zh'
import zhTW from './translation-zhTW'

test('each table has the keys that are agreed for it', () => {
  expect([zh, en, zhTW].map((table) => Object.keys(table).length)).toEqual([1629, 615, 612])
  expect(Object.keys(en).filter((key) => !(key in zh))).toEqual([])
  expect(Object.keys(en).filter((key) => !(key in zhTW)).sort())
    .toEqual(['end_time', 'family_face_url', 'start_time'])
})

test('texts whose wording looks like a slip, and blanks that belong to a text, stay as agreed', () => {
  expect(zh).toMatchObject({
    all_have_space: '全部    ',
    submit_space_in_the_middle: '提 交',
    smart_lock_unlock_time: '开锁时间: ',
    smartclub_qr_code_warning: '— 请注意不要泄露您的二维码 —',
    smartclub_procedure_rate: '当前取消预约费手续率',
    up: '起',
    smartclub_back_to_home: '回到首页',
    CNY: '￥',
    set_time_condition_tip: '如"每天8:00"或"16:00-17:00"',
    pay_tip: '尊敬的业主您好，为了避免现场办理排队等待，建议您选择更为便捷的"线上缴费"',
    neighBorhood_theme_title: '#{title}',
  })
  expect(zh.guide_smoke_sensor_detail_step_more).toContain('缘色LED')
})

test('date patterns hold no stray token', () => {
  expect(zh.exit_note_today).not.toMatch(/[a-z[\]]/i)
  expect(zh.library_current_borrowing_success_date.replace(/YYYY|M|D/g, '')).not.toMatch(/[a-z[\]]/i)
})

describe('format', () => {
  test.each([
    ['every occurrence', '{a}{b}{a}', { a: 1, b: 2.5 }, '12.51'],
    ['a list by index', '住户({0})', [3], '住户(3)'],
    ['braces inside a value stay', '{a}', { a: '{b}', b: 'x' }, '{b}'],
    ['a dollar sign in a value is just text', '{a}', { a: "$&$'" }, "$&$'"],
    ['a member that lacks adds nothing', '[{a}]', {}, '[]'],
    ['what is no placeholder stays', '{}{ a }{a-b}', { a: 1 }, '{}{ a }{a-b}'],
    ['a lacking text', '', { a: 1 }, ''],
  ])('%s', (_, text: string, args, result) => {
    expect(format(text, args)).toBe(result)
  })

  test('a forgotten or misspelt member does not compile', () => {
    expect(format(translation.vote_info_tip_redio, { count: 3, duration: '2天' })).toMatch(/3.*2天/)
    // @ts-expect-error: duration is missing
    format(translation.vote_info_tip_redio, { count: 3 })
    // @ts-expect-error: the member is called name
    format(translation.resident_name_template, { nmae: '' })
  })
})

describe('setLanguage', () => {
  beforeEach(() => setLanguage('cn'))

  test.each([
    ['cn', '离线', '--'],
    ['en', 'Offline', ''],
    ['zh-TW', '當前設備離線', ''],
    ['zh-tw', 'Offline', ''],
    ['', 'Offline', ''],
    [undefined, 'Offline', ''],
  ])('%s', async (language, offline, missing) => {
    await setLanguage(language)
    expect([translation.device_offline, translation.default_text]).toEqual([offline, missing])
    expect(getContentOrDefault('')).toBe('--')
  })

  test('Simplified Chinese is in force at once and outlasts an earlier, slower choice', async () => {
    const english = setLanguage('en')
    setLanguage('cn')
    expect(translation.device_offline).toBe('离线')
    await english
    expect(translation.device_offline).toBe('离线')
  })

  test('the current texts stay when others cannot be fetched', async () => {
    vi.resetModules()
    vi.doMock('./translation-en', () => { throw new Error('offline') })
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
    const fresh = await import('./translation')
    await fresh.setLanguage('en')
    expect(fresh.translation.device_offline).toBe('离线')
    expect(warn).toHaveBeenCalledOnce()
    vi.doUnmock('./translation-en')
    warn.mockRestore()
  })
})

test.each([
  ['《cancel》：', 'en', 'Cancel'],
  ['cancelled', 'en', 'cancelled'],
  ['toString', 'en', 'toString'],
  ['cancel!', 'en-US', 'cancel!'],
  ['time_zone', 'zh-TW', zhTW.time_zone],
  ['sunday', 'zh-TW', zhTW.sun],
  ['cancel', 'cn', 'cancel'],
  ['cancel', undefined, 'cancel'],
])('translate %s for %s', (value, language, result) => {
  expect(translate(value, language)).toBe(result)
})
