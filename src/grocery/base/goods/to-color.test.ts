/*
 * Checks colour texts against CSS hex with the opacity last.
 */
import { expect, test } from 'vitest'
import { toColor, toTextColor } from './to-color'

// Eight digits carry the opacity first, so 80 moves from the front to the end.
test.each([
  ['#1C8717', '#1c8717ff'],
  ['#801C8717', '#1c871780'],
  ['0xFF1C8717', '#1c8717ff'],
  ['4294967295', '#ffffffff'],
  ['1C8717', '#00000000'],
  ['##1C8717', '#00000000'],
  ['', '#00000000'],
  [undefined, '#00000000'],
])('%s is %s', (text, color) => {
  expect(toColor(text)).toBe(color)
})

test.each([
  ['#801C8717', '#1c871780'],
  ['green', undefined],
  ['', undefined],
])('a text in the colour "%s" is %s', (text, color) => {
  expect(toTextColor(text)).toBe(color)
})
