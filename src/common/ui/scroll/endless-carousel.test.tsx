import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { EndlessCarousel } from './endless-carousel'
import { drag, line } from './finger'

const names = ['Táo', 'Cam', 'Xoài']

const open = (onIndexChange = vi.fn()) =>
  render(
    <EndlessCarousel items={names} onIndexChange={onIndexChange}>
      {(name) => <p className="h-100">{name}</p>}
    </EndlessCarousel>,
  )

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

test('stays at its item when the screen turns', async () => {
  const { container } = await open()
  await atRest('Táo')
  await drag(line({ x: 300, y: 50 }, { x: 80, y: 50 }))
  await atRest('Cam')
  container.style.width = '240px'
  await atRest('Cam', 12)
})
