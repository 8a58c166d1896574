/*
 * Runs the flash sale page in a browser against made-up answers of the service. The first test
 * follows one visit through a failed pull, a scroll, the end of a slot behind another page and the
 * app going out of front. The others cover a sale without slots and the return of the network.
 * Answers can be replaced in the middle of a test with add, and the session answer follows the
 * faked date, so the order of steps matters.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/common/cart'
import sales from 'sandbox/answers/events/sales'
import { answerWith } from 'sandbox/testing/answer-with'
import { pageScroller, pullDown } from 'sandbox/testing/open-event-page'
import { openSale } from 'sandbox/testing/open-sale'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { readList, readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'

afterEach(() => {
  // Without this the faked date would leak into the next test.
  vi.useRealTimers()
})

const tab = (name: string) => page.getByRole('tab', { name })
/**
 * Two o'clock in UTC is nine at UTC+7, the hour of the first slot.
 */
const now = Date.UTC(2026, 0, 5, 2)

/** Two slots, of which the first sells for a minute; then the second for an hour. */
const session = () => {
  // At the start both slots are answered and 60 seconds are left. From 60 seconds on the first
  // slot is cut off and the second has 3600 left.
  const isLater = Date.now() >= now + 60_000
  const slots = [9, 12].map((hour) => ({
    id: hour,
    slot: `2026-01-05 ${`${hour}`.padStart(2, '0')}:00:00`,
    wait_time: 60,
    filters: ['Nhà bếp', 'Đồ chơi'].map((name, place) => ({ name, category_group_id: place + 1 })),
  }))
  const data = { wait_time: isLater ? 3600 : 60, current_slot: 'now', slots: slots.slice(isLater ? 1 : 0) }
  return HttpResponse.json({ status: 1, data })
}

test('a slot’s end is told once the buyer looks at the sale, and leads on however that is closed', async () => {
  // Only Date is faked. Timers run for real, so waits, animations and the clock's ticks still
  // happen.
  vi.useFakeTimers({ now, toFake: ['Date'] })
  const { add } = answerWith(http.post('*/ajax-deal/', session), ...sales, ...cart)
  const { host } = await openSale('flash-sale')
  const first = page.getByRole('button', { name: /số 1$/ })
  await expect.element(first).toBeVisible()

  // A pull that finds the service out of order leaves all as it is.
  add(http.post('*/ajax-deal/', () => new HttpResponse('Bad gateway', { status: 502 })))
  pullDown()
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('Không tải được dữ liệu. Bạn vui lòng thử lại')
  await expect.element(first).toBeVisible()
  add(http.post('*/ajax-deal/', session))

  pageScroller().scrollTop = 900
  // Gathers the ids from all calls so far, not just the last one. Sorting makes lists comparable
  // whose cards came in another order.
  const cardsTold = (list: 'in_vp' | 'out_vp') =>
    host
      .callsOf('actionTrackingTolmi')
      .flatMap((call) => readList(readMap(readMap(readList(call)[0]).params)[list]))
      .map((card) => readMap(card).id)
      .sort()
  await vi.waitFor(() => expect(cardsTold('in_vp').length).toBeGreaterThan(2))

  // Another page covers the sale, so that the slot ends while the buyer isn't looking.
  void rootNavigator.push(<main>Khác</main>)
  await expect.element(page.getByText('Khác')).toBeVisible()
  // One second past the end, so the next session answer holds the second slot alone.
  vi.setSystemTime(now + 61_000)
  const clock = document.querySelector('[role=timer]')
  await vi.waitFor(() => expect(clock?.ariaLabel).toBe('00:00:00'), { timeout: 3000 })
  // The clock has run out, yet the dialog has to wait until the sale is on top again.
  expect(page.getByRole('dialog').elements()).toEqual([])
  rootNavigator.pop()
  await expect.element(page.getByRole('dialog', { name: 'Chuyển khung giờ' })).toBeVisible()
  // Closes the dialog without pressing its button; the sale must move on to the next slot all the
  // same.
  rootNavigator.back()
  await expect.element(tab('12:00 Đang bán')).toBeVisible()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()

  appInFront.update(false)
  // Each card told to be in view must have been told out as often, as repeated ids stay in both
  // lists.
  await vi.waitFor(() => expect(cardsTold('out_vp')).toEqual(cardsTold('in_vp')))
  appInFront.update(true)
})

test('a sale that has no slots says so, and can be asked again', async () => {
  // The handler answers with this very array, so a push below changes the next answer without a
  // new handler.
  const slots: unknown[] = []
  answerWith(
    http.post('*/ajax-deal/', () => HttpResponse.json({ status: 1, data: { slots } })),
    ...sales,
    ...cart,
  )
  await openSale('flash-sale')
  await expect.element(page.getByText('Không tìm thấy sản phẩm nào.')).toBeVisible()
  slots.push({ id: 5, slot: '2026-01-05 09:00:00', filters: [{ name: 'Nhà bếp', category_group_id: 1 }] })
  pullDown()
  await expect.element(tab('Nhà bếp')).toBeVisible()
})

// Both sales share this behaviour, and the pattern without a final slash catches the addresses of
// both.
test.each(['flash-sale', 'su-kien/deal-soc-moi-ngay'])('%s comes back with the network', async (path) => {
  const { add } = answerWith(
    http.post('*/ajax-deal*', () => HttpResponse.error()),
    ...sales,
    ...cart,
  )
  const { host } = await openSale(path)
  await expect.element(page.getByRole('button', { name: 'Thử lại' })).toBeVisible()
  // The service is mended while the network is still away, so only the change to mobile can bring
  // the tabs, with no tap on the retry button.
  await host.call('/connectivity_status', 'changed', 'none')
  add(...sales)
  await host.call('/connectivity_status', 'changed', 'mobile')
  await expect.element(tab('Nhà bếp')).toBeVisible()
})
