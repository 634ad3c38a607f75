/*
 * Pins down where a message code leads and whether its notice announces that, in three groups:
 * codes that do both, clubhouse orders that only lead on, and codes that do neither. One subject
 * fills the members the routes read, with distinct values, so a route that took the wrong one
 * would fail.
 */
import { expect, it } from 'vitest'
import { destinationOf, hasDetail } from './notice-routes'

const subject = {
  id: '7',
  userAssetsId: '8',
  cardNo: '1001',
  orderNo: 'NO-1',
  linkUrl: 'https://estate.example.com',
  needAuth: false,
}
const { linkUrl, needAuth } = subject
const certification = { screen: 'ApartmentCertificationDetail', query: { id: '7' } }
const loans = { screen: 'CurrentBorrowing', query: { cardNo: '1001' } }
const completed = { screen: 'WorkOrderNewDetail', query: { id: '7', sourceType: 3 } }
const webPage = { webPage: { linkUrl, needAuth } }
const robotOrder = { robotOrderNo: 'NO-1' }
const clubhouse = { screen: 'OrderDetail', query: { id: '7' } }

it.each([
  [105, { screen: 'WorkOrderNewDetail', query: { id: '7' } }],
  [106, completed],
  ['107', completed],
  [201, { screen: 'BulletinDetail', params: { bulletinId: '7' } }],
  ['202', { advertId: '7' }],
  [510, certification],
  ['511', certification],
  [512, { screen: 'ResidentApplicationDetail', query: { id: '7', userAssetsId: '8' } }],
  [1501, loans],
  ['1502', loans],
  ['20001', webPage],
  ['20010', webPage],
  ['20012', webPage],
  ['20017', webPage],
  ['20020', robotOrder],
  ['20025', robotOrder],
])('leads from the code %j on, and says so', (code, destination) => {
  expect(destinationOf(code, subject)).toEqual(destination)
  expect(hasDetail(code)).toBe(true)
})

it('leads to clubhouse orders without saying so', () => {
  // These codes are turned into text before the lookup, so 20027 matches as number and as text;
  // 20033 is the last of its series.
  for (const code of [20027, '20027', '20033']) {
    expect(destinationOf(code, subject)).toEqual(clubhouse)
    expect(hasDetail(code)).toBe(false)
  }
})

it('leads nowhere from any other code', () => {
  // The number 20001 leads nowhere although the text '20001' opens a web page above. The texts lie
  // beside the ends of the series, as 20011 does between 20010 and 20012.
  for (const code of [301, 20001, 20021, '20011', '20018', '20019', '20026', '20034', '']) {
    expect(destinationOf(code, subject)).toBeUndefined()
    expect(hasDetail(code)).toBe(false)
  }
})
