import { expect, test } from 'vitest'
import { asBindingCode, readExitPass } from './qr-payload'

const fail = { refusal: 'exit_note_qrcode_fail' }
const noCommunity = { refusal: 'exit_note_qrcode_not_have_community_id' }
const otherCommunity = { refusal: 'exit_note_qrcode_not_belong_to' }

test.each([
  ['qrcode://nvr?str=7&type=5&communityId=1', { id: '7' }],
  ['qrcode://nvr?str=%20a=b&type=5&communityId=1&more=2?x', { id: '%20a' }],
  ['https://example.com', fail],
  ['qrcode://nvr?str=7&type=5', fail],
  ['qrcode://nvr?str=7&type=5&community=1', noCommunity],
  ['qrcode://nvr?str=7&type=5&communityId', noCommunity],
  ['qrcode://nvr?str=7&type=5&communityId=', otherCommunity],
  // The community counts before the kind.
  ['qrcode://nvr?str=7&type=6&communityId=2', otherCommunity],
  ['qrcode://nvr?str=7&type=6&communityId=1', fail],
  ['qrcode://nvr?type=5&str=7&communityId=1', fail],
  ['qrcode://nvr?str=&type=5&communityId=1', fail],
])('exit pass %s', (text, result) => {
  expect(readExitPass(text, '1')).toEqual(result)
})

test('the community is compared only with a known one, of which the empty text is one', () => {
  const code = 'qrcode://nvr?str=7&type=5&communityId=2'
  expect(readExitPass(code, undefined)).toEqual({ id: '7' })
  expect(readExitPass(code, '')).toEqual(otherCommunity)
})

test.each([
  ['qrcode://nvr?str=7&type=6&communityId=1', 'qrcode://nvr?str=7&type=6&communityId=1'],
  ['qrcode://nvr?str=7', 'qrcode://nvr?str=7&type=6'],
  ['qrcode://nvr?str=7&type=5', 'qrcode://nvr?str=7&type=5&type=6'],
  ['qrcode://nvr?str=7&type=60', 'qrcode://nvr?str=7&type=60'],
])('binding code %s', (text, sent) => {
  expect(asBindingCode(text)).toBe(sent)
})
