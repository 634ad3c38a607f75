/*
 * Canned answers for repair orders, from the choices offered when a repair is reported to the
 * list, the detail and the evaluation. Constants are built once as the module loads, random picks
 * included, while the latest orders are handed over as a function that draws anew whenever it is
 * called. Check items carry the id of their part and problems that of an item, so these ids have
 * to change together.
 */
import type {
  AppointmentDay,
  CheckItem,
  Evaluation,
  EvaluateType,
  ProblemType,
  Room,
  WorkOrder,
  WorkOrderDetail,
  WorkOrderStep,
} from '@/api/model/work-order-api'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { digits, pick, whole } from '../random'
import type { CannedReply } from '../registry'
import { apartmentName, community, phone } from './places'

const base = {
  communityName: community.communityName,
  apartmentFullName: apartmentName,
  userName: '林小满',
  content: '厨房水槽下方漏水，地面已经有积水，请尽快安排师傅上门查看。',
  submitTime: 1662531032000,
}

const latestOrders = (): WorkOrder[] =>
  Array.from({ length: 5 }, () => ({
    ...base,
    id: '202210141',
    repairType: 2,
    status: whole(1, 5),
    supportEvaluate: pick([true, false]),
  }))

/**
 * Makes the answer for one status of the list. The status doubles as the order's id, so tab(2)
 * yields order 2 in status 2, and more is spread last to override any of these fields.
 */
const tab = (status: number, more: Partial<WorkOrder> = {}): CannedReply => {
  const order: WorkOrder = { ...base, id: status, status, ...more }
  return ['get', `/users/workorders?status=${status}`, page([order], 1)]
}

/**
 * One hour after submitTime in base; the steps count back from it.
 */
const finished = 1662534632000

/**
 * Counts back in seconds: step(2, 3) falls at 1662534629000. A step without an opinion gets no
 * processor either, because spreading undefined adds nothing.
 */
const step = (status: number, secondsBefore: number, processOpinions?: string): WorkOrderStep => ({
  status,
  processTime: finished - secondsBefore * 1000,
  ...(processOpinions && { processor: '工程部', processOpinions }),
})

const detail: WorkOrderDetail = {
  id: digits(1),
  thirdId: digits(50),
  source: 5,
  status: 3,
  repairType: 1,
  content: '厨房水槽下方漏水。\n地面已经有积水，\n请尽快安排师傅上门查看。',
  roomName: '厨房',
  checkItemPartName: '给排水',
  checkItemName: '水槽',
  problemTypeName: '漏水',
  date: '2022-09-08',
  startTime: '9:00',
  endTime: '10:00',
  inspector: '江师傅',
  inspectorPhone: phone,
  apartmentFullName: apartmentName,
  communityName: community.communityName,
  imageKeys: ['', null, ''],
  expectedFinishedTime: finished + DAY,
  supportReActivate: true,
  supportEvaluate: true,
  evaluateOpenTime: finished,
  flowDtoList: [
    step(4, 0),
    { ...step(3, 1, '更换密封圈后不再漏水，住户已确认。'), isNewest: true },
    step(3, 2, '维修完成，等待住户确认。'),
    step(2, 3, '师傅已上门。'),
    step(2, 3, '已派单给工程部。'),
    step(1, 4),
  ],
}

const evaluation: Evaluation = {
  typeName: '服务评分',
  score: whole(1, 5),
  content: '师傅很准时，\n问题一次就解决了。    谢谢！',
}

/**
 * The fifth name is a text of 49 characters, doubled to 98 and cut to 96.
 */
const evaluateTypes: EvaluateType[] = [
  { id: 1, name: '响应速度' },
  { id: 2, name: '服务态度' },
  { id: 3, name: '维修质量', type: 1 },
  { id: 4, name: '现场整洁', type: 1 },
  {
    id: 5,
    name: '从提交报修到师傅离开为止的整体感受，包括预约是否方便、沟通是否清楚、到达是否准时、费用说明是否明白'
      .repeat(2)
      .slice(0, 96),
    type: 1,
  },
  { id: 6, name: '您的建议', type: 2 },
  { id: 7, name: '其他想说的话', type: 2 },
]

