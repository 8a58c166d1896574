/*
 * Checks which shape `FDottedLine` draws for given sides, and how long its line gets.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { FDottedLine } from './f-dotted-line'

test('a line has whole dashes, and none where two have no room', async () => {
  const { container } = await render(
    <>
      <FDottedLine height={100} />
      <FDottedLine height={0.5} />
      <FDottedLine width="100%" />
      <FDottedLine width={80} height={50} />
    </>,
  )
  const drawn = [...container.children].map((view) => view.firstElementChild)
  expect(drawn.map((shape) => shape?.tagName)).toEqual(['line', undefined, 'line', 'rect'])
  // A dash and its gap take 5 + 2 = 7, and 14 of them fit into 100: 14 × 7 = 98.
  expect(drawn[0]?.getAttribute('y2')).toBe('98')
  expect(drawn[2]?.getBoundingClientRect().width).toBe(375)
})
