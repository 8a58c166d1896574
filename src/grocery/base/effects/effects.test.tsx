/*
 * Runs the effects in a browser and checks what can be seen, what a tap reaches and how often the
 * callbacks come. The falling pictures and the carousel are stepped by faked timers, and polls
 * wait for the drawing that follows. The envelope is opened through `isOpened`, as its owner would
 * do it, and the tooltip lies over a page of `rootNavigator`.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { FallAnimation } from './fall-animation'
import { LuckyMoney } from './lucky-money'
import { showD2DTooltip } from './show-d2d-tooltip'
import { VerticalCarousel } from './vertical-carousel'

/**
 * Takes colour names: a `#` would begin the fragment of the data address and cut the picture
 * short.
 */
const picture = (color: string) =>
  `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><path fill="${color}" d="M0 0h9v9H0z"/></svg>`

test('pictures fall one after the other over a page that can be tapped, until they are stopped', async () => {
  const tapped = vi.fn()
  const images = ['red', 'green', 'blue'].map(picture)
  const page = (isStopped: boolean) => (
    <div className="relative h-812">
      <button type="button" className="size-full" onClick={tapped}>
        Trang
      </button>
      <FallAnimation images={images} isStopped={isStopped} />
    </div>
  )
  // Only the timeouts are faked. The falls themselves run on the browser's own clock, so advancing
  // the timers starts them but doesn't move them along.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const screen = await render(page(false))
  // The pictures in them fade in meanwhile.
  const isPicture = ({ effect }: Animation) =>
    effect instanceof KeyframeEffect && effect.target instanceof HTMLImageElement
  const falling = () =>
    document.getAnimations().filter((moving) => moving.playState === 'running' && !isPicture(moving))
  // The three delays are 0, 1000 and 2000, so two pictures have begun by now.
  vi.advanceTimersByTime(1000)
  await expect.poll(() => falling().length).toBe(2)
  await screen.rerender(page(true))
  await screen.getByRole('button').click()
  expect(tapped).toHaveBeenCalled()
  vi.advanceTimersByTime(1000)
  // The third picture's time has come, but it finds `isStopped` set and stays; the two on their
  // way go on.
  expect(falling()).toHaveLength(2)
  // Finishing a fall calls `fall` again, which would start the next one had the pictures not been
  // stopped.
  for (const animation of falling()) animation.finish()
  await expect.poll(() => falling().length).toBe(0)
})

test('the envelope opens, and leaves the card alone', async () => {
  const hear = { onOpen: vi.fn(), onFinished: vi.fn(), onMeasured: vi.fn() }
  const images = { buttonOpen: '', boxTop: '', boxBottom: '', boxBack: '', iconCoin: '' }
  const envelope = (isOpened: boolean) => (
    <div className="w-230">
      <LuckyMoney images={images} greeting="Năm mới" isOpened={isOpened} {...hear}>
        <p>20.000đ</p>
      </LuckyMoney>
    </div>
  )
  const screen = await render(envelope(false))
  const card = screen.getByText('20.000đ')
  await expect.element(card).not.toBeVisible()
  await screen.getByRole('button', { name: 'Mở lì xì' }).click()
  expect(hear.onOpen).toHaveBeenCalledTimes(1)

  // The tap only told the owner; it is `isOpened` that starts the animation. The second render
  // brings the same value and must not play it again, hence the single `onFinished`.
  await screen.rerender(envelope(true))
  await screen.rerender(envelope(true))
  await expect.poll(() => hear.onFinished.mock.calls.length).toBe(1)
  await expect.element(card).toBeVisible()
  expect(screen.getByRole('button').query()).toBeNull()
  // A short card is as high as the envelope needs it.
  expect(hear.onMeasured.mock.calls).toEqual([[300]])
})

// The bubble is 250 wide and keeps 10 from the edges. Centred on 187 it starts at 187 - 125 = 62;
// on 20 it would start at -105 and is held at 10; on 360 it would start at 235 and is held at 375
// - 250 - 10 = 115 on a screen 375 wide.
test.each([
  ['in the middle', 187, 62],
  ['at the left edge', 20, 10],
  ['at the right edge', 360, 115],
])('the tooltip stays on the screen: %s', async (_, center, left) => {
  const tapped = vi.fn()
  rootNavigator.restart(
    <button type="button" className="size-full" onClick={tapped}>
      <span id="target" className="absolute top-200 h-20 w-2" style={{ left: center - 1 }} />
    </button>,
  )
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const onDismissed = vi.fn()
  const target = document.querySelector('#target')
  const dismiss = target ? showD2DTooltip(target, onDismissed) : () => {}
  const tooltip = screen.getByRole('tooltip')
  await expect.element(tooltip).toBeVisible()
  // The target's upper edge is at 200; less the bubble's height of 52 and the gap of 12, that
  // makes 136.
  expect(tooltip.element().getBoundingClientRect()).toMatchObject({ top: 136, height: 52 })
  expect(Math.floor(tooltip.element().getBoundingClientRect().left)).toBe(left)

  // The point is inside the bubble, 14 below its upper edge. One click there has to dismiss the
  // bubble and also reach the button under it.
  const below = document.elementFromPoint(left + 100, 150)
  below?.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: left + 100, clientY: 150 }))
  await expect.element(tooltip).not.toBeInTheDocument()
  // Dismissing a second time does nothing, so `onDismissed` still counts one call.
  dismiss()
  expect([tapped.mock.calls.length, onDismissed.mock.calls.length]).toEqual([1, 1])
})

test('one item stands still, several follow each other round and round', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const carousel = (...items: string[]) => (
    <VerticalCarousel items={items} interval={3000} className="h-40">
      {(item) => <p>{item}</p>}
    </VerticalCarousel>
  )
  const screen = await render(carousel('một'))
  const shown = () => screen.container.querySelector('[aria-hidden=false]')?.textContent
  // Three whole intervals pass, and the single item is still the one shown.
  vi.advanceTimersByTime(9000)
  expect(shown()).toBe('một')
  await screen.rerender(carousel('một', 'hai'))
  // The third step goes on from the last item to the first and round again; two steps alone
  // wouldn't show that it keeps turning.
  for (const next of ['hai', 'một', 'hai']) {
    vi.advanceTimersByTime(3000)
    await expect.poll(shown).toBe(next)
  }
})
