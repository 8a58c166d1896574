/*
 * Opens the order list through the real navigator, with the sample answers behind it, and checks
 * what a buyer meets: the tab that opens, loading by scrolling, buying again, the way to an order
 * and the way out without an account. Page, bloc and navigation run together here, so expectations
 * wait for the screen or the navigator's top page rather than for calls.
 */
import { HttpResponse, http } from 'msw'
import { ogRefusal } from 'sandbox/answers/grocery/core'
import orderAnswers from 'sandbox/answers/grocery/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

// Renewed before each test, since the last one signs the buyer out in the shared session.
beforeEach(() => session.user.update(UserInfo.read({ access_token: 'token' })))

async function open(args: { tab?: number; t?: string } = {}) {
  const host = fakeHost()
  const services = answerWith(...orderAnswers)
  // Puts a page underneath first, so that the list is opened on top of another one, as in the app.
  rootNavigator.restart(<p>Trang trước</p>, { name: 'ogProfile' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogOrderList', args)
  return { ...services, host }
}

const chosen = () => expect.element(page.getByRole('tab', { selected: true }))

// A value in t outranks the place in tab, even if no tab has it: "unknown" opens the first tab,
// not the one at place 1. A place beyond the tabs, such as 9, still opens one.
test.each([
  [{}, 'Đang xử lý (2)'],
  [{ tab: 1 }, 'Nhận hôm nay (1)'],
  [{ tab: 9 }, 'Có sự cố'],
  [{ t: 'history', tab: 1 }, 'Lịch sử (25)'],
  [{ t: 'unknown', tab: 1 }, 'Đang xử lý (2)'],
])('%o opens %s', async (args, title) => {
  await open(args)
  await chosen().toHaveTextContent(title)
})

test('a long tab loads on while the buyer scrolls, and is as it was after a look at another one', async () => {
  const { requests } = await open({ t: 'history' })
  const cards = page.getByRole('article')
  await expect.poll(() => cards.elements().length).toBeGreaterThan(9)
  // Looked up at each call, since the element may be another one after a change of tab.
  const panel = () => page.getByRole('tabpanel').element().firstElementChild as HTMLElement
  await expect
    .poll(() => {
      // Scrolls on every poll, because each page that arrives moves the bottom further down until
      // all 25 orders are there.
      panel().scrollTop = panel().scrollHeight
      return cards.elements().length
    })
    .toBe(25)
  panel().scrollTop = 2000
  await page.getByRole('tab', { name: /Đang xử lý/ }).click()
  await expect.poll(() => cards.elements().length).toBe(2)
  await page.getByRole('tab', { name: /Lịch sử/ }).click()
  await expect.poll(() => cards.elements().length).toBe(25)
  const pages = requests.filter(({ url }) => url.includes('tab=history'))
  // Coming back must neither lose the scroll position nor load anything: the three requests are
  // those that brought the 25 orders.
  expect([panel().scrollTop, pages.length]).toEqual([2000, 3])
})

test('bought again, an order opens the checkout; after a failure the list still stands', async () => {
  const { add } = await open({ t: 'history' })
  // The second button, as the first belongs to an order that can't be bought again. The locator
  // searches anew for each click.
  const buyAgain = page.getByRole('button', { name: 'Mua lại' }).nth(1)
  // Lost connections show a general message, while a refusal below shows its own words. Each
  // handler serves one request, so the last click gets the sample answer.
  add(http.get('*/order/repurchase/*', () => HttpResponse.error(), { once: true }))
  await buyAgain.click()
  await expect.element(page.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible()
  add(http.get('*/order/repurchase/*', () => ogRefusal('Không được'), { once: true }))
  await buyAgain.click()
  await expect.element(page.getByText('Không được')).toBeVisible()
  // The first one was cancelled: its products have been sold out.
  await page.getByRole('button', { name: 'Mua lại' }).first().click()
  // Closes what the sold-out order brought up; the list beneath has to remain usable.
  await page.getByRole('button', { name: 'Bỏ qua' }).click()
  await buyAgain.click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogCheckout')
})

test('a card leads to the order’s page, and its own buttons don’t', async () => {
  await open()
  await page.getByRole('button', { name: 'Xem thêm' }).first().click()
  // The toggle lies above the button that covers the card, so the tap must expand the products
  // without leaving the list.
  expect(rootNavigator.top?.name).toBe('ogOrderList')
  await expect.element(page.getByText('Thăn bò mềm khay 300g')).toBeVisible()
  await page.getByRole('button', { name: 'Xem đơn hàng' }).first().click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogOrderDetail')
})

test('who doesn’t sign in gets to the home, and no order is asked for', async () => {
  session.user.update(UserInfo.read({}))
  const { requests } = await open()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
  // The account is checked before the tabs are loaded, so neither tabs nor orders may appear among
  // the requests.
  expect(requests.filter(({ url }) => url.includes('/order/'))).toEqual([])
})
