/** Scrolls a row sideways until one of its items is in the middle; the screen around it, which may slide, stays put. */
export function showInRow(item: HTMLElement) {
  const row = item.parentElement!
  row.scrollLeft = item.offsetLeft - row.offsetLeft - (row.clientWidth - item.offsetWidth) / 2
}
