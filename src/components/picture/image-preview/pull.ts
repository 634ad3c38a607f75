/** How far a drag takes the content beyond its top (positive) or its end at `range` (negative). */
export function beyondEnds(scrollTop: number, dragged: number, range: number): number {
  const wanted = scrollTop - dragged
  return wanted < 0 ? -wanted : Math.min(range - wanted, 0)
}

export const isPulledShut = (beyond: number) => beyond > 45 || beyond < -40
