const unsafe = /[/?#%\\\s\u0000-\u001f\u007f]/g

/** One id as it may stand in a path, or nothing when it can't: ordinary ids stay as they are. */
export function pathSegment(id: unknown): string {
  const text = id === undefined || id === null ? '' : String(id)
  return text === '.' || text === '..' ? '' : text.replace(unsafe, encodeURIComponent)
}

/**
 * Writes ids into a path: apiPath`/users/workorders/${id}:urge`.
 * Without a usable id the path is empty, and the request fails before it leaves: it would reach another resource.
 */
export function apiPath(texts: TemplateStringsArray, ...ids: unknown[]): string {
  const segments = ids.map(pathSegment)
  if (segments.includes('')) return ''
  return texts.reduce((path, text, index) => path + segments[index - 1] + text)
}
