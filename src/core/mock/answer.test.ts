/*
 * Hands `answer` the method and address of a request and compares what it returns with the
 * expected reply. The helpers below build loose patterns for a table in which each row becomes a
 * test of its own; a row without a pattern expects exactly the empty reply in `done`. The tests
 * after the table cover what a single request can't show: that lists end, that unknown requests
 * get `undefined`, which values change between calls, and that a sent body shapes the reply.
 */
import { expect, it } from 'vitest'
import { answer } from './answer'

/**
 * The whole reply, not a part of it: compared with `toEqual`, a row without a pattern fails as
 * soon as its request starts to return data.
 */
const done = { code: '0', desc: '', result: {} }
/**
 * Pattern for a reply with its rows in `result.elements`. The number of rows must be exactly
 * `length`, but only the first is looked into: `list(4, { isTop: true })` wants four rows, the
 * first of them with `isTop` set, and `list(0)` wants an empty array.
 */
const list = (length: number, first: object = {}) => {
  // Index 0 is falsy, so the first row gets the partial pattern, while the others only have to be
  // neither null nor undefined. Left out, `first` is `{}` and asks for no particular member.
  const elements = Array.from({ length }, (_, index) => (index ? expect.anything() : expect.objectContaining(first)))
  return { code: '0', result: { elements } }
}
/**
 * Pattern for a reply with a single object in `result`. Members it doesn't name are ignored,
 * nested plain objects included, but arrays must agree in length: `{ evaluateList: [some] }` holds
 * for exactly one entry, whatever that contains.
 */
const record = (result: object) => ({ code: '0', result })
/**
 * Matches whatever is there except null and undefined; even 0 or an empty text passes. It shows
 * that a member exists and says nothing of its value.
 */
const some = expect.anything()

