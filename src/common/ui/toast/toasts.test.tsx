import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Overlays } from '@/platform/navigation/overlays'
import { BasicTooltip } from './basic-tooltip'
import { showCustomToast } from './show-custom-toast'
import { dismissToastLoading, showToastLoading } from './show-toast-loading'

const screenWithOverlays = () =>
  render(
    <div className="relative h-812">
      <Overlays />
    </div>,
  )

test('a toast has its whole time, and others are dropped meanwhile', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const screen = await screenWithOverlays()
  showCustomToast('Đã sao chép mã thẻ')
  vi.advanceTimersByTime(1900)
  showCustomToast('Hai')
  await expect.element(screen.getByRole('status')).toHaveTextContent('Đã sao chép mã thẻ')
  vi.advanceTimersByTime(100)
  await expect.element(screen.getByRole('status')).not.toBeInTheDocument()
  showCustomToast('Tải ảnh không thành công', { seconds: 5, isError: true })
  vi.advanceTimersByTime(4900)
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Tải ảnh không thành công')
  vi.advanceTimersByTime(100)
  await expect.element(screen.getByRole('alert')).not.toBeInTheDocument()
})

test('there is one loading toast at most', async () => {
  const screen = await screenWithOverlays()
  dismissToastLoading()
  showToastLoading()
  showToastLoading()
  await expect.element(screen.getByRole('progressbar')).toBeVisible()
  dismissToastLoading()
  await expect.element(screen.getByRole('progressbar')).not.toBeInTheDocument()
})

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
  await screen.rerender(tooltip(false))
  await screen.rerender(tooltip(true))
  await expect.element(bubble).toBeVisible()
})
