/*
 * Gives the address of a user's picture, or the bundled default avatar when it is missing or
 * empty.
 */
import defaultAvatar from '@/assets/default-avatar.svg'

export const $headerUrl = (url?: string | null) => url || defaultAvatar
