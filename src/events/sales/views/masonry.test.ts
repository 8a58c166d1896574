/*
 * Checks the placing of cards on plain numbers, with nothing drawn.
 */
import { expect, test } from 'vitest'
import { placeInColumns } from './masonry'

test('cards fill the shorter column, and later ones move none of the earlier', () => {
  const heights = [300, 200, 250, 100, 90]
  const whole = placeInColumns(heights, 8)
  // After two cards the columns reach 308 and 208, so the third goes right, to 466, and the last
  // two go left.
  expect(whole.places.map(({ column, top }) => `${column} ${top}`)).toEqual([
    '0 0',
    '1 0',
    '1 208',
    '0 308',
    '0 416',
  ])
  expect(whole.height).toBe(506)
  expect(placeInColumns(heights.slice(0, 3), 8).places).toEqual(whole.places.slice(0, 3))
  expect(placeInColumns([], 8).height).toBe(0)
})
