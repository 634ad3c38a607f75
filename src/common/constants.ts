import { settings } from '@/settings'

/** Reply code of a resident whom the operator barred from the forum. */
export const responseCodeOfBLACKLIST = 'FORUM_ACCOUNT_IN_BLACKLIST'

export const $Constants = {
  consultURl: settings.consultUrl,
  responseCodeOfBLACKLIST,
  /** Shared, and it remembers where it searched last: set `lastIndex` to 0 before stepping through matches. */
  topicMatchingRegularExpression: /#([^#\s]+)(\s|$)/g,
  isSupportUpgradePavo: true,
  COVER_THUMBNAIL: 'COVER_THUMBNAIL',
  MAIN_IMAGE: 'MAIN_IMAGE',
  SEED_IMAGE: 'SEED_IMAGE',
  INTRODUCE_IMAGE: 'INTRODUCE_IMAGE',
  COMMENT: 'COMMENT',
}
