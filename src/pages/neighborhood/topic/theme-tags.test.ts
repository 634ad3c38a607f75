/*
 * Checks how a text is cut into themes and plain parts, and which themes get an id to lead to.
 */
import { expect, it } from 'vitest'
import { highlightedParts, splitByThemes } from './theme-tags'

// White space or the end of the text closes a theme, so "#甲#乙 " yields only 乙. The closing space
// stays in the content, not in the title.
it.each([
  ['#周末约球 有人吗？ #邻里互助', ['周末约球', '邻里互助'], ['#周末约球 ', '有人吗？ ', '#邻里互助']],
  ['# 空 ##双 到#尾', ['双', '尾'], ['# 空 #', '#双 ', '到', '#尾']],
  ['#甲#乙 #丙\n换行', ['乙', '丙'], ['#甲', '#乙 ', '#丙\n', '换行']],
  ['#全角　之后', ['全角'], ['#全角　', '之后']],
  ['', [], []],
])('finds the themes of "%s"', (text, titles, contents) => {
  const parts = splitByThemes(text)
  expect(parts.flatMap(({ tag }) => tag ?? [])).toEqual(titles)
  expect(parts.map(({ content }) => content)).toEqual(contents)
})

it('leads to the first theme of exactly that title, if it is known', () => {
  // 无 is listed without an id and 别 isn't listed at all; both end up undefined.
  const themeDataList = [{ themeTitle: '无' }, { themeId: '1', themeTitle: '甲' }, { themeId: '2', themeTitle: '甲' }]
  const parts = highlightedParts({ content: '#甲 #无 #别', themeDataList })
  expect(parts.map(({ id }) => id)).toEqual(['1', undefined, undefined])
  expect(highlightedParts({ content: null })).toEqual([])
})
