/*
 * Runs the whole profile page in a browser, with a fake host and intercepted requests in place of
 * the real ones. Session, preferences and navigator are shared by the tests, so the user and the
 * preferences are set anew before each test and open() restarts the navigator. A test prepares
 * what differs, calls open(), and then checks the screen, the top route, the requests or the calls
 * the host received.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { buyerPreferences } from '@/common/session/buyer'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'

addPages('ogReferralBuyer', 'ogUserRatingPage', 'ReferralRedeemBottomSheet')

beforeEach(() => {
  preferences.clear()
  // Has to follow clear(), which would wipe it. With the flag set, the utilities count as
  // explained, so no dialog for them covers the page in the other tests.
  preferences.set(utilitiesExplained, true)
  // Shorter than the name the fake host gives in open(), so a heading with the full name proves
  // that the host's answer has arrived.
  session.user.update(UserInfo.make({ accessToken: 'token', fullName: 'Mai' }))
})

/**
 * The same key as in show-guidance.ts, written out again; the two must stay equal.
 */
const utilitiesExplained = 'key_show_guidance_utility_c2c'
/**
 * Two lines of text make the row taller, so that a number of them push later items off the screen.
 */
const filler = { name: 'Khác', sub_name: 'Dòng<br>Dòng' }

interface Opening {
  /**
   * They go into a single group of type 'loyalty', the one where showGuidance looks for the
   * utilities.
   */
  items?: readonly JsonObject[]
  user?: JsonObject
  /**
   * Spread last and only at the top level: a `profile` given here replaces the default one whole,
   * tier_name included.
   */
  config?: JsonObject
  /** Whether the host wants the settings of notifications explained. */
  guidance?: boolean
}

/** What the host makes of the next attempts to sign out. */
const signOuts: boolean[] = []

/**
 * Sets up host and server before the page opens, because the page asks both as soon as it is
 * mounted.
 */
async function open({ items = [], user = {}, config = {}, guidance = false }: Opening = {}) {
  const host = fakeHost({
    '/channel/og': {
      actionGetUserInfo: { access_token: 'token', full_name: 'Nguyễn Thị Mai', ...user },
      // Takes the next planned result, and succeeds once the list is empty. `??` lets a planned
      // false through, where `||` would turn it into true. The host answers in text, hence String.
      actionLogOut: () => ({ logout_result: String(signOuts.shift() ?? true) }),
      actionTakeNotificationGuidance: guidance,
      actionScanQRCode: null,
    },
    '/channel/router': { actionGoToTirsel: {} },
  })
  // The handler for everything else stands last, since the first match answers; it makes requests
  // that no test planned for fail. The second order tab has no total on purpose.
  const services = answerWith(
    http.get('*/api/v1/profile', () =>
      ogAnswer({ profile: { tier_name: 'HẠNG VÀNG' }, menu: [{ type: 'loyalty', items }], ...config }),
    ),
    http.get('*/order/list/tab', () =>
      ogAnswer({
        data: [
          { label: 'Đang xử lý', value: 'a', total: '120' },
          { label: 'Lịch sử', value: 'b' },
        ],
      }),
    ),
    http.all('*', () => HttpResponse.error()),
  )
  // Gives the profile a page to lie on, so that a test can pop it and open it again.
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const closed = openPage('ogProfile')
  // `closed` settles when the page closes, so it is wrapped in the object. Returned by itself, the
  // promise would be awaited by the callers of open(), who would then wait for the page to go
  // away.
  return { ...services, host, closed }
}

/**
 * A string also matches part of a name. The order tabs need that, because their count, such as
 * 120, is part of the button's text.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name })
const top = () => rootNavigator.top?.name

// What isn't a number, be it empty or 'x1', falls back to region 1.
test.each([
  ['12', '12'],
  ['', '1'],
  ['x1', '1'],
])('a station of region "%s" asks for region %s', async (regionId, sent) => {
  // Must be set before open(), whose first requests already carry the region.
  session.grelbyStation.update(GrelbyStationInfo.make({ regionId }))
  const { requests } = await open()
  await vi.waitFor(() => expect(requests.some(({ url }) => url.includes(`region_id=${sent}`))).toBe(true))
})

test('without network, the page is as it was last time', async () => {
  const { host } = await open({ items: [{ name: 'Quét mã QR', badge: null }] })
  await expect.element(button('Quét mã QR')).toBeVisible()
  await expect.element(page.getByRole('heading', { name: 'Nguyễn Thị Mai' })).toBeVisible()
  // The tier name 'HẠNG VÀNG' from the default answer reaches analytics as 'Gold', by way of
  // trackRank.
  expect(await eventsAt(host)).toContainEqual([
    'firebase',
    'og_profile',
    expect.objectContaining({ source_page_id: 'og_home', rank: 'Gold' }),
  ])

  // From here on every request fails, so what the second visit shows can only have been kept from
  // the first.
  rootNavigator.pop()
  answerWith(http.all('*', () => HttpResponse.error()))
  void openPage('ogProfile')
  await expect.element(button('Quét mã QR')).toBeVisible()
  await expect.element(button('Đang xử lý')).toHaveTextContent('120')
})

test('what nobody knows from last time can be asked for once more', async () => {
  const { add } = await open({ items: [{ name: 'Quét mã QR' }] })
  await expect.element(button('Quét mã QR')).toBeVisible()
  await expect.element(button('Đang xử lý')).toBeVisible()
  rootNavigator.pop()
  // Without this the saved answers would fill the page and hide the failures. Each failure below
  // is used up by one request, after which the handlers from open() answer the retries.
  preferences.clear()
  add(
    http.get('*/api/v1/profile', () => HttpResponse.json({ code: 1 }), { once: true }),
    http.get('*/order/list/tab', () => HttpResponse.error(), { once: true }),
  )
  void openPage('ogProfile')
  // Both parts have failed and offer the same button; the order tabs come first on the page. Once
  // they are loaded, the menu's button is the only one left, so the next click needs no first().
  await button('Thử lại').first().click()
  await expect.element(button('Đang xử lý')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(button('Quét mã QR')).toBeVisible()
})