/** Every request that a screen sends, with what tells its reply from the others; no mark: the reply is empty. */
const operations: [request: string, reply?: object][] = [
  ['GET /users/members/1', record({ type: 1, certificateType: '1' })],
  ['GET /users/members?page=0&size=100', list(3, { authenticationStatus: 0, type: 2 })],
  ['POST /users/members'],
  ['DELETE /users/members/1'],
  ['GET /users/identify/member/records?verifyStatus=1&unPage=true', list(2, { ownerReviewStatus: 'wait' })],
  ['GET /users/identify/member/records?page=0&size=15&unPage=false', list(5, { ownerReviewStatus: 'wait' })],
  ['POST /users/identify/records/1:review', { code: 'SYS_0070' }],
  ['GET /users/identify/records/1', record({ ownerReviewStatus: 'wait', userName: some, mobilePhone: some })],
  ['GET /users/identify/records?page=0&size=15', list(3, { verifyStatus: 1 })],

  ['GET /users/communities/configs', list(2, { configCode: 'WORKORDER' })],
  ['GET /users/communities?page=0&size=9999&cityCode=01', list(3)],
  ['GET /users/groups?communityId=1', { result: [some, some, some] }],
  ['GET /users/buildings?groupId=1', { result: [some, some, some, some, some] }],
  ['GET /users/apartments?buildingId=1', { result: expect.arrayContaining([{ id: '1', name: '101' }]) }],
  ['GET /users/apartments', list(10, { residentType: '0' })],
  ['GET /areas?deep=2&hasProjects=true', list(6)],
  ['GET /users/recommendedProperties/cities', record({ list: expect.any(Array) })],
  ['GET /users/userAssets?assetsType=0', list(9, { isDefault: true, customerId: some })],
  ['PUT /users/userAssets/1'],
  ['POST /users/assets/identify', record({ status: 1 })],
  ['POST /users/assets/1:unbind'],

  ['GET /oss/file/url?key=a&code=USER_AVATAR', record({ url: some })],
  ['POST /users/smsCode'],
  ['GET /weather?city=a', record({ quality: some })],

  ['POST /smarthome/devices/status/realtime', record({ deviceStatus: [{ status: 2 }] })],
  ['POST /smarthome/devices/properties/realtime', record({ deviceProperty: some })],
  ['GET /smarthome/data/sensor/statistic/day/property?target=a', record({ dataList: some })],
  ['GET /smarthome/data/sensor/statistic/property?target=a', list(366)],
  ['GET /smarthome/devices/2/versions', record({ upgradeStatus: 'UPGRADE_PENDING' })],
  ['POST /smarthome/devices/2/upgrade'],
  ['GET /smarthome/devices/2/upgrade/progress?id=2&channel=188', record({ progress: 40 })],
  ['GET /smarthome/infraredDevices', list(0)],
  ['PUT /smarthome/devices/2', { code: '0', desc: 'success' }],
  ['DELETE /smarthome/devices/2'],
  ['GET /smarthome/devices/2', record({ id: '2' })],
  ['GET /smarthome/devices', list(13, { protocol: 0 })],
  ['POST /smarthome/devices/1/control'],
  ['POST /smarthome/devices/a4c1/control', record({ device: { address: '321' } })],
  ['POST /smarthome/physicalDevices', record({ physicalDevices: [some, some] })],
  ['GET /smarthome/zones?page=0&size=999', list(6)],
  ['PUT /smarthome/zones/1/permission'],
  ['GET /smarthome/reactors', list(4, { condition: some })],
  ['GET /smarthome/scenes', list(4, { icon: 1 })],
  ['POST /users/qrcode:perAuth', { code: 'ZELQ_ESTATE_GATEWAY_IS_BIND' }],
  ['POST /users/qrcode:auth', { code: '0', result: '' }],

  ['POST /users/workorders/1/evaluate'],
  ['GET /users/workorders/1/evaluate', record({ evaluateList: [some] })],
  ['GET /users/workorders/202210141', record({ flowDtoList: some })],
  ['GET /users/workorders/metadata?repairType=1', record({ evaluateTypes: some })],
  ['GET /users/workorders/metadata?repairType=2', { result: { repairTypes: [1, 2] } }],
  ['GET /users/workorders/rooms', record({ list: expect.arrayContaining([expect.objectContaining({ id: '-1' })]) })],
  ['GET /users/workorders/metadata/checkItemPart?roomId=-1', record({ list: Array(7).fill(some) })],
  ['GET /users/workorders/metadata/checkItem?checkItemPartId=1', record({ list: [{ id: '11' }, some, some] })],
  ['GET /users/workorders/metadata/checkItem?checkItemPartId=2', record({ list: [{ id: '21' }, some, some] })],
  ['GET /users/workorders/metadata/problemType?checkItemId=11', record({ list: [{ id: '101' }, some, some] })],
  ['GET /users/workorders/appointmentTimes', record({ list: Array(8).fill(some) })],
  ...[1, 2, 3, 4, 5].map((status): [string, object] => [
    `GET /users/workorders?status=${status}&page=0&size=20`,
    list(1, { status }),
  ]),
  ['GET /users/workorders?page=0&size=50', list(5, { id: '202210141' })],
  ['POST /users/workorders/1:revoke'],
  ['POST /users/workorders/1:urge', record({ desc: some })],
  ['POST /users/workorders/1:activate'],
  ['POST /users/workorders', record({ submitTime: some })],

  ['PUT /users/gate/access/1:check'],
  ['PUT /users/gate/access/1:cancel'],
  ['GET /users/gate/access/1', record({ checkProcessViewList: [some] })],
  ['GET /users/gate/access/causes', list(3, { id: '1', name: some })],
  ['POST /users/gate/access', record({ shareUri: some })],
  ['GET /users/gate/access?status=PENDING_STATUS', list(3, { status: 'PASSED_STATUS', createdTime: some })],

  ['GET /users/activities?isOwner=false&page=0', list(6, { contentUrl: some })],
  ['GET /messages/unRead/info?messageCatagories=OTHER', list(4, { messageCatagory: 'OTHER' })],
  ['GET /messages?page=0&size=20&messageCatagory=SMARTHOME', list(1, { payload: some })],
  ['PUT /messages/isRead'],
  ['GET /users/bulletins/1', record({ content: some })],
  ['GET /users/bulletins?page=0&size=20', list(3, { brief: some })],
  ['PUT /users/bulletins/isRead'],
  ['GET /users/ads/1', record({ linkUrl: some })],
  ['GET /push/types/16/usersConfig?code=16', record({ list: [{ isEnable: true }] })],
  ['PUT /push/types/16/usersConfig'],
  ['GET /users/housekeepers', record({ gender: 0 })],
  ['POST /users/feedback'],
  ['GET /users/yellowpages/types', list(6)],
  ['GET /users/yellowpages?typeId=1', list(3, { firstPhone: some })],

  ['GET /users/forums/topics/convention', record({ linkUrl: some })],
  ['PUT /users/forums/topics/types/1', record({ convention: some })],
  ['GET /users/forums/topics/types', list(5, { icon: some })],
  ['GET /users/forums/topics/1/comments?id=1&page=0', list(0)],
  ['GET /users/forums/topics/1', record({ id: '1', voteView: some })],
  ['GET /users/forums/topics?isOwner=false&status=2', list(4, { isTop: true })],
  ['POST /users/forums/topics/1/likes'],
  ['POST /users/forums/topics/1/comments', record({ id: '5' })],
  ['POST /users/forums/topics', record({ id: '5' })],
  ['DELETE /users/forums/topics/comments/1'],
  ['DELETE /users/forums/topics/1'],
  ['GET /users/forums/themes/1', record({ id: '123456' })],
  ['GET /users/forums/themes?title=a', list(12)],
  ['POST /users/votes/7:voting', record({ id: '7', optionList: some })],
  ['POST /users/votes', record({ id: '123132' })],

  ['GET /users/library/book/borrow/hold?page=0', list(3, { renewTime: 133 })],
  ['GET /users/library/book/borrow/history?page=0', list(3, { returnDate: some })],
  ['GET /users/library/book/renewal?cardNo=1', record({ remaintimes: 2 })],
  ['POST /users/library/book/renewal', record({ renewalExpireTime: some })],
  ['GET /users/library/book/1', record({ dataList: some })],
  ['GET /users/library/card?unPage=true', list(4, { cardNo: some })],
  ['GET /users/library/book/rank?page=0&size=5', list(6, { borrowedTimes: 10 })],
  ['GET /users/library/third?unPage=true', list(5, { code: '1' })],
  ['GET /users/library/book/category', list(27, { code: '1' })],
  ['GET /users/library/book?categoryCode=1', list(7, { bookId: '1' })],

  ['GET /users/bills/properties', list(20, { billAmount: some })],
  ['POST /users/bills/orders', record({ orderId: some, amount: some, requestSn: some })],
  ['POST /users/bills/orders/invoices', record({ invoiceUrl: some })],
  ['GET /users/bills/orders/1', record({ orderStatus: 1, orderId: some, requestSn: some })],
  ['GET /users/bills/orders?orderType=3', record({ fundOrderMessageList: Array(4).fill(some) })],

  ['GET /users/inviteRecord/1', record({ shareUri: some, startTime: some })],
  ['GET /users/inviteRecord?page=0', list(1, { shareUri: some, startTime: some })],
  ['POST /users/inviteRecord', record({ shareUri: some })],
  ['POST /users/inviteRecord/1:cancel', record({ id: 1 })],

  ['GET /users/parkings?page=0', list(8, { code: '00' })],
  ['GET /users/cars/0/rules/recharge', record({ id: some, rechargeOption: Array(7).fill(some) })],
  ['POST /users/cars:calculateAmount', record({ endTime: some })],
  ['GET /users/cars/0', record({ remainderDay: '0' })],
  ['GET /users/cars?unPage=true', list(4, { remainderDay: 0 })],
  ['DELETE /users/cars/0'],
  ['POST /users/cars', record({ id: '0' })],
  ['POST /users/cars/order', record({ orderId: some, requestSn: some, amount: some })],

  ['POST /users/publics/elevators:call', list(1)],
  ['GET /users/publics/elevators/onlineStatus?elevatorId=10', record({ onlineStatus: 'ONLINE' })],
  ['GET /users/publics/elevators', list(4, { id: '10' })],

  ['GET /users/robot/appointment/1', record({ status: 'ROBOT_ARRIVED' })],
  ['GET /users/robot/appointment?type=ROBOT_SEND', { result: { elements: [some, some, some, some], totalPages: 1 } }],
  ['GET /users/robot/config', record({ appointmentTimeList: Array(8).fill({ remainingNumber: 0 }) })],
  ['POST /users/robot/appointment'],
  ['POST /users/robot:cancelAppointment'],
  ['DELETE /users/robot/appointment/1'],

  ['GET /users/smartspace/1/appointment/time?isRenewal=false', record({ appointmentTimeList: Array(10).fill(some) })],
  ['GET /users/smartspace/comments?smartspaceId=1', list(1, { score: 2 })],
  ['GET /users/smartspace/packages/1', record({ goodDataList: Array(2).fill({ name: some, chargeType: some }) })],
  ['GET /users/smartspace/packages?smartspaceId=1', list(2, { note: some })],
  ['GET /users/smartspace/1', record({ smartspaceRule: { openEndTime: '22:00' } })],
  ['GET /users/smartspace?page=0&size=20', list(2, { smartspaceRule: some, imageDataList: some })],
  ['GET /users/smartspace/appointments/1', record({ deviceDataList: some, refundPrice: 0.1 })],
  ['GET /users/smartspace/appointments/1/renewalTime', record({ renewalAppointmentTime: 60 })],
  ['GET /users/smartspace/appointments?page=0', list(8, { appointmentStatus: 'CANCEL_PAY', deviceDataList: some })],
  ['POST /users/smartspace/appointments:valuation', record({ totalPrice: 1 })],
  ['POST /users/smartspace/appointments', record({ amount: 0, smartspaceAppointmentId: some })],
  ['POST /users/smartspace/appointments/1:cancel', record({ amount: 0 })],
  ['POST /users/smartspace/appointments/1:renewal', record({ amount: 0 })],
  ['POST /users/smartspace/comments', { code: '0' }],
  ['POST /open/publics/access/qrcode:refresh', record({ content: some })],
]

