import { chosenPlace, type Level, placesAbove } from './selection-chain'
import type { Place } from '@/api/model/apartment-api'
import type { ApiResponse } from '@/api/types'

/** What a step of the way to an apartment offers: the places within the one that was chosen before. */
export function placesWithin(level: Level, fetchWithin: (id: string) => Promise<ApiResponse<Place[]>>) {
  const above = placesAbove(level)
  const within = above[above.length - 1]
  return {
    way: above.map((place) => place?.name ?? '').join(' / '),
    chosen: chosenPlace(level),
    load: async () => (within ? ((await fetchWithin(within.id)).result ?? []) : []),
  }
}
