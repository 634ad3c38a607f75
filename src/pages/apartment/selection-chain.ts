import type { Place } from '@/api/model/apartment-api'
import { readSession, writeSession } from '@/common/session'

/** The way to an apartment, from the widest place to the narrowest, as it is kept while the screens change. */
const levels = ['communityInfo', 'groupInfo', 'buildInfo', 'apartmentInfo'] as const
export type Level = (typeof levels)[number]

export const chosenPlace = (level: Level) => readSession<Place>(level)

/** The chosen places that lead to a level; one that hasn't been chosen leaves a gap. */
export const placesAbove = (level: Level) => levels.slice(0, levels.indexOf(level)).map(chosenPlace)

/** Many a community has a first group and a building 1, and two communities may share a name. */
export const isSamePlace = (one?: Place, other?: Place) =>
  Boolean(one && other) && one!.id === other!.id && one!.name === other!.name

export function forgetBelow(level: Level) {
  for (const lower of levels.slice(levels.indexOf(level) + 1)) sessionStorage.removeItem(lower)
}

/** Another place than before leaves nothing chosen in it. */
export function choosePlace(level: Level, place: Place) {
  if (isSamePlace(chosenPlace(level), place)) return
  writeSession(level, place)
  forgetBelow(level)
}

export const forgetPlaces = () => levels.forEach((level) => sessionStorage.removeItem(level))

/** What the certification form shows and sends for the chosen apartment. */
export function chosenApartment() {
  const places = levels.map(chosenPlace)
  const apartment = places[levels.length - 1]
  return apartment && { id: apartment.id, name: places.map((place) => place?.name ?? '').join('') }
}

/** The chosen city serves the next visit of the communities alone. */
export const cityKey = 'cityInfo'
