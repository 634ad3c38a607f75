import type { PictureEntry } from '@/common/picture-entry'

/** A picture or a face of the forum by its storage key. */
export const storedPicture = (key?: string | null): PictureEntry => ({ key, code: 'FOURM' })
