/*
 * Serves the neighbourhood forum: groups, topics, comments, likes, complaints and themes. Lists
 * come back as `PagedResult`, and a topic's `id` leads to its detail, likes, comments and
 * complaints. Writes that concern a topic take the id inside `params`, where it fills the path and
 * is also sent in the body. Functions that take a bare `id` put it in the path alone.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'
import type { Vote } from './vote-api'

export type PublishStatus = 'PUT_ON' | 'PUT_OFF'

export interface Topic {
  id: string
  code?: string
  /** As written, with #themes. */
  content: string | null
  contentResume?: string
  communityId?: string
  communityName?: string
  createUserId: string
  createName?: string
  createUserNickName: string
  createUserType?: number
  createAvatarKey?: string
  createdTime: number
  isTop?: boolean
  isLike?: boolean
  likeCount?: number
  commentCount?: number
  /**
   * May be absent or null, so fall back to an empty list before looping.
   */
  pictureKeyList?: string[] | null
  topicTypeId?: string
  topicTypeName?: string
  typeIcon?: string
  /**
   * `themeId` can be missing, so a theme shown with a topic cannot always be opened by id.
   */
  themeDataList?: { themeId?: string; themeTitle: string }[] | null
  /**
   * Holds the whole vote when read, whereas `TopicRequest` refers to one by `voteId`.
   */
  voteView?: Vote | null
  /** 1 awaits review, 2 approved, 3 refused, 4 taken down. */
  status?: number
  reviewStatus?: string
  publishStatus?: PublishStatus
}

/** What has become of a topic; fields that it lacks are as they were. */
export type TopicChange = Pick<Topic, 'id'> & Partial<Topic>

export interface TopicComment {
  id: string
  content: string
  createUserId: string
  createUserNickName: string
  createAvatarKey?: string
  createdTime: number
  /** Whom the comment answers. */
  replyUserNickName?: string
}

export interface ForumGroup {
  id: string
  name: string
  icon?: string
  introduction?: string
  convention?: string
}

export interface Theme {
  id: string
  title: string
  /**
   * Can be a number or text; convert it before sorting, as '9' sorts after '10' when both are
   * text.
   */
  hot?: number | string
  tag?: string
  content?: string
  publishStatus?: PublishStatus
  reviewStatus?: string
}

/**
 * Themes are given by title here, not by id.
 */
export interface TopicRequest {
  topicTypeId: string
  pictureKeyList: string[]
  communityId?: string
  content: string
  themeTitleList: string[]
  voteId?: string
}

export interface CommentRequest {
  /** Of the topic. */
  id: string
  createAvatarKey?: string
  createUserNickName?: string
  content: string
  /**
   * Optional, unlike the topic's `id`, which is needed even when a reply is meant.
   */
  replyId?: string
}

/**
 * The filters are all optional and can be combined; only the paging fields come from `Paging`.
 */
export type TopicQuery = Paging & {
  isOwner?: boolean
  status?: number
  topicTypeId?: string
  themeId?: string
}

export default {
  getNHTypeList: () => http.get<PagedResult<ForumGroup>>('/users/forums/topics/types'),
  getNHTopicList: (params: TopicQuery) => http.get<PagedResult<Topic>>('/users/forums/topics', { params }),
  getNHTopicInfo: (id: string) => http.get<Topic>(apiPath`/users/forums/topics/${id}`),
  getNHConvention: () => http.get<{ linkUrl: string }>('/users/forums/topics/convention'),
  createNHTopic: (params: TopicRequest) => http.post<Topic>('/users/forums/topics', params),
  // Serves both directions: `isLike` carries the wanted state, so withdrawing a like is the same
  // call with false.
  setNHTopicLike: (params: { id: string; isLike: boolean; userNickName?: string }) =>
    http.post(apiPath`/users/forums/topics/${params.id}/likes`, params),
  getTopicCommentList: (params: Paging & { id: string }) =>
    http.get<PagedResult<TopicComment>>(apiPath`/users/forums/topics/${params.id}/comments`, { params }),
  addNHTopicComment: (params: CommentRequest) =>
    http.post<TopicComment>(apiPath`/users/forums/topics/${params.id}/comments`, params),
  // Takes the id of the comment, not of the topic. The answer is a list of ids, so remove all of
  // them from the view and from any count, not just the one passed in.
  delNHTopicComment: (id: string) =>
    http.delete<{ commentIds: string[] }>(apiPath`/users/forums/topics/comments/${id}`),
  createNHTopicComplain: (params: { id: string }) =>
    http.post(apiPath`/users/forums/topics/${params.id}/complain`, params),
  delNHTopic: (id: string) => http.delete(apiPath`/users/forums/topics/${id}`),
  /** Reads the group, whatever the verb says. */
  putTopicsTypesDetail: (id: string) => http.put<ForumGroup>(apiPath`/users/forums/topics/types/${id}`),
  getThemeList: (params: Paging & { title: string }) =>
    http.get<PagedResult<Theme>>('/users/forums/themes', { params }),
  getThemeDetail: (id: string) => http.get<Theme>(apiPath`/users/forums/themes/${id}`),
}
