/*
 * Checks the wagon maps against the plans they are read from. Two layouts are compared number by
 * number, then every plan is held to the rules that the drawing relies on.
 */
import { expect, test } from 'vitest'
import { type Cell, wagonMap } from './wagon-map'
import { wagonPlans } from './wagon-plans'

/**
 * Tables, walls and spaces become undefined, so an aisle keeps its place in the expected lines.
 */
const numbersIn = (cells: readonly Cell[]) =>
  cells.map((cell) => ('number' in cell ? cell.number : undefined))

test.each([
  [6, 0, [4, 3, undefined, 2, 1]],
  [6, 1, [5, 6, undefined, 7, 8]],
  [7, 0, [1, 3, 5]],
  [7, 1, [2, 4, 6]],
])('a wagon of layout %i from above, line %i', (layout, line, numbers) => {
  expect(numbersIn(wagonMap(layout)?.decks[0]?.[line] ?? [])).toEqual(numbers)
})

test('no wagon has a place twice, on any of its decks, nor a line that is longer than the others', () => {
  const layouts = Object.keys(wagonPlans).map(Number)
  // Keeps the loop below from passing on an empty list.
  expect(layouts).toHaveLength(26)
  for (const layout of layouts) {
    const { decks = [] } = wagonMap(layout) ?? {}
    const places = decks.flat(2).filter((cell) => 'number' in cell)
    expect(new Set(numbersIn(places)).size, `layout ${layout}`).toBe(places.length)
    for (const deck of decks) expect(new Set(deck.map(({ length }) => length)).size).toBe(1)
  }
  // A layout without a plan gives no map instead of an error.
  expect(wagonMap(8)).toBeUndefined()
})
