import type { VoteOption } from '@/api/model/vote-api'

/** An option and its place, by which options are told apart. */
export type PlacedOption = VoteOption & { index: number }

export const isPicked = (picks: PlacedOption[], { index }: PlacedOption) => picks.some((pick) => pick.index === index)

/** The picks after a tap on an option, in the options' order. A full list takes no more. */
export function togglePick(picks: PlacedOption[], option: PlacedOption, max: number) {
  if (isPicked(picks, option)) return picks.filter(({ index }) => index !== option.index)
  return picks.length < max ? [...picks, option].sort((a, b) => a.index - b.index) : picks
}
