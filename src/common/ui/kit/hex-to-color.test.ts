/*
 * Each row pairs a server's text with the CSS colour expected when the fallback is `red`.
 */
import { expect, test } from 'vitest'
import { hexToColor } from './hex-to-color'

test.each([
  ['#fff', '#fff'],
  [' 55BA78 ', '#55BA78'],
  ['#80112233', '#11223380'],
  ['0xFF1C8717', '#1C8717FF'],
  ['4294967295', '#ffffffff'],
  ['', 'red'],
  ['12345', 'red'],
  ['url(x)', 'red'],
  [undefined, 'red'],
])('%s is %s', (text, color) => {
  expect(hexToColor(text, 'red')).toBe(color)
})
