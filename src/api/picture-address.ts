import common from './model/common-api'
import type { PictureEntry } from '@/common/picture-entry'

const asked = new WeakSet<PictureEntry>()

/** Gives a picture that is known by its storage key alone its address. Each entry is looked up once. */
export async function findAddress(picture: PictureEntry) {
  const { data, url, key, code = '' } = picture
  if (data || url || !key || asked.has(picture)) return
  asked.add(picture)
  try {
    picture.url = (await common.getMinIOUrl({ code, key })).result.url
  } catch {
    // The request layer has told why; the picture's place stays empty.
  }
}
