import { expect, it } from 'vitest'
import { checkWriting, findFault, maxInput, rememberTitles, titlesOf, writeHash, writeTitle } from './theme-typing'

/** "|" stands for the caret. */
const read = (marked: string) => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') })
const mark = ({ text, caret }: { text: string; caret: number }) => `${text.slice(0, caret)}|${text.slice(caret)}`

const limit = 'neighBorhood_theme_limit'
const length = 'neighBorhood_theme_length_limit'

it.each([
  ['|#周末', '|#周末', undefined, []],
  ['去哪#|', '去哪#|', '', []],
  ['#甲 #乙|丙', '#甲 #乙|丙', '乙', []],
  ['#甲 乙|', '#甲 乙|', undefined, []],
  ['#周!末|约', '#周末|约', '周末', [limit]],
  ['#龦a_b|', '#ab|', 'ab', [limit]],
  [`#${'周'.repeat(16)}|!`, `#${'周'.repeat(15)}|!`, '周'.repeat(15), [length]],
  [`#!${'a'.repeat(31)}|`, `#${'a'.repeat(30)}|`, 'a'.repeat(30), [limit, length]],
  // Any white space ends a theme; what a pasted text says after it stays.
  ['#周末!\n晚上七点，会所见！|', '#周末\n晚上七点，会所见！|', undefined, [limit]],
  ['#周末　晚上七点！|', '#周末　晚上七点！|', undefined, []],
  // Pasted and ended by a blank, it is left to the check before publishing.
  ['#周末! |', '#周末! |', undefined, []],
  // Houses and web addresses have a "#" of their own.
  ['3#楼的电梯坏了，大家小心，走楼梯的时候也要慢一点|', '3#楼的电梯坏了，大家小心，走楼梯的时候也要慢一点|', undefined, []],
  ['https://shop.example/#/item-12|', 'https://shop.example/#/item-12|', undefined, []],
  ['https://shop.example快来#约!|', 'https://shop.example快来#约|', '约', [limit]],
])('keeps "%s" as "%s"', (typed, kept, title, faults) => {
  const checked = checkWriting(read(typed))
  expect([mark(checked), checked.title, checked.faults]).toEqual([kept, title, faults])
})

it('loses the end of a text that is too long, and never half a character', () => {
  const full = 'a'.repeat(maxInput - 1)
  expect(checkWriting({ text: `x${full}b`, caret: 1 })).toMatchObject({ text: `x${full}`, caret: 1 })
  expect(checkWriting({ text: `${full}👍`, caret: maxInput + 1 })).toMatchObject({ text: full, caret: full.length })
})

it('writes a chosen title over what was typed of it', () => {
  expect(mark(writeTitle(read('去 #周|末'), '周末约球'))).toBe('去 #周末约球 |末')
})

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
  const isTaken = () => [checkWriting(read('#2024-春节|')).text, findFault('#2024-春节 ', '1')]
  expect(isTaken()).toEqual(['#2024春节', limit])
  rememberTitles(['2024-春节'])
  expect(isTaken()).toEqual(['#2024-春节', undefined])
})
