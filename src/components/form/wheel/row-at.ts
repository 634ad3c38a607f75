/** The row nearest to the chosen line; exactly half-way between two rows the upper one counts. */
export function rowAt(offset: number, rowHeight: number, count: number): number {
  const nearest = Math.ceil(offset / rowHeight - 0.5)
  return Math.max(Math.min(nearest, count - 1), 0)
}
