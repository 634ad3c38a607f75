/*
 * Plays a writer's keyboard against the pure functions of theme typing, with no textarea involved.
 * Each simulated change goes through follow, which locates the typed piece, and checkWriting,
 * which cleans and cuts it; the result, piece included, is the ground for the next key. Titles
 * made known with rememberTitles stay known for the whole module, so the test that adds one comes
 * last.
 */
import { expect, it } from 'vitest'
import {
  checkWriting,
  findFault,
  follow,
  maxInput,
  rememberTitles,
  titleOf,
  titlesOf,
  writeHash,
  writeTitle,
  type Writing,
} from './theme-typing'

/** "|" stands for the caret. */
const read = (marked: string): Writing => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') })
const mark = ({ text, caret }: Writing) => `${text.slice(0, caret)}|${text.slice(caret)}`

const limit = 'neighBorhood_theme_limit'
const length = 'neighBorhood_theme_length_limit'

/**
 * Builds the text and caret that a field would report after an insertion. The writing before must
 * be passed on whole, as follow moves its typed piece along.
 */
function put(before: Writing, word: string, isComposed = false) {
  const begin = before.text.slice(0, before.caret) + word
  const after = { text: begin + before.text.slice(before.caret), caret: begin.length }
  return checkWriting(follow(before, after, isComposed))
}

/** Key by key. */
function type(before: Writing, keys: string) {
  const faults: string[] = []
  // Spreading splits by code point, so an emoji arrives as one key and not as two halves.
  const after = [...keys].reduce((writing, key) => {
    const checked = put(writing, key)
    faults.push(...checked.faults)
    return checked as Writing
  }, before)
  return { ...after, faults }
}

// A refused character leaves the caret where it was: "!" after "#周" is dropped, and "末" then joins
// on to "周末". Fifteen Chinese characters fill a title, since each takes two of its 30 bytes.
it.each([
  ['|', '#周!末', '#周末|', '周末', [limit]],
  ['去哪|', '#', '去哪#|', '', []],
  ['|丙', '#甲 #乙', '#甲 #乙|丙', '乙', []],
  ['|', '#甲 乙！', '#甲 乙！|', undefined, []],
  ['|', '#龦a_b', '#ab|', 'ab', [limit, limit]],
  ['|', `#${'周'.repeat(16)}`, `#${'周'.repeat(15)}|`, '周'.repeat(15), [length]],
  // Any white space ends a theme.
  ['|', '#周末　晚上七点！', '#周末　晚上七点！|', undefined, []],
  // Houses and web addresses have a "#" of their own.
  ['|', '3#楼的电梯坏了，走楼梯慢一点', '3#楼的电梯坏了，走楼梯慢一点|', undefined, []],
  ['|', 'https://shop.example/#/item-12', 'https://shop.example/#/item-12|', undefined, []],
  ['|', 'https://shop.example快来#约!', 'https://shop.example快来#约|', '约', [limit]],
])('in "%s" typing "%s" gives "%s"', (before, keys, kept, title, faults) => {
  const typed = type(read(before), keys)
  expect([mark(typed), titleOf(typed), typed.faults]).toEqual([kept, title, faults])
})

it.each([
  '#停水通知#今晚8点停水，请大家提前储水，停水时间预计到明天早上',
  '#周末! 晚上七点，会所见！',
  `${'会所'.repeat(20)}！`,
])('leaves a pasted text as it is: %s', (pasted) => {
  // An open "#" is the harder case: the piece is already being typed, and only the pasted word's
  // punctuation tells follow to give it up instead of cleaning it.
  const behindHash = type(read('|'), '#')
  expect([put(read('|'), pasted), put(behindHash, pasted)]).toMatchObject([
    { text: pasted, faults: [] },
    { text: `#${pasted}`, faults: [] },
  ])
})

const invitation = '今晚八点在小区门口的广场跳舞，欢迎大家都来参加'

