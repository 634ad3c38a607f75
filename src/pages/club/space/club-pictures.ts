import type { ClubImage } from '@/api/model/smart-club-api'
import type { PictureEntry } from '@/common/picture-entry'

type ImageCode = 'COVER_THUMBNAIL' | 'MAIN_IMAGE' | 'SEED_IMAGE' | 'INTRODUCE_IMAGE'

/** Those of a space's or package's pictures that play one part. */
export const picturesOf = (images: ClubImage[] | undefined, code: ImageCode): PictureEntry[] =>
  (images ?? [])
    .filter((image) => image?.imageResourceCode === code)
    .map(({ imageKey: key }) => ({ key, code }))

/** The main picture, then all further ones; without a main picture there are none. */
export function bannerPictures(images?: ClubImage[]) {
  const [main] = picturesOf(images, 'MAIN_IMAGE')
  return main ? [main, ...picturesOf(images, 'SEED_IMAGE')] : []
}
