import type { Activity } from '@/api/model/activity-api'
import type { Bulletin } from '@/api/model/bulletin-api'
import type { ConvenienceCategory, ConvenienceInfo } from '@/api/model/convenience-api'
import type { Housekeeper } from '@/api/model/house-keeper-api'
import type { MessageCategory, MessageRecord, UnreadSummary } from '@/api/model/message-api'
import { countedApart, ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { landscape } from '../pictures'
import type { CannedReply } from '../registry'
import { phone } from './places'

const activity = {
  code: '01',
  brief: '周末一起动手，认识楼上楼下的邻居。',
  pictureUrl: landscape,
  address: '会所一层多功能厅',
  startTime: 1611123938000,
  endTime: 1611815138000,
  publishStatus: '2',
  contentUrl: 'https://activities.example.com/1',
}

const activities: (Activity & { publishStatus: string })[] = [
  { ...activity, id: '1', title: '邻里读书会', endTime: 0, status: 'NOT_STARTED' },
  { ...activity, id: '2', title: '亲子陶艺课', status: 'ALREADY_STARTED' },
  { ...activity, id: '3', title: '社区羽毛球赛', status: 'ALREADY_STARTED' },
  { ...activity, id: '4', title: '旧物交换市集', status: 'END' },
  { ...activity, id: '5', title: '中秋灯会', status: 'END' },
  { ...activity, id: '6', title: '露天电影夜', status: 'CANCELED', publishStatus: '4' },
]

interface Notice {
  category: MessageCategory
  code: string
  title: string
  content: string
  /** What the notice is about. */
  about: object
}

const notices: Notice[] = [
  { category: 'OTHER', code: '105', title: '工单处理中', content: '您报修的厨房漏水已派单。', about: { id: '1' } },
  { category: 'OTHER', code: '201', title: '停水通知', content: '本周六上午二期停水检修。', about: { id: '1' } },
  { category: 'OTHER', code: '202', title: '周末市集', content: '会所广场，欢迎参加。', about: { id: '1' } },
  {
    category: 'OTHER',
    code: '512',
    title: '入住申请',
    content: '程清和申请加入您的房屋。',
    about: { id: '1', userAssetsId: '1' },
  },
  { category: 'OTHER', code: '1501', title: '图书即将到期', content: '请在三天内归还。', about: { cardNo: '1001' } },
  { category: 'OTHER', code: '20023', title: '机器人已到达', content: '请尽快放入物品。', about: { orderNo: '1' } },
  { category: 'SMARTHOME', code: '301', title: '设备离线', content: '阳台情景面板已离线。', about: {} },
  {
    category: 'FORUM_TOPIC',
    code: '1101',
    title: '顾一诺',
    content: '赞了你的帖子',
    about: { id: '2', createAvatarKey: 'avatars/1', content: '周末有人一起打羽毛球吗？' },
  },
  {
    category: 'FORUM_TOPIC',
    code: '1105',
    title: '帖子已下架',
    content: '你的帖子因违反社区公约已下架。',
    about: { id: '3', contentResume: '转让闲置……' },
  },
]

const message = ({ code, title, content, about }: Notice, index: number): MessageRecord => ({
  id: String(index + 1),
  title,
  content,
  isRead: index > 0,
  messageCode: code,
  payload: JSON.stringify({ msgDetail: about }),
  picture: '',
  createtime: now - index * (DAY / 2),
})

/** Every category has a list of its own; a request that names none gets them all. There is one page. */
const isFurtherPage = (url: string) => /[?&]page=[1-9]/.test(url)

const bulletinList = ({ url }: { url: string }) => page(isFurtherPage(url) ? [] : bulletins, bulletins.length)

function messageList({ url }: { url: string }) {
  if (isFurtherPage(url)) return page([], notices.length)
  const wanted = /messageCatagory=(\w+)/.exec(url)?.[1]
  const shown = notices.filter(({ category }) => !wanted || category === wanted).map(message)
  return page(shown, shown.length)
}

const allCategories: MessageCategory[] = ['OTHER', 'BULLETIN', 'SMARTHOME', 'FORUM_TOPIC']

const summaries: UnreadSummary[] = allCategories.map((messageCatagory, index) => ({
  messageCatagory,
  newestMessage: ['您报修的厨房漏水已派单。', '本周六上午二期停水检修', '阳台情景面板已离线。', '顾一诺赞了你的帖子'][index],
  unReadCount: index === 0 ? 1 : 0,
  newestMessageTime: now - index * DAY,
}))

const bulletin: Bulletin = {
  id: '1',
  title: '本周六上午二期停水检修',
  brief: '停水时间为8:00至12:00，请提前储水。',
  createTime: now - DAY,
  publishTime: now - DAY,
  picture: '',
  isRead: 0,
}

const bulletins: Bulletin[] = [
  bulletin,
  { ...bulletin, id: '2', title: '电梯年检安排', brief: '各栋电梯将轮流停用两小时。', isRead: 1 },
  { ...bulletin, id: '3', title: '快递柜搬迁', brief: '南门快递柜移至会所旁。', isRead: 1 },
]

const content =
  '<p>各位住户：</p><p>因供水管道检修，二期将于<strong>本周六8:00至12:00</strong>停水，请提前储水。</p>' +
  '<p>详情见<a href="https://estate.example.com/notice/1">检修说明</a>。</p>'

const categories: ConvenienceCategory[] = ['家政保洁', '开锁换锁', '家电维修', '搬家货运', '宠物医院', '药店诊所'].map((name, index) => ({
  id: String(index + 1),
  name,
}))

const shops: ConvenienceInfo[] = [
  { id: '1', name: '溪畔家政', firstPhone: phone, address: '南门商业街3号' },
  { id: '2', name: '安心开锁', firstPhone: '13800000002', secondPhone: '13800000003' },
  { id: '3', name: '快修家电', firstPhone: '13800000004', secondPhone: '13800000005', address: '北门商业街12号' },
]

const textCounts = { totalElements: '5', totalPages: '1', currentPage: '1' }

export const services: CannedReply[] = [
  ['get', '/users/activities', countedApart(activities, '6', '1')],
  ['get', '/messages/unRead/info', ok({ elements: summaries })],
  ['get', '/messages', messageList],
  ['put', '/messages/isRead', ok()],
  ['get', '/users/bulletins/{id}', ok({ ...bulletin, content })],
  ['get', '/users/bulletins', bulletinList],
  ['put', '/users/bulletins/isRead', ok()],
  ['get', '/users/ads/{id}', ok({ id: '1', title: '周末市集', linkUrl: 'https://activities.example.com/fair' })],
  ['get', '/push/types/{id}/usersConfig', ok({ list: [{ code: '16', isEnable: true }] })],
  ['put', '/push/types/{id}/usersConfig', ok()],
  ['get', '/users/housekeepers', ok<Housekeeper>({ id: '1', name: '叶予安', gender: 0, mobilePhone: phone, avatarKey: '' })],
  ['post', '/users/feedback', ok()],
  ['get', '/users/yellowpages/types', ok({ elements: categories, ...textCounts })],
  ['get', '/users/yellowpages', ok({ elements: shops, ...textCounts })],
]
