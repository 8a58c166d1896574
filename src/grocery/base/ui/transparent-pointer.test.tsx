/*
 * Taps by real touch at two points of a page with the wrapper above it, and counts who hears of
 * it. The page's button must hear both taps, the wrapper just the one within its bounds.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { touch } from '@/common/ui/scroll/finger'
import { TransparentPointer } from './transparent-pointer'

test('a tap reaches the content and what lies below; one beside it only the page', async () => {
  const [onTap, onPage] = [vi.fn(), vi.fn()]
  await render(
    <div className="relative h-300">
      <button type="button" className="size-full" onClick={onPage} aria-label="Trang" />
      <TransparentPointer onTap={onTap} className="absolute top-100 left-50 h-50 w-200">
        <p>Giao tận nơi</p>
      </TransparentPointer>
    </div>,
  )
  const tap = async (x: number, y: number) => {
    await touch('touchStart', { x, y })
    await touch('touchEnd')
  }
  // The wrapper spans 50 to 250 across and 100 to 150 down, so this point is inside.
  await tap(100, 120)
  await expect.poll(() => onPage.mock.calls.length).toBe(1)
  expect(onTap).toHaveBeenCalledTimes(1)
  // The same x, but 200 lies below the wrapper's lower edge at 150.
  await tap(100, 200)
  await expect.poll(() => onPage.mock.calls.length).toBe(2)
  expect(onTap).toHaveBeenCalledTimes(1)
})
