import type { AppointmentStatus, BusyTime, ClubComment, ClubPackage, NewAppointment, Smartspace, SmartspaceAppointment, SmartspaceRule, Valuation } from '@/api/model/smart-club-api'
import { ok, page } from '../envelope'
import { landscape } from '../pictures'
import { county, getUniqueRandomNumbers, personalName, whole } from '../random'
import type { CannedReply } from '../registry'
import { maskedPhone } from './places'

const clock = (hour: number, minute: number) => [hour, minute].map((part) => String(part).padStart(2, '0')).join(':')

/** Ten half hours in pairs: one that is booked, one kept for cleaning after it. */
function busySlots() {
  const appointmentTimeList: BusyTime[] = Array.from({ length: 10 }, (_, index) => {
    const hour = 9 + 2 * Math.floor(index / 2)
    return index % 2
      ? { beginTime: clock(hour, 30), endTime: clock(hour + 1, 0), status: 'CLEAN_TIME' }
      : { beginTime: clock(hour, 0), endTime: clock(hour, 30), status: 'ALREADY_USED' }
  })
  return ok({ appointmentTimeList })
}

const image = (imageResourceCode: string, index: number) => ({ imageKey: `clubhouse/${index}`, imageResourceCode })

const rule: SmartspaceRule & { [field: string]: unknown } = {
  id: '1',
  openBeginTime: '09:00',
  openEndTime: '22:00',
  openWeekdays: ['1', '2', '3', '4', '5', '6', '7'],
  preMaxOrderDay: 7,
  firstAppointmentMinTime: 30,
  firstAppointmentMaxTime: 120,
  renewAppointmentMaxTime: 120,
  enableCleanTime: false,
  cleanTime: 30,
  preMaxBeginRemindTime: 30,
  preMaxEndRemindTime: 15,
  beforeStartRefundRatio: 12,
  afterStartRefundRatio: 10,
  unusedRefundRatio: 20,
}

const written = {
  communityId: '1',
  createUserId: '1',
  createdTime: 1698376396665,
  lastModificationTime: 1698376396665,
  updateUserId: '1',
}

const space = {
  ...written,
  id: '1',
  customerId: '-',
  propertyId: '-',
  enable: true,
  name: '羽毛球馆',
  labels: ['木地板', '空调', '淋浴', '更衣室', '球拍租借', '饮水', '停车'],
  location: '和风花园会所二层东侧（从南门进入后沿主路直行，经过喷泉广场后右转，乘会所东侧电梯到二层即到）',
  needAppointment: true,
  commentStatus: 'NO_COMMENT' as const,
  pushEmployeeIds: ['1'],
  imageDataList: ['COVER_THUMBNAIL', 'MAIN_IMAGE'].map(image),
  smartspaceRule: rule,
}

const packageBase = {
  ...written,
  id: '1',
  name: '周末畅打套餐：两小时场地、四支球拍、两筒羽毛球与四瓶饮用水，适合家庭与朋友小聚',
  price: 111801,
  salesVolume: 5,
  labels: ['含球拍', '含饮水', '两小时', '可续订', '可退款', '含淋浴', '儿童可用', '周末可用'],
  imageDataList: ['COVER_THUMBNAIL', 'MAIN_IMAGE', 'SEED_IMAGE', 'INTRODUCE_IMAGE'].map(image),
}

const perHour = (name: string, initialPrice: number, additionalPrice: number) => ({
  name,
  chargeType: 'HOURLY',
  chargeRuleData: { initialHours: 30, initialPrice, additionalHours: 60, additionalPrice },
})

const note = '<p>请穿<strong>软底运动鞋</strong>入场。</p>'

const packages = [
  { ...packageBase, imgUrl: landscape, note },
  { ...packageBase, id: '2', name: '单人练习', imgUrl: landscape, note },
]

const beginTime = 1698373800000

const booking = {
  id: '1',
  orderNo: '20231027103000001',
  appointmentStatus: 'WAIT_USED' as const,
  commentStatus: 'WAIT_COMMENT' as const,
  reviewStatus: 'APPROVED',
  appointmentBeginTime: beginTime,
  appointmentEndTime: beginTime + 1_800_000,
  createdTime: beginTime - 3_600_000,
  lastModificationTime: beginTime - 3_600_000,
  bookerId: '1',
  bookerName: '林小满',
  bookerPhone: maskedPhone,
  bookerUserAssetsId: '1',
  bookerApartmentId: '1',
  communityId: '1',
  customerId: '-',
  propertyId: '-',
  smartspaceId: '1',
  smartspaceData: { location: '会所二层', name: '羽毛球馆' },
  deviceDataList: [{ id: '1', name: '羽毛球馆门禁' }],
}

