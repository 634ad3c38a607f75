export interface Search {
  name: string
}

const most = 6

/** Newest first, each text once. */
export const withSearch = (history: Search[], name: string): Search[] =>
  [{ name }, ...history.filter((search) => search.name !== name)].slice(0, most)
