/*
 * Serves the neighbourhood forum: topic groups, topics, themes and the vote attached to a topic.
 * Topics are layered by spreading, from a plain one to a signed one to one with a picture and a
 * vote, and each list entry overrides what it needs. Most replies are fixed when the module loads,
 * random numbers included; the convention link, a published topic and a cast vote are worked out
 * per request. Nothing posted is stored, so the topic list stays the same after a post or a
 * delete.
 */
import type { ForumGroup, Theme, Topic } from '@/api/model/neighborhood-api'
import type { Vote } from '@/api/model/vote-api'
import { defaultAppInfo } from '../../app-info'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { badge } from '../pictures'
import { digits, whole, wholeText } from '../random'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'
import { community } from './places'

const groups = [
  ['闲置转让', '闲', '#5ccedd'],
  ['邻里互助', '助', '#f5a65b'],
  ['宠物之家', '宠', '#8f7fd1'],
  ['运动约伴', '动', '#6bb36b'],
  ['亲子时光', '亲', '#e57f9a'],
].map(([name, sign, colour], index) => ({ id: String(index + 1), name, icon: badge(sign, colour) }))

/**
 * Shares pair with the four vote options by position and add up to 1. They are fixed and not
 * derived from the random counts, so a new option needs a share of its own here.
 */
const votes = [0.53, 0.22, 0.2, 0.05]

/**
 * Draws new random numbers on every call, so two calls give different ids and counts. Option ids
 * repeat the position three times: '000', '111', '222', '333'.
 */
const voteView = (): Vote => ({
  id: wholeText(0, 10000),
  content: '周末一起做什么？',
  voteSelectType: 'MULTI',
  voteSelectMaxCount: 2,
  beginTime: 1706397214000,
  endTime: 1707002014000,
  totalCount: whole(1000, 10000),
  optionList: ['羽毛球', '爬山', '看电影', '在家休息'].map((content, seq) => ({
    id: String(seq).repeat(3),
    seq,
    content,
    count: whole(100, 10000),
    isVoting: false,
    votePercentage: votes[seq],
  })),
})

/** The vote as it stands once the resident's picks are counted. */
const counted: ReplyBuilder = (request) => {
  // A body without picks falls back to an empty list, which keeps the includes call below from
  // failing and leaves every option unpicked.
  const picks = sent<{ voteOptionIds: string[] }>(request).voteOptionIds ?? []
  const vote = voteView()
  // The id comes from the path, so 'votes/42:voting' yields '42', and the random one stays only if
  // the pattern does not match. The picks affect nothing but isVoting, by comparing option ids
  // such as '000'.
  return ok({
    ...vote,
    id: /votes\/(\w+):/.exec(request.url)?.[1] ?? vote.id,
    endTime: now + 7 * DAY,
    optionList: vote.optionList.map((option) => ({ ...option, isVoting: picks.includes(option.id) })),
  })
}

const theme = (themeId: string, themeTitle: string) => ({ themeId, themeTitle })

const themesInText = [theme('1', '周末约球'), theme('2', '邻里互助')]

/**
 * Base of all topics here, so a change reaches the list, the detail and the reply to a post. The
 * nickname is a 20-character phrase repeated three times, exactly 60 characters, and slice keeps
 * it at 60 at most if the phrase grows. The author id is that of the default account, or '' when
 * there is none.
 */
const plainTopic: Topic = {
  id: '1',
  code: '0001',
  commentCount: 6,
  ...community,
  content: '#周末约球 有人一起打羽毛球吗？\n会所二楼，新手也欢迎。 #邻里互助 ',
  contentResume: '有人一起打羽毛球吗？',
  createName: '林小满',
  createUserId: defaultAppInfo().account?.id ?? '',
  createUserNickName: '住在三栋喜欢早起跑步也喜欢在阳台种番茄的'.repeat(3).slice(0, 60),
  createUserType: 0,
  createdTime: 1698376396665,
  isLike: false,
  isTop: false,
  likeCount: 0,
  status: 2,
  reviewStatus: 'APPROVED',
  publishStatus: 'PUT_ON',
  topicTypeId: groups[0].id,
  topicTypeName: groups[0].name,
  typeIcon: groups[0].icon,
  themeDataList: themesInText,
}

const pictures = (count: number) => Array.from({ length: count }, (_, index) => `forum/${index + 1}`)

