import { readSession, writeSession } from '@/common/session'
import { legibleTranslation as translation } from '@/common/translation'

/** Where searches look. Without a code it stands for all libraries. */
export interface LibraryChoice {
  code: string | null
  name: string
}

const storageKey = 'libraryInfo'

export const allLibraries = (): LibraryChoice => ({ code: null, name: translation.library_all })

export const keepLibrary = (choice: LibraryChoice) => writeSession(storageKey, choice)

/** What the resident chose earlier in this web view. */
export function keptLibrary() {
  const kept = readSession<LibraryChoice>(storageKey)
  return kept?.name ? kept : undefined
}

export const libraryQuery = ({ code, name }: LibraryChoice) => ({ currentLibraryCode: code, currentLibraryName: name })
