const withScheme = /^[a-z][a-z\d+.-]*:\/\//i

/** Base address and path with one slash between them; a whole address in place of the path stands alone. */
export const join = (base: string, path: string) =>
  withScheme.test(path) ? path : `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`

/** Whether the address lies on the server itself: "https://server.example" begins "https://server.example.org" too. */
export const liesOn = (server: string, address: string) => {
  const base = server.replace(/\/+$/, '')
  return address.startsWith(base) && /^([/?#]|$)/.test(address.slice(base.length))
}
