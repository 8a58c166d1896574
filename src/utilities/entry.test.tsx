/*
 * Opens the utilities in a browser through `pageFor`, as a link from the app would, and checks
 * what the buyer sees and what was requested. A test first sets its answers, then calls `openApp`,
 * because the pages ask for their data as soon as they are rendered. Navigator, categories and
 * user are shared by the whole file: `openApp` restarts the first, and `beforeEach` resets the
 * other two.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue, { services } from 'sandbox/answers/utilities/catalogue'
import home from 'sandbox/answers/utilities/home'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { categories } from './base/catalogue/categories-api'
import { pageFor } from './entry'

const site = 'https://zorvo.example/tien-ich'
/**
 * The usual answers. A test names its own handlers before them, since msw takes the first one that
 * matches.
 */
const answers = [...buyer, ...redeem, ...help, ...catalogue, ...home]
const unavailable = () => new HttpResponse(null, { status: 503 })

beforeAll(async () => {
  // The router needs `pageFor` to find the pages to which a tap leads; `openApp` calls it directly
  // for the first page.
  router.addSubRouter({ pageFor })
  // They load when they are opened; that takes none of a test's time.
  await Promise.all([import('./home/landing/utilities-home'), import('./home/service/service-home')])
})
beforeEach(() => {
  // Categories left from an earlier test could spare the request whose failure or count is being
  // tested.
  categories.update([])
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
})

/** The app opens the module with a link. */
async function openApp(address: string) {
  const host = fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  // The page is on the navigator before the first render, so nothing else is shown in between.
  rootNavigator.restart(pageFor({ url: address }), { address })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}

const heading = (name: string) => page.getByRole('heading', { name, exact: true })

test('an old link to water bills is retried, shows their tab, and leads back to the home that lies below', async () => {
  // Only the first request fails with 503; the retry falls through to the usual answer.
  const { requests } = answerWith(http.get('*/payment/1.1/category', unavailable, { once: true }), ...answers)
  // This `ref` is one of the thank-you pages, for which `pageFor` wraps the page in `OnHome`. That
  // is why going back finds a home, though the app opened the bill directly.
  await openApp(`${site}/hoa-don-nuoc?mkh=PD123&ref=pbu-thankyou-goiychoban`)
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByRole('tab', { name: 'Nước' })).toHaveAttribute('aria-selected', 'true')
  await expect.element(heading('Hóa đơn nước')).toBeVisible()
  await page.getByRole('tab', { name: 'Điện' }).click()
  await expect.element(heading('Hóa đơn điện')).toBeVisible()

  await page.getByRole('button', { name: 'Quay lại' }).click()
  await expect.element(page.getByRole('button', { name: 'Nạp data' })).toBeVisible()
  // The bill is gone from the stack and the home alone is left.
  expect(rootNavigator.state).toHaveLength(1)
  // The failed request and its retry make two; one more is allowed, but not one for each step
  // taken here.
  expect(requests.filter(({ url }) => url.includes('/category')).length).toBeLessThan(4)
})

test('the home shows services and what was paid before, and tells a service where the buyer comes from', async () => {
  answerWith(...answers)
  const host = await openApp(site)
  await expect.element(page.getByRole('button', { name: /Nạp tiền 100.000đ 97.000đ 100.000đ/ })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Lịch sử đơn hàng' })).toBeVisible()
  await page.getByRole('button', { name: 'Vé tàu', exact: true }).click()
  await expect.element(heading('Vé tàu hỏa')).toBeVisible()
  // Without a page on top, `new URL('')` throws and the test fails here.
  const address = new URL(rootNavigator.top?.address ?? '')
  expect(Object.fromEntries(address.searchParams)).toEqual({
    ref: 'digital_home_page',
    source_page_id: 'vexo_home_page',
    source_block_id: 'vexo_home_items',
  })
  // The event may reach the host after the page has changed, so it is polled for.
  await expect
    .poll(() => JSON.stringify(host.callsOf('actionTrackingEvent')))
    .toContain('digital_homepage_button')
})

// Two ways to have nothing to show: the request fails, or it succeeds with a row that holds a
// category and nothing else.
test.each([
  ['can’t be had', unavailable],
  ['is nothing', () => HttpResponse.json({ error: { status: 1 }, data: [{ category: 'course' }] })],
])('what was paid before stays away when it %s; the services do not', async (_, paid) => {
  answerWith(http.get('*/quick-payment', paid), ...answers)
  await openApp(site)
  // The services are awaited first. Before the home is drawn the list is missing anyway, and the
  // check below would pass without proving anything.
  await expect.element(page.getByRole('button', { name: 'Vé tàu', exact: true })).toBeVisible()
  await expect.poll(() => page.getByRole('list', { name: 'Thanh toán nhanh' }).elements()).toEqual([])
})

test('a service that nobody offers asks for a newer app, whose way on is the home', async () => {
  answerWith(...answers)
  await openApp(`${site}/xyz`)
  await expect.element(page.getByText(/Bạn cập nhật ứng dụng/)).toBeVisible()
  await page.getByRole('button', { name: 'Tiện ích' }).click()
  await expect.element(page.getByRole('button', { name: 'Vé tàu', exact: true })).toBeVisible()
})

test('an empty list of services is asked for once, until the buyer tries again', async () => {
  const { requests, add } = answerWith(
    http.get('*/payment/1.1/category', () => HttpResponse.json({ error: { status: 1 }, data: [] })),
    ...answers,
  )
  await openApp(site)
  const asked = () => requests.filter(({ url }) => url.includes('/category')).length
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // The count is noted once the retry button shows, and compared when no animation runs any more:
  // a page that kept asking by itself would have raised it by then.
  const before = asked()
  await vi.waitFor(() => expect(document.getAnimations()).toEqual([]))
  expect(asked()).toBe(before)
  // The full list must be in place before the tap, or the retry would get the empty one again.
  add(http.get('*/payment/1.1/category', () => HttpResponse.json({ error: { status: 1 }, data: services })))
  await retry.click()
  await expect.element(page.getByRole('button', { name: 'Vé tàu', exact: true })).toBeVisible()
})
