/*
 * Checks the notices and the tooltip as they are drawn in the browser. Notices go through
 * module-level functions and appear only where Overlays is rendered, so those tests mount it
 * first; the tooltip is rendered directly and measured against the view it points at.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Overlays } from '@/platform/navigation/overlays'
import { BasicTooltip } from './basic-tooltip'
import { copyWithToast } from './copy-with-toast'
import { showForAWhile } from './show-for-a-while'
import { showToast } from './show-toast'

const screenWithOverlays = () =>
  render(
    <div className="relative h-812">
      <Overlays />
    </div>,
  )

test('a notice takes the place of the one before, and has its whole time', async () => {
  // Only these two are faked, so that the notices' time can be moved by hand while the browser's
  // other clocks run on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const screen = await screenWithOverlays()
  showToast('Đã sao chép mã thẻ')
  vi.advanceTimersByTime(2900)
  showToast('Tải ảnh không thành công', { status: 'error' })
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Tải ảnh không thành công')
  expect(screen.getByRole('status').query()).toBeNull()
  // This is 5800 ms after the first notice and past its end at 3000, but the second began at 2900
  // and lasts until 5900.
  vi.advanceTimersByTime(2900)
  await expect.element(screen.getByRole('alert')).toBeVisible()
  const hide = showForAWhile('Đang chờ', { duration: 100 })
  hide()
  await expect.element(screen.getByText('Đang chờ')).not.toBeInTheDocument()
  // The error had time left, yet the waiting notice replaced it, and hiding that one doesn't bring
  // it back.
  expect(screen.getByRole('alert').query()).toBeNull()
})

test.each([
  [true, 'Đã sao chép'],
  [false, 'Chưa sao chép được'],
])('a copy that went well: %s is told', async (isCopied, text) => {
  // With the clipboard refusing, the answer of execCommand decides how the copy went.
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException())
  const command = vi.spyOn(document, 'execCommand').mockReturnValue(isCopied)
  const screen = await screenWithOverlays()
  await copyWithToast('0123 456')
  await expect.element(screen.getByText(text, { exact: true })).toBeVisible()
  command.mockRestore()
})

// The gap is the offset plus the arrow's 6 pixels. The offset is -10 by default when isVertical is
// set, giving -4, an overlap of 4; otherwise it is 0, giving 6, also for isUp alone.
test.each([
  { name: 'below a view at the top', view: 'ml-100 mt-100', look: { isVertical: true }, gap: -4 },
  { name: 'above a view at the bottom', view: 'ml-100 mt-700', look: { isVertical: true }, gap: -4 },
  { name: 'above when told so', view: 'ml-100 mt-100', look: { isVertical: false, isUp: true }, gap: 6 },
  { name: 'beside a view', view: 'ml-0 mt-100', look: { isVertical: false }, gap: 6 },
])('a tooltip stands $name, on the screen, and goes when it is tapped', async ({ name, view, look, gap }) => {
  const onTap = vi.fn()
  const hint = <span className="block p-8">Chạm để xem giá vé rẻ nhất</span>
  const tooltip = (show: boolean) => (
    <div className={`h-30 w-40 ${view}`}>
      <BasicTooltip show={show} content={hint} onTap={onTap} {...look}>
        <div className="h-30 w-40">Vé</div>
      </BasicTooltip>
    </div>
  )
  const screen = await render(tooltip(true))
  const bubble = screen.getByRole('button')
  // The bubble is transparent at 0, 0 until it has been measured, so its box means nothing before
  // this.
  await expect.element(bubble).toHaveStyle({ opacity: '1' })
  const box = bubble.element().getBoundingClientRect()
  const target = screen.getByText('Vé', { exact: true }).element().getBoundingClientRect()
  expect(Math.min(box.left, 375 - box.right)).toBeGreaterThanOrEqual(4)
  const distance = name.startsWith('above')
    ? target.top - box.bottom
    : name.startsWith('below')
      ? box.top - target.bottom
      : box.left - target.right
  expect(distance).toBeCloseTo(gap)
  await bubble.click()
  await expect.element(bubble).not.toBeInTheDocument()
  expect(onTap).toHaveBeenCalledOnce()
  // The tap is remembered inside the bubble, so it must be unmounted and mounted anew to show
  // again.
  await screen.rerender(tooltip(false))
  await screen.rerender(tooltip(true))
  await expect.element(bubble).toBeVisible()
})

// The view is measured at 450, and taking off the page's shift of 300 leaves 150, where it will
// come to rest. Without that, the bubble would be held at the screen's right edge, away from its
// view.
test('a tooltip stands over its view although the page still moves in', async () => {
  const screen = await render(
    <div data-page className="translate-x-300">
      <div className="ml-150 w-fit">
        <BasicTooltip show isVertical content="Bảng vàng">
          <div className="h-30 w-40">Vé</div>
        </BasicTooltip>
      </div>
    </div>,
  )
  const bubble = screen.getByRole('button')
  await expect.element(bubble).toHaveStyle({ opacity: '1' })
  const middleOf = (element: Element) => {
    const { left, width } = element.getBoundingClientRect()
    return left + width / 2
  }
  const view = screen.getByText('Vé', { exact: true }).element()
  // Zero digits allow a difference below half a pixel, as offsetWidth is rounded to a whole
  // number.
  expect(middleOf(bubble.element())).toBeCloseTo(middleOf(view), 0)
})
