/*
 * Serves the message centre from a single table of notices. Each notice becomes a record whose id,
 * read state and time follow from its position within its category, and both the message list and
 * the unread summaries are made from those records. Bulletins are the exception: they have no
 * notices here, and their summary takes its title from the bulletin replies. Marking messages as
 * read is accepted but changes nothing, so the same ones stay unread.
 */
import type { MessageCategory, MessageRecord, UnreadSummary } from '@/api/model/message-api'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { landscape } from '../pictures'
import type { CannedReply } from '../registry'
import { bulletins } from './services'

/**
 * Compact form of a message. The subject is wrapped as msgDetail and serialised into the record's
 * payload, so it must be something JSON can hold.
 */
interface Notice {
  category: MessageCategory
  code: string
  title: string
  content: string
  picture?: string
  /** What the notice is about. */
  about: object
}

const parcels = { linkUrl: 'https://estate.example.com/parcels', needAuth: true }

/**
 * Within a category the order runs from newest to oldest, each notice half a day before the last.
 * The third 'OTHER' notice is thus dated one day before the first, and a notice put on top becomes
 * the unread one.
 */
const notices: Notice[] = [
  { category: 'OTHER', code: '105', title: '工单处理中', content: '您报修的厨房漏水已派单。', about: { id: '2' } },
  { category: 'OTHER', code: '106', title: '工单已完成', content: '厨房水槽已修好，欢迎评价。', about: { id: '3' } },
  { category: 'OTHER', code: '201', title: '停水通知', content: '本周六上午二期停水检修。', about: { id: '1' } },
  {
    category: 'OTHER',
    code: '202',
    title: '周末市集',
    content: '会所广场，欢迎参加。',
    picture: landscape,
    about: { id: '1' },
  },
  { category: 'OTHER', code: '510', title: '认证通过', content: '3栋1单元1801已认证，欢迎入住。', about: { id: '12' } },
  {
    category: 'OTHER',
    code: '512',
    title: '入住申请',
    content: '程清和申请加入您的房屋。',
    about: { id: '1', userAssetsId: '1' },
  },
  { category: 'OTHER', code: '1501', title: '图书即将到期', content: '请在三天内归还。', about: { cardNo: '1001' } },
  { category: 'OTHER', code: '20023', title: '机器人已到达', content: '请尽快放入物品。', about: { orderNo: '1' } },
  { category: 'OTHER', code: '20001', title: '快递到站', content: '您有两件快递在南门驿站。', about: parcels },
  { category: 'OTHER', code: '20027', title: '会所预约成功', content: '羽毛球馆，请准时到场。', about: { id: '1' } },
  { category: 'SMARTHOME', code: '301', title: '设备离线', content: '阳台情景面板已离线。', about: {} },
  {
    category: 'FORUM_TOPIC',
    code: '1102',
    title: '顾一诺',
    content: '赞了你的帖子',
    about: { id: '2', createAvatarKey: 'avatars/1', content: '周末有人一起打羽毛球吗？' },
  },
  {
    category: 'FORUM_TOPIC',
    code: '1101',
    title: '许文舟',
    content: '算我一个，我带球。',
    about: { id: '2', createAvatarKey: 'avatars/2', content: '周末有人一起打羽毛球吗？' },
  },
  {
    category: 'FORUM_TOPIC',
    code: '1105',
    title: '帖子已下架',
    content: '你的帖子因违反社区公约已下架。',
    about: { id: '3', contentResume: '转让闲置……' },
  },
  {
    category: 'FORUM_TOPIC',
    code: '1108',
    title: '评论未通过审核',
    content: '你的评论含有联系方式，未能发布。',
    about: { topicId: '2', contentResume: '周末有人一起打羽毛球吗？' },
  },
]

/** When the newest notice of each category came. */
const newest: Record<MessageCategory, number> = {
  OTHER: now,
  BULLETIN: now - DAY,
  SMARTHOME: now - 2 * DAY,
  FORUM_TOPIC: now - 3 * DAY,
}

/** The newest of each category is unread. */
const listed = (wanted: string) =>
  notices
    .filter(({ category }) => category === wanted)
    .map(
      ({ category, code, title, content, picture = '', about }, index): MessageRecord => ({
        id: `${category}-${index}`,
        title,
        content,
        isRead: index > 0,
        messageCode: code,
        payload: JSON.stringify({ msgDetail: about }),
        picture,
        createtime: newest[category] - index * (DAY / 2),
      }),
    )

/**
 * Takes the categories from the table of times, so a category added there also appears in the full
 * list and in the summaries.
 */
const categories = Object.keys(newest) as MessageCategory[]

/**
 * With 'messageCatagory=OTHER' in the address just that category is listed; without the parameter
 * all are joined, one category after another and not sorted by time. A category without notices
 * gives an empty page. The spelling of the parameter has to match the request.
 */
function messageList({ url }: { url: string }) {
  const wanted = /messageCatagory=(\w+)/.exec(url)?.[1]
  const shown = (wanted ? [wanted] : categories).flatMap(listed)
  return page(shown, shown.length)
}

/**
 * Bulletins need their own branch because their list of notices is empty, and reading content from
 * its first entry would throw. Any other category must keep at least one notice. The count of 1
 * agrees with the list, where only the first notice is unread.
 */
const summaries: UnreadSummary[] = categories.map((messageCatagory) => ({
  messageCatagory,
  newestMessage: messageCatagory === 'BULLETIN' ? bulletins[0].title : listed(messageCatagory)[0].content,
  unReadCount: 1,
  newestMessageTime: newest[messageCatagory],
}))

export const messages: CannedReply[] = [
  ['get', '/messages/unRead/info', ok({ elements: summaries })],
  ['get', '/messages', messageList],
  ['put', '/messages/isRead', ok()],
  ['get', '/push/types/{id}/usersConfig', ok({ list: [{ code: '16', isEnable: true }] })],
  ['put', '/push/types/{id}/usersConfig', ok()],
]
