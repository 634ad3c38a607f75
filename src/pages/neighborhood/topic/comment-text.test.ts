import { expect, it } from 'vitest'
import { addressTo, contentOf, fitComment, isAnswer } from './comment-text'

const by = (createUserNickName: string) => ({ id: '1', content: '', createUserId: '', createUserNickName, createdTime: 0 })

it.each([
  ['时间：八点', undefined, '时间：八点'],
  ['@小满：时间：八点', by('小满'), '时间：八点'],
  ['@小满：', by('小满'), ''],
  ['时间：八点', by('小满'), '时间：八点'],
  ['@小满：好', undefined, '@小满：好'],
])('sends "%s" without whom it answers', (text, answered, content) => expect(contentOf(text, answered)).toBe(content))

it('answers nobody once their name has been taken away, and somebody without a name', () => {
  expect(isAnswer('@小满：好', by('小满'))).toBe(true)
  expect(isAnswer('好', by('小满'))).toBe(false)
  expect(addressTo(by(null as never), '好')).toBe('回复：好')
})

it('turns to another comment with what was written', () => {
  expect(addressTo(by('一诺'), '@小满：几点？', by('小满'))).toBe('@一诺：几点？')
  expect(addressTo(by('一诺'), '')).toBe('@一诺：')
})

it('leaves a long comment its end when it becomes an answer, and when that is thought better of', () => {
  const long = 'a'.repeat(300)
  const answer = addressTo(by('小满'), long)
  expect(contentOf(answer, by('小满'))).toBe(long)
  // The answer is 4 units of address and 300 of text, so the room is 304 and the added "b" is cut.
  expect(fitComment(`${answer}b`, answer, by('小满'))).toBe(answer)
  const [broken, longer] = [`@小满${long}`, `@小满${long}b`]
  // Without its colon the address counts as text: 303 units, which stay because 304 stood there
  // before. One more letter then finds no room beyond 303.
  expect([fitComment(broken, answer, by('小满')), fitComment(longer, broken, by('小满'))]).toEqual([broken, broken])
})

it('keeps 300 units, never half a character, and line feeds alone', () => {
  // The character takes two units, 300 and 301, so it goes as a whole.
  expect(fitComment(`${'a'.repeat(299)}👍`)).toBe('a'.repeat(299))
  expect(fitComment('a\r\nb\nc')).toBe('ab\nc')
})