/** A topic or a comment: both come back as they were written. */
const published: ReplyBuilder = (request) => {
  // The default applies only when content is absent; an empty string is returned as sent. Id '5'
  // follows the four listed topics, and the time is read per request so that the new topic is
  // dated at the moment of posting.
  const { content = plainTopic.content } = sent<Topic>(request)
  return ok({ ...plainTopic, id: '5', pictureKeyList: pictures(4), createdTime: Date.now(), content })
}

/**
 * Adds the avatar key that the reply to a post lacks, since that one is built from the plain
 * topic.
 */
const signedTopic = { ...plainTopic, createAvatarKey: 'avatars/1' }

/**
 * The vote is drawn once here, so the detail route and the first list entry show the same numbers
 * until the module is loaded again.
 */
const topic: Topic = { ...signedTopic, pictureKeyList: pictures(1), voteView: voteView() }

/**
 * The entries cover different shapes: with a vote and three themes, without pictures or comments,
 * with a theme that has no themeId, and with a null theme list beside a long text.
 */
const topics: Topic[] = [
  {
    ...topic,
    isTop: true,
    status: 1,
    reviewStatus: 'WAIT_INTELLIGENCE_REVIEW',
    themeDataList: [...themesInText, theme('3', '新手友好')],
  },
  { ...signedTopic, id: '2', isTop: true, commentCount: 0 },
  {
    ...signedTopic,
    id: '3',
    pictureKeyList: pictures(2),
    themeDataList: [theme('1', '周末约球'), { themeTitle: '邻里互助' }],
  },
  {
    ...signedTopic,
    id: '4',
    pictureKeyList: pictures(4),
    content: '搬家整理出一批书和绿植，想送给需要的邻居。书以散文和童书为主，绿植有龟背竹和绿萝，花盆一起送。'.repeat(7),
    themeDataList: null,
  },
]

/** Tag and heat by title. */
const themes: [title: string, hot: number | string, tag?: string][] = [
  ['周末约球', 2, '热'],
  ['邻里互助', '2', '新'],
  ['新手友好', 35, '精选'],
  ['阳台种菜', 480],
  ['宠物寻主', 5200, '1'],
  ['旧书漂流', 9999],
  ['亲子手工', 10000, '22'],
  ['拼车上班', 123456, '热'],
  ['停车经验', 7654321],
  ['装修避坑', 100000000, '3'],
  ['社区摄影', 98765432101, '荐'],
  ['一起跑步', 234567890123456789],
]

/** Beside the system itself; tests ask from outside of any page. */
const conventionPage = () =>
  new URL('static/html/convention.html', globalThis.document?.baseURI ?? 'https://community.example.com').href

/**
 * The convention entry is a function, so the page address is resolved when asked for and not at
 * load. In the theme list the third entry gets a 32-character id, 'c0ffee00' four times, while the
 * others use their position, and themes without a tag carry undefined.
 */
export const forum: CannedReply[] = [
  ['get', '/users/forums/topics/convention', () => ok({ linkUrl: conventionPage() })],
  [
    'put',
    '/users/forums/topics/types/{id}',
    ok<Omit<ForumGroup, 'id'>>({
      name: groups[0].name,
      icon: groups[0].icon,
      introduction: '把用不上的好东西，交给需要它的邻居。',
      convention: '如实描述物品状况；当面交接；不发商业广告。',
    }),
  ],
  ['get', '/users/forums/topics/types', page<ForumGroup>(groups, 6)],
  ['get', '/users/forums/topics/{id}/comments', page([], 6)],
  ['get', '/users/forums/topics/{id}', ok(topic)],
  ['get', '/users/forums/topics', ok({ elements: topics, totalPages: 1 })],
  ['post', '/users/forums/topics/{id}/likes', ok()],
  ['post', '/users/forums/topics', published],
  ['delete', '/users/forums/topics/{id}', ok()],
  [
    'get',
    '/users/forums/themes/{id}',
    ok<Theme>({
      id: '123456',
      title: digits(11),
      content: 'a1b2c3'.repeat(19),
      hot: whole(0, 100000000),
      tag: '热',
      publishStatus: 'PUT_ON',
      reviewStatus: 'WAIT_INTELLIGENCE_REVIEW',
    }),
  ],
  [
    'get',
    '/users/forums/themes',
    ok({
      elements: themes.map(([title, hot, tag], index) => ({
        id: index === 2 ? 'c0ffee00'.repeat(4) : String(index),
        title,
        hot,
        tag,
      })),
    }),
  ],
  ['post', '/users/votes/{id}:voting', counted],
  ['post', '/users/votes', ok({ id: '123132' })],
]
