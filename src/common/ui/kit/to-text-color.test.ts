/*
 * Checks that leading alpha digits move to the end, and that an unusable colour gives undefined or
 * the fallback.
 */
import { expect, test } from 'vitest'
import { toTextColor } from './to-text-color'

test.each([
  ['#801C8717', '#1C871780'],
  ['#1C8700', '#1C8700'],
  ['#001C8717', undefined],
  ['green', undefined],
  ['', undefined],
])('a text in the colour "%s" is %s', (text, color) => {
  expect(toTextColor(text)).toBe(color)
  expect(toTextColor(text, 'red')).toBe(color ?? 'red')
})