// Each row is spread over the parameters, and `%s` takes the first item, so the request itself
// names the test. A row of one item leaves `reply` undefined.
it.each(operations)('%s', (request, reply) => {
  // One blank parts the method from the path. The path must not contain another, since whatever
  // followed it would be dropped.
  const [method, path] = request.split(' ')
  // The query stays in the address because some replies depend on it: `repairType=1` brings
  // `evaluateTypes`, `repairType=2` brings `repairTypes`. Later tests pass bare paths without a
  // host, so both forms have to be understood.
  const given = answer(method, `https://estate.example.com${path}`)
  // Members beyond the pattern are tolerated here, so the data of a reply may grow without a
  // change to its row.
  if (reply) expect(given).toMatchObject(reply)
  else expect(given).toEqual(done)
})

// Each start of an address ends in `?` or `&`, so that `page=` can follow directly: the last one
// becomes `/messages?messageCatagory=OTHER&page=0&size=20`.
it.each(['/users/library/book/borrow/hold?', '/users/bills/orders?', '/messages?messageCatagory=OTHER&'])(
  'ends the list %s after its first page',
  (list) => {
    // Pages count from 0. The rows of bill orders are in `fundOrderMessageList`, those of the
    // other two lists in `elements`; a reply with neither makes the test fail on reading `length`.
    const rowsOf = (page: number) => {
      const { result } = answer('GET', `${list}page=${page}&size=20`) as { result: Record<string, unknown[]> }
      return (result.elements ?? result.fundOrderMessageList).length
    }
    // Without rows on the first page, the empty pages checked next would prove nothing.
    expect(rowsOf(0)).toBeGreaterThan(0)
    // Both the page right after the first and one far beyond it must be there, but empty. A list
    // that asks for further pages as long as rows arrive would never stop if every page repeated
    // the first.
    expect([rowsOf(1), rowsOf(10)]).toEqual([0, 0])
  },
)

