/*
 * Gives the forum some life: topics by neighbours, votes still open and one fixed conversation for
 * whichever topic is opened. List and detail both go through topics, so a topic reads the same in
 * either place.
 */
import type { Topic, TopicComment } from '@/api/model/neighborhood-api'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import type { CannedReply } from '../registry'
import { usual } from './usual'

const neighbours = ['顾一诺', '许文舟', '叶知远', '苏予安']

/** Every other topic is a neighbour's, and votes still run. */
const topics = () =>
  usual<{ elements: Topic[] }>('/users/forums/topics').elements.map((topic, index): Topic => ({
    ...topic,
    createdTime: now - index * (DAY / 3),
    ...(index % 2 === 0 && { createUserId: `neighbour-${index}`, createUserNickName: neighbours[index] }),
    ...(topic.voteView && { voteView: { ...topic.voteView, endTime: now + 3 * DAY } }),
  }))

function topic({ url }: { url: string }) {
  const shown = topics()
  // A topic that is not in the list opens as the first one.
  return ok(shown.find(({ id }) => url.includes(`/topics/${id}`)) ?? shown[0])
}

const said = ['算我一个，我带球。', '几点开始？', '周六下午三点，会所二楼见。', '新手可以来吗？', '当然欢迎！\n球拍我多带一支。']

/**
 * Oldest first and ten minutes apart: the five run from 50 to 10 minutes before now. The second is
 * the resident's own, and the third is marked as a reply to that name.
 */
const comments = said.map((content, index): TopicComment => ({
  id: String(index + 1),
  content,
  createUserId: index === 1 ? 'resident' : `neighbour-${index}`,
  createUserNickName: index === 1 ? '小满' : neighbours[index % neighbours.length],
  createdTime: now - (said.length - index) * 600_000,
  ...(index === 2 && { replyUserNickName: '小满' }),
}))

const lively: CannedReply[] = [
  ['get', '/users/forums/topics/{digits}/comments', page(comments, comments.length)],
  ['get', '/users/forums/topics/{digits}', topic],
  ['get', '/users/forums/topics?', () => page(topics(), 4)],
  ['delete', '/users/forums/topics/comments/{id}', ({ url }) => ok({ commentIds: [url.split('/').pop()] })],
]

export const forum = { 'Neighbours answer and vote': lively }
