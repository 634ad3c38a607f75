/** The first Chinese character of each letter, in the order of their sounds. No sound begins with I, U or V. */
const letters = 'ABCDEFGHJKLMNOPQRSTWXYZ'
const firstOfLetter = [...'阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七呥仨它穵夕丫帀']

/** Characters with several sounds, by the one they have at the start of a city's name. */
const inCityNames: Record<string, string> = { 重: 'C', 长: 'C', 厦: 'X' }

const others = '#'
const { compare } = new Intl.Collator('zh-u-co-pinyin')

/** The letter under which residents look for a name. */
export function indexLetter(name: string) {
  const first = name.charAt(0)
  if (/[a-z]/i.test(first)) return first.toUpperCase()
  if (!/[\u3400-\u9fff]/.test(first)) return others
  if (inCityNames[first]) return inCityNames[first]
  const next = firstOfLetter.findIndex((character) => compare(character, first) > 0)
  return letters[(next < 0 ? letters.length : next) - 1] ?? others
}

export interface LetterGroup<City> {
  letter: string
  cities: City[]
}

/** Cities by letter, in the order given; what has no letter comes first. Nobody can choose one without a name. */
export function cityIndex<City extends { name?: string | null }>(cities: readonly City[]): LetterGroup<City>[] {
  const groups = new Map<string, City[]>([...others, ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'].map((letter) => [letter, []]))
  for (const city of cities) if (city.name != null) groups.get(indexLetter(city.name))!.push(city)
  return [...groups].flatMap(([letter, filed]) => (filed.length ? [{ letter, cities: filed }] : []))
}
