/** On some phones the page stays pushed up after the keyboard has gone. */
export function settlePage() {
  window.scrollTo(0, 0)
  setTimeout(() => window.scrollTo(0, 0), 150)
}