test.each([
  ['order', 'ogOrderList'],
  ['referral_sharing', 'ogReferralBuyer'],
  ['referral_code', 'ReferralRedeemBottomSheet'],
  ['notification', 'ogSettingNotifications'],
  ['order_evaluation', 'ogUserRatingPage'],
  ['membership_package', 'ogEconomyPackList'],
])('the item "%s" opens %s', async (type, name) => {
  await open({ items: [{ type, name: 'Mục' }] })
  await button('Mục').click()
  await expect.poll(top).toBe(name)
})

test('after a look at paying later, the page asks the server anew', async () => {
  const { host, requests } = await open({
    items: [{ type: 'pay_later', name: 'Trả sau', payload: 'm', deeplink: '/vi' }],
    config: { profile: { avatar: 'a.png' } },
  })
  // One request comes from opening the page, so the 2 expected below means exactly one more after
  // the tap.
  const asked = () => requests.filter(({ url }) => url.includes('/profile')).length
  await button('Trả sau').click()
  await expect.poll(asked).toBe(2)
  const params = { merchant_token: 'm', deep_link: '/vi', avatar_grelby_paylater: 'a.png' }
  expect(host.callsOf('actionGoToTirsel')).toEqual([[{ params }]])
})

test('an item with a message tells why it can’t be used', async () => {
  await open({ items: [{ type: 'qr', name: 'Quét', sub_name: 'Nhanh', message: 'Đang <b>bảo trì</b>' }] })
  await expect.element(page.getByText('bảo trì')).toBeVisible()
  await expect.element(button('Quét')).toBeDisabled()
  // The message takes the place of the sub name.
  expect(page.getByText('Nhanh').elements()).toEqual([])
})

test('only who confirms it is signed out, and leaves nothing behind', async () => {
  const { host, closed } = await open({ items: [{ name: 'Quét mã QR' }] })
  await expect.element(button('Quét mã QR')).toBeVisible()
  await button('Đăng xuất').click()
  await button('Huỷ').click()
  expect(session.user.state?.accessToken).toBe('token')

  // The page's button and the one that confirms share a name; the dialog's comes last.
  const signOut = async () => {
    await button('Đăng xuất').click()
    await button('Đăng xuất').last().click()
  }
  // Only the first attempt is planned to fail; the second finds the list empty and succeeds.
  // Cancelling before asked the host nothing, hence two calls in the end.
  signOuts.push(false)
  await signOut()
  await expect.element(page.getByText('Chưa đăng xuất được. Bạn vui lòng thử lại nhé.')).toBeVisible()
  expect(session.user.state?.accessToken).toBe('token')
  await signOut()
  expect(await closed).toBe(1)
  expect(host.callsOf('actionLogOut')).toHaveLength(2)
  expect(session.user.state).toBeUndefined()
  expect(['user_profile', 'order_list_tab'].filter(buyerPreferences.has)).toEqual([])
})

test('the question for the date of birth goes away with the answer', async () => {
  await open({
    user: { should_update_dob: 'true' },
    config: { update_dob_suggestion: { title: 'Sinh nhật?', button: { label: 'Nhập ngày sinh' } } },
  })
  await button('Nhập ngày sinh').click()
  await expect.poll(top).toBe('ogBirthdayUpdatingPage')
  const [birthday] = rootNavigator.state.filter(({ name }) => name === 'ogBirthdayUpdatingPage')
  // Stands in for the buyer filling in the date: the page closes with the result that the profile
  // waits for.
  if (birthday) rootNavigator.close(birthday, { isUpdated: true })
  await expect.poll(() => page.getByText('Sinh nhật?').elements()).toEqual([])
})

test('when the host wants it, the settings of notifications are explained once, wherever they stand', async () => {
  const { host } = await open({
    guidance: true,
    items: [...Array(20).fill(filler), { type: 'notification', name: 'Thông báo' }],
    config: { setting_notification_guidance: { title: 'Chọn thông báo' } },
  })
  await expect.element(page.getByRole('heading', { name: 'Chọn thông báo' })).toBeInViewport()
  const lit = button('Xem mục này').element().getBoundingClientRect()
  // `exact` keeps the title 'Chọn thông báo' out. The text must lie strictly within the lit area,
  // which covers the whole row with its padding.
  const item = page.getByText('Thông báo', { exact: true }).element().getBoundingClientRect()
  expect(item.top > lit.top && item.bottom < lit.bottom).toBe(true)
  await button('Xem mục này').click()
  await expect.poll(top).toBe('ogSettingNotifications')
  expect(host.callsOf('actionTakeNotificationGuidance')).toHaveLength(1)
})

test('the utilities are explained once on a phone', async () => {
  preferences.remove(utilitiesExplained)
  const items = [{ type: 'utility', name: 'Tiện ích', tooltip_message: 'Nạp tiền tại đây' }]
  await open({ items })
  await expect.element(page.getByText('Nạp tiền tại đây')).toBeInViewport()
  await page.getByTestId('close_speacial_label').click()
  // Can be clicked only once the explanation no longer covers the page.
  await button('Xem tất cả').click()
  expect(preferences.flag(utilitiesExplained)).toBe(true)
})
