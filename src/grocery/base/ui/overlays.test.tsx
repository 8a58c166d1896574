/*
 * Checks snack bars and the spinner in a real browser, above a page that is one large button. The
 * tests open that page, show an overlay through its public functions, and then look at what is
 * visible and which element lies at a point. The overlays are shared by the whole module, so each
 * test hides them at its end.
 */
import { addPages } from 'sandbox/testing/add-pages'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { hideSpinner, showSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { hideSnackBar, showSnackBar } from './show-snack-bar'

const tapped = vi.fn()

async function openPage() {
  rootNavigator.restart(<button type="button" className="size-full" onClick={tapped} aria-label="Trang" />)
  return render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
}

/**
 * Gives "Trang" where the page itself would receive a tap, and something else where an overlay
 * covers it.
 */
const whatLiesAt = (x: number, y: number) => document.elementFromPoint(x, y)?.getAttribute('aria-label')

beforeEach(() => {
  fakeHost()
  return () => {
    hideSnackBar()
    hideSpinner()
  }
})

test('a snack bar takes the place of the one before, and has its whole time', async () => {
  const { getByText } = await openPage()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  showSnackBar({ type: 'info', message: 'Một', duration: 1000 })
  vi.advanceTimersByTime(900)
  showSnackBar({ type: 'error', title: 'Hai', message: 'Thử lại', bottomPadding: 66 })
  await expect.element(getByText('Hai')).toBeVisible()
  expect(getByText('Một').query()).toBeNull()
  // The first bar would have ended 100 ms after the second came. The second still stands after
  // 2900 ms and is gone after 3100, so it runs on a timer of its own.
  vi.advanceTimersByTime(2900)
  await expect.element(getByText('Hai')).toBeVisible()
  vi.advanceTimersByTime(200)
  await expect.element(getByText('Hai')).not.toBeInTheDocument()
})

test('beside a snack bar the page can be used, and its links open in the wing', async () => {
  addPages('ogLuckyMoney')
  const { getByRole } = await openPage()
  showSnackBar({
    type: 'info',
    message: 'Xem <a href="/grelby/li-xi" onclick="alert()">lì xì</a><img src=x onerror="alert()">',
    bottomPadding: 66,
    duration: 60_000,
  })
  const card = getByRole('alert').or(getByRole('status'))
  await expect.element(getByRole('link', { name: 'lì xì' })).toBeVisible()
  const { left, top, bottom } = card.element().getBoundingClientRect()
  // The card ends 76 above the bottom of the 812 high frame: the padding of 66 and 10 more.
  expect([left, bottom]).toEqual([16, 812 - 76])
  // One point is left of the card and one below it; both must reach the page, so the layer around
  // the card may not catch taps.
  expect(whatLiesAt(8, top + 10)).toBe('Trang')
  expect(whatLiesAt(100, bottom + 5)).toBe('Trang')
  expect(card.element().innerHTML).not.toMatch(/onclick|onerror/)
  await getByRole('link', { name: 'lì xì' }).click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogLuckyMoney')
})

test('the spinner blocks the page until its task has ended, also badly; an earlier one leaves it alone', async () => {
  const { getByRole } = await openPage()
  const hideFirst = showSpinner()
  let fail = () => {}
  // Not awaited yet, so that the spinner can be looked at while the task is still running.
  const task = withSpinner(
    new Promise((_, reject) => {
      fail = () => reject(new Error('offline'))
    }),
  )
  // Hiding the first spinner must not end the one that the task has put up since.
  hideFirst()
  await expect.element(getByRole('progressbar')).toBeVisible()
  expect(whatLiesAt(100, 100)).not.toBe('Trang')
  fail()
  // The spinner goes, but the error still reaches the caller.
  await expect(task).rejects.toThrow('offline')
  await expect.element(getByRole('progressbar')).not.toBeInTheDocument()
  expect(whatLiesAt(100, 100)).toBe('Trang')
})
