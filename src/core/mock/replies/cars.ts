import type { MonthlyCar, ParkingLot, Recharge, RechargeOption, RechargeQuote } from '@/api/model/car-api'
import { countedApart, ok } from '../envelope'
import { DAY, now } from '../moments'
import { whole } from '../random'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'

const parkings: ParkingLot[] = ['东区地下', '西区地下', '南门地面', '北门地面', '会所', '商业街', '访客', '新能源充电'].map(
  (name, index) => ({ id: String(index + 1), code: index % 2 ? '11' : '00', name: `和风花园${name}停车场` }),
)

/** A rental that still runs for some days. */
function rented(mostDays: number) {
  const remainderDay = whole(1, mostDays)
  return { remainderDay, expireTime: String(now + remainderDay * DAY) }
}

const car: MonthlyCar = { id: '0', carNumber: '粤B00088', parkingName: parkings[0].name }

const cars: MonthlyCar[] = [
  { ...car, remainderDay: 0 },
  { ...car, id: '1', carNumber: '粤B00066', ...rented(31) },
  { ...car, id: '2', carNumber: '粤BD00001', parkingName: '会所' },
  {
    ...car,
    id: '3',
    carNumber: '粤B00033',
    parkingName: '和风花园三期东区地下二层人防与新能源充电综合停车场（仅限月租车辆）',
    remainderDay: 0,
    expireTime: String(now - whole(1, 60) * DAY),
  },
]

const rechargeOption: RechargeOption[] = ['一', '两', '三', '四', '五', '六', '七'].map((count, index) => ({
  rechargeNumber: (index + 1) * 100,
  rechargeUnit: 1,
  rechargeLabel: `${count}个月`,
}))

const priceOf = ({ rechargeNumber = 100 }: Partial<Recharge>) => 2500 + 75 * Number(rechargeNumber)

const quote: ReplyBuilder = (request) => {
  const recharge = sent<Recharge>(request)
  const { expireTime } = cars.find(({ id }) => id === recharge.carId) ?? car
  const begin = Math.max(Number(expireTime ?? 0), now)
  const [beginTime, endTime] = [0, Number(recharge.rechargeNumber ?? 100)].map((number) =>
    new Date(begin + (number / 100) * 30 * DAY).toISOString().slice(0, 10),
  )
  return ok<RechargeQuote>({ beginTime, endTime, rechargeNumber: priceOf(recharge) })
}

const ordered: ReplyBuilder = (request) =>
  ok({
    ...car,
    ...rented(15),
    orderId: '20221109160500008',
    requestSn: 'sn-20221109-0008',
    amount: priceOf(sent<Recharge>(request)),
  })

export const carParks: CannedReply[] = [
  ['get', '/users/parkings', ok({ elements: parkings, totalElements: '0', totalPages: '2', currentPage: '1' })],
  [
    'get',
    '/users/cars/{digit}/rules/recharge',
    ok({ id: '1', rechargeOption, page: { size: '0', totalElements: '0', totalPages: '5', currentPage: '1' } }),
  ],
  ['post', '/users/cars:calculateAmount', quote],
  ['get', '/users/cars/{digit}', ok({ ...car, remainderDay: '0' })],
  ['get', '/users/cars', countedApart(cars, '0', '2')],
  ['delete', '/users/cars/{digit}', ok()],
  ['post', '/users/cars', ordered],
]