it('leaves requests it does not know to the network', () => {
  // `undefined` is what tells an unknown request from one with an empty reply. This path begins
  // like the known `/users/publics/elevators`, so a shared beginning must not be enough to match.
  expect(answer('GET', 'https://estate.example.com/users/publics/calls')).toBeUndefined()
  // The table has a reply for the same path with GET: the method has to agree as well as the path.
  expect(answer('DELETE', 'https://estate.example.com/oss/file/url')).toBeUndefined()
})

it('draws series anew for every answer and everything else once', () => {
  // A function, so that each call asks `answer` again; comparing one kept result with itself would
  // show nothing.
  const points = () => (answer('GET', '/smarthome/data/sensor/statistic/property') as Series).result.elements
  const [first, second] = [points(), points()]
  // Start times are taken out to be compared alone, as they must stay the same while the series
  // around them changes.
  const times = (series: Series['result']['elements']) => series.map(({ startTime }) => startTime)
  expect(times(second)).toEqual(times(first))
  // With equal start times, the difference has to lie elsewhere in the points. One differing point
  // is enough, so a few values that happen to agree do no harm.
  expect(second).not.toEqual(first)

  // Two separate calls again. `toEqual` compares content, so it doesn't matter whether both give
  // the same object or equal ones.
  const properties = () => answer('POST', '/smarthome/devices/properties/realtime')
  expect(properties()).toEqual(properties())
})

/**
 * Only a shape for the cast above, which checks nothing at run time. A type may be used before the
 * line that declares it.
 */
type Series = { result: { elements: { startTime: number; value: number }[] } }

it('shows a vote with the picks that were sent', () => {
  // The body is handed over as JSON text. Option `111` is the second of four, so only the second
  // may be marked, and the others must say false rather than leave `isVoting` out. The table sends
  // the same request without a body, which has to be answered too.
  expect(answer('POST', '/users/votes/7:voting', '{"voteOptionIds":["111"]}')).toMatchObject({
    result: { optionList: [{ isVoting: false }, { isVoting: true }, { isVoting: false }, { isVoting: false }] },
  })
})
