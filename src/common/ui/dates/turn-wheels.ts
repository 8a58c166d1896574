/** The least and the most that a wheel can show, by what is chosen on the wheels that count more. */
export type Span = (chosen: readonly number[]) => readonly [least: number, most: number]

interface Turned {
  value: number
  /** All that stand on the wheel. */
  values: readonly number[]
}

/**
 * What wheels hold between the first and the last that can be chosen; where they lack a wanted value, they go to the
 * nearest. The wheel that counts most comes first: the year, then the month, then the day.
 */
export function turnWheels<S extends readonly Span[]>(
  spans: S,
  [wanted, first, last]: readonly [readonly number[], readonly number[], readonly number[]],
): { [K in keyof S]: Turned } {
  const chosen: number[] = []
  const isAt = (edge: readonly number[]) => chosen.every((value, place) => value === edge[place])
  const turned = spans.map((span, place): Turned => {
    const [least, most] = span(chosen)
    const from = (isAt(first) ? first[place] : undefined) ?? least
    const to = (isAt(last) ? last[place] : undefined) ?? most
    const value = Math.min(Math.max(wanted[place] ?? from, from), to)
    chosen.push(value)
    return { value, values: Array.from({ length: to - from + 1 }, (_, index) => from + index) }
  })
  return turned as { [K in keyof S]: Turned }
}
