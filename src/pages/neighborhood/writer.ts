import { store } from '@/core/store'

/** Who writes what is being sent, and when, in the fields of topics and comments. */
export function writer() {
  const { id = '', nickName = '', avatarKey } = store.appInfo.account ?? {}
  return { createUserId: id, createUserNickName: nickName, createAvatarKey: avatarKey, createdTime: Date.now() }
}
