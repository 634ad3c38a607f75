/*
 * Builds the tracking records of the forum for a tapped topic, a like, a comment and a published
 * topic. The tap goes through trackEvent; the other three spread the common beginning, the
 * resident and their own fields into one object and pass it to track as JSON text. The order of
 * the spreads is therefore the order of the fields in the text.
 */
import type { Topic } from '@/api/model/neighborhood-api'
import { knownAddress } from '@/api/picture-address'
import { currentProject, trackEvent } from '@/common/cdp/event'
import { track } from '@/common/cdp/sendData'
import { getTypeText } from '@/common/resident-role'
import zh, { type TextKey } from '@/common/translation-zh'
import { store } from '@/core/store'
import { settings } from '@/settings'
import { communityName } from './community-name'
import { storedPicture } from './stored-picture'

/** How every record of something done in the forum begins; its readers know the fields by their order. */
export const forumEvent = (name: Extract<TextKey, `cdp_event_name_neighborhood_${string}`>) => ({
  role: getTypeText(store.appInfo.asset?.type),
  moduleId: zh.neighBorhood_moduleId,
  moduleName: zh.message_type_neighborhood,
  appId: settings.appId,
  event_name: zh[name],
})

/** The resident who did it. */
export function publisher() {
  // Without an account these three are undefined, and JSON.stringify leaves such fields out.
  const { nickName, avatarKey, id } = store.appInfo.account ?? {}
  return {
    publisherNickname: nickName,
    publisherAvatar: avatarKey,
    publisherTime: Date.now(),
    publisherId: id,
    publisherAdress: communityName(),
  }
}

/**
 * The publisher is the topic's author here, not the resident who taps. Empty values, a time of 0
 * among them, become null.
 */
export function trackTopicTap(topic: Topic, visitEntrance: string) {
  trackEvent('cdp_event_name_neighborhood_click_topic_detail', {
    publisherNickname: topic.createUserNickName || null,
    publisherAvatar: knownAddress(storedPicture(topic.createAvatarKey)) || null,
    publisherTime: topic.createdTime || null,
    publisherId: topic.createUserId || null,
    publisherAdress: communityName(),
    visitEntrance,
    circleType: topic.topicTypeName || null,
  })
}

export function trackLike(topic: Topic, visitEntrance: string) {
  const event = forumEvent('cdp_event_name_neighborhood_topic_like_action')
  // The null keeps circleType in the text when the topic has no type name.
  track(JSON.stringify({ ...event, ...publisher(), visitEntrance, circleType: topic.topicTypeName || null }))
}

export function trackComment(reviewContent: string, circleType?: string) {
  const event = forumEvent('cdp_event_name_neighborhood_review_topic_action')
  track(JSON.stringify({ ...event, reviewContent, ...publisher(), circleType, ...currentProject() }))
}

export function trackPublishing(publisherContent: string, pictureKeys: string[], circleType?: string) {
  const event = forumEvent('cdp_event_name_neighborhood_create_topic_public_topic_action')
  // The nickname is taken out so that it follows the content and precedes the pictures; the other
  // publisher fields come after them. Keys a and b are joined as "a|b".
  const { publisherNickname, ...others } = publisher()
  const topic = { publisherContent, publisherNickname, publisherPhoto: pictureKeys.join('|') }
  track(JSON.stringify({ ...event, ...topic, ...others, circleType, ...currentProject() }))
}
