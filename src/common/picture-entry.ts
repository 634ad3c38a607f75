import { parseJson } from './helpers/parse-json'
import type { PickedImage, UploadedImage } from './plugins'

/** A picture as screens show it: as a data URL, by its address, or known by its storage key alone. */
export interface PictureEntry {
  data?: string | null
  url?: string | null
  key?: string | null
  /** Under which business the picture is stored. */
  code?: string
}

/** A picture that the resident has added to a form. Its `index` is its own for as long as it is held. */
export interface PickedPicture extends PictureEntry {
  data: string
  path: string
  index: number
}

const listOf = <T>(answer: unknown): T[] => {
  const list = parseJson<T[]>(answer, [])
  return Array.isArray(list) ? list.filter(Boolean) : []
}

/** What the picker's answer adds to the pictures already held; nothing when it can't be read. */
export function readPicked(answer: unknown, held: PickedPicture[]): PickedPicture[] {
  const next = Math.max(-1, ...held.map(({ index }) => index)) + 1
  return listOf<PickedImage>(answer)
    .filter(({ data }) => data)
    .map(({ data, path }, position) => ({
      key: null,
      url: null,
      index: next + position,
      data: `data:image/png;base64,${data}`,
      path,
    }))
}

/** Gives the sent pictures the keys of the upload's answer and returns those that still have none. */
export function takeKeys(answer: unknown, sent: PickedPicture[]): PickedPicture[] {
  for (const { index, key } of listOf<UploadedImage>(answer)) {
    const picture = sent.find((one) => one.index === index)
    if (picture && key) picture.key = key
  }
  return sent.filter(({ key }) => !key)
}
