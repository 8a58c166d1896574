/*
 * Moves a carousel of five items by finger and by script in a real browser. It checks which places
 * are reported, where the row comes to rest and that its offset outlives an unmount.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { Carousel } from './carousel'

const items = ['Rau', 'Thịt', 'Cá', 'Sữa', 'Mì']

test('A carousel rests with one item in the middle and tells each that was passed', async () => {
  const onPageChanged = vi.fn()
  const carousel = (
    <Carousel items={items} onPageChanged={onPageChanged} label="Ưu đãi">
      {(item) => <div style={{ height: 80 }}>{item}</div>}
    </Carousel>
  )
  const screen = await render(carousel)
  const row = screen.getByRole('list').element()
  const middleOf = (place: number) => {
    const { left = 0, width = 0 } = row.children[place]?.getBoundingClientRect() ?? {}
    return left + width / 2
  }
  const told = () => onPageChanged.mock.calls.map(([place]) => place)

  await drag(line({ x: 300, y: 40 }, { x: 120, y: 40 }), { hold: 200 })
  await vi.waitFor(() => expect(told()).toEqual([1]))
  await vi.waitFor(() => expect(middleOf(1)).toBeCloseTo(innerWidth / 2, 0))

  onPageChanged.mockClear()
  // Far beyond the end, so the browser stops at the last item; 2 and 3, which were only passed,
  // are reported too.
  row.scrollTo({ left: 5000 })
  await vi.waitFor(() => expect(told()).toEqual([2, 3, 4]))

  // Scrolled out of a long list and back in, it stands where it was.
  onPageChanged.mockClear()
  await screen.rerender(<div />)
  // This has to be the same items array: the offset is remembered by the array's identity, and a
  // copy would start at 0.
  await screen.rerender(carousel)
  expect(middleOf(4)).toBeLessThan(innerWidth)
  screen.getByRole('list').element().scrollTo({ left: 0 })
  await vi.waitFor(() => expect(told()).toEqual([3, 2, 1, 0]))
})
