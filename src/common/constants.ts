import { settings } from '@/settings'

/** Reply code of a resident whom the operator barred from the forum. */
export const responseCodeOfBLACKLIST = 'FORUM_ACCOUNT_IN_BLACKLIST'

export const $Constants = {
  consultURl: settings.consultUrl,
  responseCodeOfBLACKLIST,
  /** A theme in a topic's text. `splitByThemes` of the forum finds them all. */
  topicMatchingRegularExpression: /(#[^#\s]+(?:\s|$))/,
  isSupportUpgradePavo: true,
  COVER_THUMBNAIL: 'COVER_THUMBNAIL',
  MAIN_IMAGE: 'MAIN_IMAGE',
  SEED_IMAGE: 'SEED_IMAGE',
  INTRODUCE_IMAGE: 'INTRODUCE_IMAGE',
  COMMENT: 'COMMENT',
}
