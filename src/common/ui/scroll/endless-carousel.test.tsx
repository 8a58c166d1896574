/*
 * Swipes a carousel of three names in a browser and checks both what rests in the middle and which
 * indexes are reported. `atRest` waits for the movement to end, so a swipe that follows it starts
 * from a settled row.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { pause } from '@/platform/time/timer'
import { EndlessCarousel } from './endless-carousel'
import { drag, line } from './finger'

const names = ['Táo', 'Cam', 'Xoài']

const open = (onIndexChange = vi.fn()) =>
  render(
    <EndlessCarousel items={names} onIndexChange={onIndexChange}>
      {(name) => <p className="h-100">{name}</p>}
    </EndlessCarousel>,
  )

/**
 * Looks up the item by what is drawn at the middle of the row, 50 down in items 100 high.
 */
const nameInMiddle = () => {
  const row = document.querySelector('ul')?.parentElement
  return document.elementFromPoint((row?.clientWidth ?? 0) / 2, 50)?.closest('li')
}

const atRest = (name: string, left = 19) =>
  vi.waitFor(() => {
    expect(nameInMiddle()?.textContent).toBe(name)
    expect(Math.abs((nameInMiddle()?.getBoundingClientRect().left ?? 0) - left)).toBeLessThan(2)
  })

test('swipes go round in both directions, one item each', async () => {
  const indexes = vi.fn()
  await open(indexes)
  await atRest('Táo')
  // A finger moving right brings the item before, so the first step from index 0 goes round to 2.
  for (const name of ['Xoài', 'Cam', 'Táo', 'Xoài']) {
    await drag(line({ x: 80, y: 50 }, { x: 300, y: 50 }))
    await atRest(name)
  }
  for (const name of ['Táo', 'Cam']) {
    await drag(line({ x: 300, y: 50 }, { x: 80, y: 50 }))
    await atRest(name)
  }
  expect(indexes.mock.calls.flat()).toEqual([2, 1, 0, 2, 0, 1])
})

test('quick swipes go on from each other, and none turns back', async () => {
  const indexes = vi.fn()
  await open(indexes)
  await atRest('Táo')
  for (let times = 0; times < 3; times++) await drag(line({ x: 300, y: 50 }, { x: 100, y: 50 }, 5))
  await pause(1000)
  const told = indexes.mock.calls.flat()
  // A slow phone may take two for one.
  expect(told).toEqual([1, 2, 0].slice(0, told.length))
  // If no swipe was reported, the empty list passes above, but the empty name fails here.
  await atRest(names[told.at(-1)] ?? '')
})

test('stays at its item when the screen turns', async () => {
  const { container } = await open()
  await atRest('Táo')
  // Moves off the first item, so that a jump back to the start would be noticed.
  await drag(line({ x: 300, y: 50 }, { x: 80, y: 50 }))
  await atRest('Cam')
  container.style.width = '240px'
  await atRest('Cam', 12)
})
