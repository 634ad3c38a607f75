import { legibleTranslation } from '@/common/translation'
import { store } from '@/core/store'

/** What the forum calls itself: after the resident's community, also when that has an empty name. */
export function communityName() {
  const { communityName = legibleTranslation.neighBorhood_default_community_name } = store.appInfo.asset ?? {}
  return communityName ?? ''
}
