const host = document.querySelector<HTMLElement>('#web-views')!

const webViews = () => [...host.querySelectorAll('iframe')]

/** The stand-ins of all open web views, the one on top last. */
export const shells = () => webViews().flatMap(({ contentWindow }) => contentWindow?.nativeShell ?? [])

/** The address under which the frame shows all shared controls. */
export const galleryAddress = 'controls'

/** Opens a further web view on top, with a history of its own. */
export function openWebView(address: string) {
  const frame = document.createElement('iframe')
  frame.src = address === galleryAddress ? '/preview/gallery.html' : `/preview/phone.html#${address}`
  frame.title = 'Web view'
  host.append(frame)
}

export const closeWebView = () => webViews().pop()?.remove()
export const closeAllWebViews = () => host.replaceChildren()
export const reloadWebViews = () => webViews().forEach(({ contentWindow }) => contentWindow?.location.reload())
