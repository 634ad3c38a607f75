/** The boxes of a plate: the province, the city letter, a dot, five characters, and a sixth on new-energy plates. */
export const dot = 2
export const lastBox = 8

/** One more than the last box after the last one. */
export const boxAfter = (box: number) => (box + 1 === dot ? dot + 1 : box + 1)

/** -1 before the first box. */
export const boxBefore = (box: number) => (box - 1 === dot ? dot - 1 : box - 1)

/** A plate's characters in their boxes, whether or not it comes with something in the place of the dot. */
export function toBoxes<Empty>(plate: string, inDotsPlace: string, empty: Empty) {
  const characters = [...plate]
  const serial = characters.slice(characters[dot] === inDotsPlace ? dot + 1 : dot)
  const written = [characters[0], characters[1], inDotsPlace, ...serial]
  return Array.from({ length: lastBox + 1 }, (_, box) => written[box] ?? empty)
}

/** Eight characters, a blank for each empty box. */
export const plateText = (boxes: (string | null)[]) =>
  boxes
    .filter((_, box) => box !== dot)
    .map((text) => text || ' ')
    .join('')

/** Nothing was typed, or it was deleted again but for the province, whose keyboard has no delete key. */
export const isNoPlate = (plate?: string | null) => /^.?\s*$/.test(plate ?? '')

/** No gate knows a plate that lacks one of its first seven characters. */
export const isWholePlate = (plate?: string | null) => /^\S{7,8}\s*$/.test(plate ?? '')