/**
 * Room ids run from '-1' down to '-7' and so never meet the part ids '1' to '7'.
 */
const rooms: Room[] = ['客厅', '主卧', '次卧', '书房', '厨房', '卫生间', '阳台'].map((name, index) => ({
  id: String(-1 - index),
  name,
}))

const parts: Room[] = ['给排水', '电气', '门窗', '墙面', '地面', '吊顶', '暖通'].map((name, index) => ({
  id: String(index + 1),
  name,
}))

/**
 * The item id is the part id followed by a position counted from one: the second item of part '2'
 * becomes '22'.
 */
const checkItems = (checkItemPartId: string, names: string[]): CheckItem[] =>
  names.map((name, index) => ({ id: `${checkItemPartId}${index + 1}`, name, checkItemPartId }))

/**
 * All belong to item '11', the first that checkItems makes for part '1'.
 */
const problems: ProblemType[] = ['漏水', '堵塞', '松动'].map((name, index) => ({
  id: String(101 + index),
  name,
  checkItemId: '11',
}))

/** One digit an hour from 9 o'clock: 1 is bookable, 0 is full. */
const days: AppointmentDay[] = ['1101110', '011011', '10111', '', '1011', '011', '', ''].map((hours, day) => {
  // The index counts from zero, so the first day is 20230801; padding keeps the day at two digits.
  const date = `202308${String(day + 1).padStart(2, '0')}`
  // The second day's date goes out as the number 20230802, the others as strings. An empty string
  // of hours gives a day without slots. In '1101110' the third digit becomes 11:00 to 12:00 with
  // nothing remaining.
  return {
    id: String(day + 1),
    date: day === 1 ? Number(date) : date,
    appointmentHourTimeDtoList: [...hours].map((bookable, index) => ({
      // The third day's last slot comes with the id of its first.
      id: `${day + 1}0${day === 2 && index === 4 ? 0 : index}`,
      startTime: `${9 + index}:00`,
      endTime: `${10 + index}:00`,
      remaining: bookable === '1' ? 5 : 0,
    })),
  }
})

/**
 * For get and for post alike, the bare address comes last, after the longer ones that begin with
 * it.
 */
export const workOrders: CannedReply[] = [
  ['post', '/users/workorders/{digit}/evaluate', ok()],
  ['get', '/users/workorders/{digits}/evaluate', ok({ workOrderId: '1', evaluateList: [evaluation] })],
  ['get', '/users/workorders/{digit}', ok(detail)],
  ['get', '/users/workorders/metadata?repairType=1', ok({ repairTypes: [1, 2], evaluateTypes })],
  ['get', '/users/workorders/metadata?repairType=2', ok({ repairTypes: [1, 2] })],
  ['get', '/users/workorders/rooms', ok({ list: rooms })],
  ['get', '/users/workorders/metadata/checkItemPart', ok({ list: parts })],
  [
    'get',
    '/users/workorders/metadata/checkItem?checkItemPartId=1',
    ok({ list: checkItems('1', ['水槽', '水龙头', '地漏']) }),
  ],
  [
    'get',
    '/users/workorders/metadata/checkItem?checkItemPartId=2',
    ok({ list: checkItems('2', ['开关', '插座', '灯具']) }),
  ],
  ['get', '/users/workorders/metadata/problemType?checkItemId', ok({ list: problems })],
  ['get', '/users/workorders/appointmentTimes', ok({ list: days })],
  tab(1),
  tab(2),
  tab(3, { repairType: 2, supportEvaluate: pick([true, false]) }),
  tab(4, { repairType: 2 }),
  tab(5),
  ['get', '/users/workorders', page(latestOrders, 6)],
  ['post', '/users/workorders/{id}:revoke', ok()],
  ['post', '/users/workorders/{id}:urge', ok({ desc: '已催单，物业会尽快处理' })],
  ['post', '/users/workorders/{id}:activate', ok()],
  ['post', '/users/workorders', ok({ submitTime: now })],
]
