/*
 * Runs the partner pages in a real browser against a fake host and a mocked service. Each test
 * calls `open`, which signs a user in, sets the answers, renders the navigator and opens the page;
 * the test then acts through visible texts and buttons. It checks what is on screen, how often an
 * address was asked, or what reached the host. The session and the root navigator are shared
 * between tests, so `open` sets both anew before rendering.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

const text = (name: string | RegExp) => page.getByText(name, { exact: true })
const button = (name: string) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name })

interface Opening {
  /** Parts of addresses that fail, each once. */
  failing?: string[]
  /**
   * Laid over the default answer for the configuration, so a test names only the fields it
   * changes.
   */
  config?: object
  /**
   * What the host answers to `zalo_share`; 'Success' is the answer that counts as shared.
   */
  share?: string
  type?: 'partnerReferral' | 'partnerReward'
}

/** 23 orders have been cancelled, and 30 have not. */
async function open(args: ArgumentsOf<'partnerReferral'> = {}, options: Opening = {}) {
  const { failing = [], config = {}, share = 'Success', type = 'partnerReferral' } = options
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const host = fakeHost({ clone_social_share: { zalo_share: share } })
  // Ids run on across both groups: C1 to C23 have status '5', and P24 to P53 have status '4'. A
  // prefix in the list therefore shows whether the filter was applied.
  const orders = Array.from({ length: 53 }, (_, at) => ({
    orderId: `${at < 23 ? 'C' : 'P'}${at + 1}`,
    status: at < 23 ? '5' : '4',
  }))
  const users = [{ id: '1', fullName: 'Lan', referredAt: '2026-05-04' }]
  const { requests } = answerWith(
    http.get('*', ({ request: { url } }) => {
      // The matched part is removed from the list, so the same request succeeds when it is tried
      // again. The failure is a refusal inside the envelope, not an HTTP error.
      const fault = failing.findIndex((part) => url.includes(part))
      if (fault >= 0) {
        failing.splice(fault, 1)
        return HttpResponse.json({ status: '500' })
      }
      const { pathname, searchParams } = new URL(url)
      // Pages count from 1: page 3 gives 30, hence the slice from 20 to 30, which holds only three
      // of the 23 cancelled orders.
      const end = Number(searchParams.get('page')) * 10
      // Without a `status` in the address, an order's status is compared with itself, so all 53
      // match.
      const wanted = orders.filter(({ status }) => (searchParams.get('status') ?? status) === status)
      const [results, total]: [unknown, number] = pathname.endsWith('/commissions')
        ? [{ orderHistories: wanted.slice(end - 10, end), totalCommission: '1234' }, wanted.length]
        : pathname.endsWith('/referred-users')
          ? [users, 1]
          : pathname.endsWith('/configurations')
            ? [{ referralCode: 'MAI', shareTemplate: '[referral_code] [share_link]', ...config }, 0]
            : [undefined, 0]
      // Addresses not handled above, the station and the rewards among them, get a successful
      // envelope without results. For the station that counts as a failure.
      return HttpResponse.json({ status: '200', data: { results, pagination: { totalRecords: total } } })
    }),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage(type, args)
  // Counts requests so far whose address contains the part, including those that were made to
  // fail.
  const asked = (part: string) => requests.filter(({ url }) => url.includes(part)).length
  return { host, asked }
}

/**
 * The prefix "Mã đơn hàng: " is 13 characters long, so the slice leaves the bare order id.
 */
const shownOrders = () =>
  page
    .getByText(/^Mã đơn hàng: /)
    .elements()
    .map((line) => line.textContent?.slice(13))

/** As a finger would, until the list has nothing more to give. */
const scrollDown = () => {
  // Panels that are `inert` are skipped, so the list of the other tab is never scrolled by
  // mistake.
  const scroller = [...document.querySelectorAll('[role=tabpanel]:not([inert]) .overflow-y-auto')].at(-1)
  scroller?.dispatchEvent(new WheelEvent('wheel', { deltaY: 500, bubbles: true }))
  scroller?.scrollBy(0, 3000)
}

test('a filtered history stays filtered and whole over a swipe and a failed page', async () => {
  const { asked } = await open({ type: 'commissions' }, { failing: ['page=2'] })
  await button('Bộ lọc').click()
  await button('Đã hủy').click()
  await button('Tìm kiếm').click()
  // Choosing a status must lead to exactly one filtered request once the search is confirmed.
  await expect.poll(() => asked('status=5')).toBe(1)
  await expect.element(text('Mã đơn hàng: C10')).toBeInTheDocument()

  await tab('Giới thiệu bạn').click()
  await expect.element(text('Lan')).toBeVisible()
  await tab('Xem tiền thưởng').click()
  await expect.element(text('Mã đơn hàng: C10')).toBeInTheDocument()
  // One request for the unfiltered first page and one for the filtered. Going to the other tab and
  // back must add none.
  expect(asked('/commissions')).toBe(2)

  await expect
    .poll(() => {
      // Scrolls again on each attempt, since a single scroll may come before the list is ready to
      // ask for its next page.
      scrollDown()
      return button('Thử lại').elements().length
    })
    .toBe(1)
  // The failed page must leave the first ten orders in place.
  expect(shownOrders()).toHaveLength(10)
  await button('Thử lại').click()
  await expect
    .poll(() => {
      scrollDown()
      return shownOrders().length
    })
    .toBe(23)
  // Compares the ids in order, which a page loaded twice or skipped would upset even if the count
  // came out right.
  expect(shownOrders()).toEqual(Array.from({ length: 23 }, (_, at) => `C${at + 1}`))
})

test('the filter opens once, however often it is tapped', async () => {
  await open({ type: 'commissions' })
  await expect.element(button('Bộ lọc')).toBeVisible()
  // Clicks on the element itself follow each other at once. Awaited clicks through the locator
  // could let the dialog open in between, and the second tap would prove nothing.
  const filter = button('Bộ lọc').element() as HTMLElement
  filter.click()
  filter.click()
  await expect.element(button('Tìm kiếm').first()).toBeVisible()
  expect(page.getByRole('dialog').elements()).toHaveLength(1)
})

test('a first page that fails is no empty list', async () => {
  await open({ type: 'commissions' }, { failing: ['/commissions'] })
  await expect.element(text('Có lỗi hệ thống. Vui lòng thử lại sau.')).toBeVisible()
  // Checked only after the error is visible, when the first load is known to have ended.
  expect(text('Bạn chưa có lịch sử nhận thưởng').elements()).toEqual([])
  await button('Thử lại').click()
  await expect.element(text('Mã đơn hàng: C1')).toBeInTheDocument()
})

test('nothing is shared before the invitation has come', async () => {
  await open({}, { failing: ['/configurations'], config: { referralShareLink: 'https://ref.example/x' } })
  // The invited user comes from another request. Seeing her proves that the page is up, so the
  // missing share button is not merely late.
  await expect.element(text('Lan')).toBeVisible()
  expect(button('Zalo').elements()).toEqual([])
  await button('Thử lại').click()
  await expect.element(text('https://ref.example/x')).toBeVisible()
})

test('who loses the connection on the page is told', async () => {
  const { host } = await open()
  await expect.element(text('Lan')).toBeVisible()
  await host.call('/connectivity_status', 'changed', 'none')
  await expect.element(text('Kiểm tra kết nối mạng và thử lại bạn nhé.')).toBeVisible()
})

test('without a code or a station, the partner’s own link is still there to share', async () => {
  const referralShareLink = 'https://ref.example/x'
  // The station fails here because `open` gives it no results. `fetchPartnerConfig` then falls
  // back on the configuration, as that has a `referralShareLink`.
  const { host, asked } = await open({}, { config: { referralCode: '', referralShareLink } })
  await expect.element(text(referralShareLink)).toBeVisible()
  expect(asked('/Station/info')).toBe(1)
  await button('Zalo').click()
  await expect.poll(() => host.callsOf('zalo_share')).toMatchObject([{ url: referralShareLink }])
})

test.each([
  { share: 'Success', told: 1 },
  { share: 'Chưa cài Zalo', told: 0 },
])('Zalo gets the partner’s invitation, and answers "$share"', async ({ share, told }) => {
  const config = { referralLink: 'https://ref.example', zmaShareLink: 'https://zma.example/MAI' }
  const { host } = await open({ sourcePageId: 'menu' }, { share, config })
  await button('Zalo').click()
  await expect
    .poll(() => host.callsOf('zalo_share'))
    .toEqual([
      { appName: 'Đối tác Zorvo', msg: 'MAI https://zma.example/MAI', url: 'https://zma.example/MAI' },
    ])
  // An answer other than 'Success' is shown to the partner as it came. Waiting for it also means
  // the answer was handled before events are counted; otherwise a count of 0 would pass too early.
  if (told === 0) await expect.element(text(share)).toBeVisible()
  const sharings = async () =>
    (await eventsAt(host)).filter(
      ([, name, { action }]) => name === 'og_partner_invitefriend' && action === 'share_zalo',
    ).length
  await expect.poll(sharings).toBe(told)
})

test('an unknown reward is told of once, and leads to the invitation', async () => {
  // The mock has no results for `/rewards/x`, which `fetchReward` reports as a success with
  // nothing in it, not as a failure.
  await open({ commissionDetailId: 'x' }, { type: 'partnerReward' })
  await expect.element(button('Đồng ý')).toBeVisible()
  expect(page.getByRole('dialog').elements()).toHaveLength(1)
  await button('Đồng ý').click()
  await expect.element(text('Mời bạn bè tại đây')).toBeVisible()
  // Polled because the dialog may still be on its way out when the invitation appears.
  await expect.poll(() => page.getByRole('dialog').elements()).toEqual([])
})
