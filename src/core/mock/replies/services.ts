/*
 * Serves the community's everyday information: activities, bulletins, advertisements, the
 * housekeeper and useful phone numbers. Activities and bulletins are variants of one base object
 * each, so shared fields are changed in one place. Bulletins are also exported, as the message
 * summaries quote the first title. Opening a bulletin adds its text on request but does not mark
 * it as read.
 */
import type { Activity } from '@/api/model/activity-api'
import type { Bulletin } from '@/api/model/bulletin-api'
import type { ConvenienceCategory, ConvenienceInfo } from '@/api/model/convenience-api'
import type { Housekeeper } from '@/api/model/house-keeper-api'
import { countedApart, ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { landscape } from '../pictures'
import { type CannedReply, named } from '../registry'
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

/**
 * The overrides follow the spread, since the base would otherwise win: the first activity has an
 * end time of 0, and the cancelled one a publishStatus of '4' instead of '2'. All statuses used
 * here occur at least once.
 */
const activities: (Activity & { publishStatus: string })[] = [
  { ...activity, id: '1', title: '邻里读书会', endTime: 0, status: 'NOT_STARTED' },
  { ...activity, id: '2', title: '亲子陶艺课', status: 'ALREADY_STARTED' },
  { ...activity, id: '3', title: '社区羽毛球赛', status: 'ALREADY_STARTED' },
  { ...activity, id: '4', title: '旧物交换市集', status: 'END' },
  { ...activity, id: '5', title: '中秋灯会', status: 'END' },
  { ...activity, id: '6', title: '露天电影夜', status: 'CANCELED', publishStatus: '4' },
]

const bulletin: Bulletin = {
  id: '1',
  title: '本周六上午二期停水检修',
  brief: '停水时间为8:00至12:00，请提前储水。',
  createTime: now - DAY,
  publishTime: now - DAY,
  picture: '',
  isRead: 0,
}

/**
 * The first entry must exist and be the unread one, because the message summary shows its title
 * with an unread count of 1.
 */
export const bulletins: Bulletin[] = [
  bulletin,
  { ...bulletin, id: '2', title: '电梯年检安排', brief: '各栋电梯将轮流停用两小时。', isRead: 1 },
  { ...bulletin, id: '3', title: '快递柜搬迁', brief: '南门快递柜移至会所旁。', isRead: 1 },
]

/**
 * The text is derived from title and brief, so it cannot drift from the list. Both are inserted as
 * they stand, and the template relies on their being plain text without quotes or angle brackets.
 */
const contentOf = ({ title, brief }: Bulletin) =>
  `<p>各位住户：</p><p><strong>${title}</strong>。${brief}</p><p><img src="${landscape}" alt="${title}"></p>` +
  '<p>详情见<a href="https://estate.example.com/notice/1">说明</a>。</p>'

/**
 * An id that is not in the list opens the first bulletin, so the reply always has content. Id '2'
 * gives the lift notice, with its text built from that same entry.
 */
function openedBulletin(request: { url: string }) {
  const opened = named(request, bulletins, 'id') ?? bulletin
  return ok({ ...opened, content: contentOf(opened) })
}

const categories: ConvenienceCategory[] = ['家政保洁', '开锁换锁', '家电维修', '搬家货运', '宠物医院', '药店诊所'].map((name, index) => ({
  id: String(index + 1),
  name,
}))

/**
 * The shops differ in their optional fields: the first has no second phone, the second no address,
 * the third has both.
 */
const shops: ConvenienceInfo[] = [
  { id: '1', name: '溪畔家政', firstPhone: phone, address: '南门商业街3号' },
  { id: '2', name: '安心开锁', firstPhone: '13800000002', secondPhone: '13800000003' },
  { id: '3', name: '快修家电', firstPhone: '13800000004', secondPhone: '13800000005', address: '北门商业街12号' },
]

/**
 * Counts are text here and are the same for types and shops, whatever the length of either list.
 */
const textCounts = { totalElements: '5', totalPages: '1', currentPage: '1' }

export const services: CannedReply[] = [
  ['get', '/users/activities', countedApart(activities, '6', '1')],
  ['get', '/users/bulletins/{id}', openedBulletin],
  ['get', '/users/bulletins', page(bulletins, bulletins.length)],
  ['put', '/users/bulletins/isRead', ok()],
  ['get', '/users/ads/{id}', ok({ id: '1', title: '周末市集', linkUrl: 'https://activities.example.com/fair' })],
  ['get', '/users/housekeepers', ok<Housekeeper>({ id: '1', name: '叶予安', gender: 0, mobilePhone: phone, avatarKey: '' })],
  ['post', '/users/feedback', ok()],
  ['get', '/users/yellowpages/types', ok({ elements: categories, ...textCounts })],
  ['get', '/users/yellowpages', ok({ elements: shops, ...textCounts })],
]
