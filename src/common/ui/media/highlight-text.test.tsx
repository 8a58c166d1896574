/*
 * Renders one part per case and reads the mark elements back, covering letter case beyond ASCII,
 * repeats that don't overlap, a bracket that a regular expression would interpret, and keywords
 * that are empty or not found.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { HighlightText } from './highlight-text'

test.each([
  ['Hà Nội - hà đông', 'hà', ['Hà', 'hà']],
  ['aaaa', 'AA', ['aa', 'aa']],
  ['Vé (khứ hồi)', '(KHỨ', ['(khứ']],
  ['Vé khứ hồi', '', []],
  ['Vé khứ hồi', 'tàu', []],
])('%s marks each “%s”', async (text, keyword, found) => {
  const screen = await render(
    <HighlightText keyword={keyword} parts={[{ text, highlightClassName: 'font-bold' }]} />,
  )
  const marks = [...screen.container.querySelectorAll('mark')]
  expect(marks.map((mark) => mark.textContent)).toEqual(found)
  // Cutting the text into pieces must neither lose nor repeat a character.
  expect(screen.container.textContent).toBe(text)
})