const bookingDetail = {
  ...booking,
  payTime: beginTime - 3_500_000,
  entryTime: beginTime,
  finishTime: beginTime + 1_800_000,
  packageData: { id: '1', name: '单人练习', price: 1 },
  goodDataList: [
    { id: '1', name: '场地', price: 1, type: 'SERVICE' },
    { id: '2', name: '饮用水', price: 0, type: 'MATERIAL' },
  ],
  ruleData: { ...rule, openWeekdays: ['2', '3', '4', '5', '6', '7'], beforeStartRefundRatio: 0 },
  totalPrice: 1,
  refundPrice: 0.1,
  // Asked for under an address of its own that this record answers too.
  renewalAppointmentTime: 60,
}

const freeBooking = {
  ...booking,
  packageData: { id: '1', name: '单人练习', price: 0 },
  goodDataList: [],
  ruleData: { ...rule, openWeekdays: ['1', '2', '3', '4', '5'] },
}

const bookingStates: AppointmentStatus[] = [
  'CANCEL_PAY',
  'WAIT_REVIEW',
  'NOT_USED',
  ...Array<AppointmentStatus>(5).fill('WAIT_USED'),
]

const bookings = bookingStates.map(
  (appointmentStatus) => ({ ...freeBooking, appointmentStatus, totalPrice: 0, renewalAppointmentTime: 60 }),
)

const comment = {
  avatarKey: 'avatars/2',
  avatarUrl: '/static/imgs/ic_default_avatar.png',
  communityId: '1',
  content: '场地干净，灯光也够亮，就是周末有点难约。',
  createdTime: 1698376396665,
  customerId: '-',
  id: '1',
  imageKeys: ['comments/1'],
  propertyId: '-',
  publishStatus: 'PUT_ON',
  score: 2,
  smartspaceId: '1',
  smartspaceName: '羽毛球馆',
  userId: '1',
  userMobilePhone: maskedPhone,
  userNickName: '三栋的林',
}

const offers = (lastPrice: number) =>
  ['单人练习', '双人对打', '家庭套餐', '周末畅打'].map((name, index) => ({
    name,
    price: index === 3 ? lastPrice : 100000,
  }))

function listedSpace(id: string, openBeginTime: string, lastPrice: number) {
  const openWeekdays = getUniqueRandomNumbers(1 + whole(0, 6))
  return {
    id,
    introduce: '住户可预约的公共空间。',
    enable: true,
    labels: ['空调', '饮水', '停车'],
    coverThumbnailKey: null,
    openWeekdays,
    openBeginTime,
    openEndTime: '17:30',
    packageDataList: offers(lastPrice),
    imageDataList: space.imageDataList,
    smartspaceRule: { ...rule, openWeekdays, openBeginTime: '08:30', openEndTime: '17:30' },
  }
}

const spaces = [
  { ...listedSpace('1', '08:30', 100000), name: personalName, location: county, needAppointment: true },
  { ...listedSpace('2', '8:30', 100030), name: '阅览室', location: '会所一层', needAppointment: false },
]

export const clubhouse: CannedReply[] = [
  ['get', '/users/smartspace/{digit}/appointment/time', busySlots],
  ['get', '/users/smartspace/comments', page<ClubComment>([comment], 1)],
  [
    'get',
    '/users/smartspace/packages/{digit}',
    ok<ClubPackage>({ ...packageBase, goodDataList: [perHour('场地', 3000, 5000), perHour('球拍租借', 500, 800)] }),
  ],
  ['get', '/users/smartspace/{digit}', ok<Smartspace>(space)],
  ['get', '/users/smartspace/appointments/{digit}', ok<SmartspaceAppointment>(bookingDetail)],
  ['get', '/users/smartspace/appointments', page<SmartspaceAppointment>(bookings, 1)],
  [
    'post',
    '/users/smartspace/appointments:valuation',
    ok<Valuation>({
      totalPrice: 1,
      goodDataList: [
        { id: '1', name: '饮用水', price: 133, type: 'MATERIAL' },
        { id: '2', name: '场地', price: 1222, type: 'SERVICE' },
      ],
    }),
  ],
  [
    'post',
    '/users/smartspace/appointments',
    ok<NewAppointment & typeof freeBooking>({
      ...freeBooking,
      amount: 0,
      orderId: booking.orderNo,
      requestSn: 'sn-20231027-0001',
      smartspaceAppointmentId: booking.id,
    }),
  ],
  ['get', '/users/smartspace/packages', page<ClubPackage>(packages, 5)],
  ['get', '/users/smartspace', ok({ elements: spaces })],
  ['post', '/users/smartspace/comments', { code: '0' }],
  [
    'post',
    '/open/publics/access/qrcode:refresh',
    ok({
      content: 'https://files.example.com/access/1.png?expires=1698375600&sign=sample',
      expiredTime: 1698375600000,
    }),
  ],
]
