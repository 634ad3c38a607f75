type Section = () => Readonly<Record<string, string>>
type SectionsOf<Sections extends readonly Section[]> = ReturnType<Sections[number]>
type KeysOf<Table> = Table extends unknown ? keyof Table : never

/** Texts by key, each with its literal type. */
export type Texts<Sections extends readonly Section[]> = {
  readonly [Key in KeysOf<SectionsOf<Sections>> & string]: Extract<SectionsOf<Sections>, Record<Key, string>>[Key]
}

/**
 * Only texts with placeholders keep their literal type, which `format` needs; with the others it would make
 * `ref(translation.loading)` refuse every other text.
 */
export type InAnyLanguage<Table> = {
  readonly [Key in keyof Table]: Table[Key] extends `${string}{${string}}${string}` ? Table[Key] : string
}

/** Vue asks what it shows whether it is one of its own. */
const isNoKey = (key: string | symbol): key is symbol => typeof key === 'symbol' || key.startsWith('__v_')

/**
 * A table of Simplified Chinese texts. A screen needs few of them, and making them all would hold up its first showing:
 * each section is made when a key is first looked for there.
 */
export function chineseTexts<const Sections extends readonly Section[]>(sections: Sections) {
  const read: Record<string, string> = Object.create(null)
  let next = 0
  const readOn = () => next < sections.length && Object.assign(read, sections[next++]())
  const all = () => {
    while (readOn());
    return read
  }
  return new Proxy(read, {
    get(_, key) {
      if (isNoKey(key)) return undefined
      while (!(key in read) && readOn());
      return read[key]
    },
    has: (_, key) => key in all(),
    ownKeys: () => Reflect.ownKeys(all()),
  }) as Texts<Sections>
}

/** All texts of the chosen language, when it is not Simplified Chinese. */
let foreign: Readonly<Record<string, string>> | undefined

export const speak = (texts: typeof foreign) => {
  foreign = texts
}

/**
 * The same texts in the chosen language. One that it lacks is empty, so that it adds nothing where it is joined to a
 * value; a legible table has the Chinese one in its place.
 */
export const inChosenLanguage = <Table extends object>(chinese: Table, isLegible = false) =>
  new Proxy(chinese, {
    get(table, key) {
      if (isNoKey(key)) return undefined
      const text = table[key as keyof Table]
      return foreign ? foreign[key] || (isLegible ? text : '') : text
    },
  }) as InAnyLanguage<Table>
