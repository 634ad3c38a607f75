/** What each slot of a plate is typed with. The last key of a layout deletes and stands in no row. */
const keyProvince = ['京津晋冀蒙辽吉黑沪', '苏浙皖闽赣鲁豫鄂湘', '粤桂琼渝川贵云藏', '陕甘青宁新W']
const keyEnInput = ['1234567890', 'QWERTYUOP军', 'ASDFGHJKL警', 'ZXCVBNM港澳']
const lastSerialSlot = 7
/** The last character of police cars, driving schools and the like. */
const special = '学军警港澳'

export function keyRows(slot: number) {
  if (slot === 0) return keyProvince
  if (slot !== lastSerialSlot) return keyEnInput
  return keyEnInput.map((row, index) => (index === 1 ? 'QWERTYUP学军' : row))
}

/** The keys that a slot doesn't take. */
export function lockInput(slot: number) {
  if (slot === 0) return ''
  if (slot === 1) return `1234567890${special}`
  return slot === lastSerialSlot ? 'O' : `O${special}`
}