it('takes nothing from a text that a theme is put in front of', () => {
  const themed = type(read(`|${invitation}`), '#活动')
  expect(titleOf(themed)).toBe('活动')
  // The caret is now beyond the typed piece, which spans 1 to 3, so titleOf finds no title and "！"
  // is not cleaned away.
  const ended = type({ ...themed, caret: themed.text.length }, '！')
  expect([ended.text, titleOf(ended), ended.faults]).toEqual([`#活动${invitation}！`, undefined, []])

  // Back behind the title, the writer goes on with it.
  const back = type({ ...ended, caret: 3 }, '周')
  // Typing at 3, the edge of the piece, stretches it to 4. writeTitle replaces just that stretch,
  // and the invitation behind it survives.
  expect([titleOf(back), mark(writeTitle(back, '活动周末'))]).toEqual(['活动周', `#活动周末 |${invitation}！`])
})

it('writes a chosen title over what was typed of it, wherever a word has been composed since', () => {
  const themed = type(read(`|${invitation}`), '#活')
  // The composed letters land at the far end of the text, yet the piece stays at 1 to 2, which is
  // what writeTitle overwrites.
  const composing = follow(themed, { text: `${themed.text}lai`, caret: themed.text.length + 3 }, true)
  expect([titleOf(themed), titleOf(composing)]).toEqual(['活', undefined])
  expect(mark(writeTitle(composing, '活动'))).toBe(`#活动 |${invitation}lai`)
})

it('cuts a composed word to what its title, or the text, has room for', () => {
  const almostFull = type(read('|'), `#${'周'.repeat(14)}`)
  // The title would take 32 bytes, so of the 4 in the composed word 2 may stay: one character.
  expect(put(almostFull, '周末', true)).toMatchObject({ text: `#${'周'.repeat(15)}`, caret: 16, faults: [length] })
  const full = 'a'.repeat(maxInput - 1)
  // The text gives way at its end, not at the caret: 401 units are cut to 400 and the last "a"
  // goes.
  expect(put(read(`|${full}`), 'xy')).toMatchObject({ text: `xy${full.slice(1)}`, caret: 2 })
  // The emoji takes two units where one is free, so it is dropped whole rather than split.
  expect(put(read(`${full}|`), '👍')).toMatchObject({ text: full, caret: full.length })
})

// Only the first fault is told: the empty text before the group, and the group before the titles.
// In the last row the first title has 31 bytes, so its length is named though "!" is wrong as
// well.
it.each([
  ['', '1', 'neighBorhood_add_topic_content_empty'],
  ['你好', undefined, 'neighBorhood_topic_select_type_err'],
  ['你好', '1', undefined],
  ['#周末! 你好', '1', limit],
  [`#${'周'.repeat(15)}! #甲!`, '1', length],
])('finds what keeps "%s" in group %s from being published', (text, groupId, fault) =>
  expect(findFault(text, groupId)).toBe(fault))

it('names each theme once, in order, and nothing that is none', () => {
  expect(titlesOf('#甲 #乙\n#甲 #丙')).toEqual(['甲', '乙', '丙'])
  expect(titlesOf('3#楼 https://shop.example/item#sku-12 https://shop.example/#/a-1 #甲')).toEqual(['甲'])
})

it('begins a theme also where "#" would belong to the word before', () => {
  expect([read('BBQ|'), read('去|')].map((writing) => mark(writeHash(writing)))).toEqual(['BBQ #|', '去#|'])
})

it('takes a suggested title as it is', () => {
  // Asked twice, before and after the title is known: first typing drops the hyphen and findFault
  // objects to it, then both let it pass.
  const isTaken = () => [type(read('|'), '#2024-春节').text, findFault('#2024-春节 ', '1')]
  expect(isTaken()).toEqual(['#2024春节', limit])
  rememberTitles(['2024-春节'])
  expect(isTaken()).toEqual(['#2024-春节', undefined])
})
