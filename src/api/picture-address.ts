import common from './model/common-api'
import type { PictureEntry } from '@/common/picture-entry'

/** Addresses found so far: the same faces and pictures come again on the next screen, and should be there at once. */
const found = new Map<string, string>()
const nameOf = ({ code, key }: PictureEntry) => `${code} ${key}`

/** Where a stored picture lies, as far as that is known. */
export const knownAddress = (picture: PictureEntry) => found.get(nameOf(picture)) || picture.url || ''

/** Asks where a picture lies that has a storage key; empty when that can't be had. */
export async function findAddress(picture: PictureEntry): Promise<string> {
  const { code = '', key } = picture
  if (!key) return ''
  try {
    const { url } = (await common.getMinIOUrl({ code, key })).result
    found.set(nameOf(picture), url)
    return url
  } catch {
    // The request layer has told why; the picture's place stays empty.
    return ''
  }
}
