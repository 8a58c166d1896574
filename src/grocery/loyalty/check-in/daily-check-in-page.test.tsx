/*
 * Runs the check-in page against mocked server answers and a fake host. The helpers build the
 * landing page, a board that remembers whether today's gift was taken, and the wallet and goods
 * around it. Each test opens a page with these answers, acts as the buyer would, and checks what
 * is shown, what was requested or where navigation ended.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

addPages('ogHomeV2')

const landing = (data: JsonObject) => http.get('*/daily-checkin/landing-page', () => ogAnswer(data))
/**
 * The page has no case for BannerWidget and draws nothing for it. The other two carry different
 * queries, one for the board and one for the goods.
 */
const widgets = [
  { type: 'BannerWidget' },
  { type: 'DailyCheckInWidget', params: 'c=1' },
  { type: 'ProductListWidget', params: 'p=1', title: { text_name: 'Món ngon' } },
]

/** So many days, the fourth of which is today. */
function board({ count = 4, ...more }: JsonObject & { count?: number } = {}) {
  // Belongs to one call of board, so tests don't share it. The check-in below sets it, and later
  // answers of the board tell of it too.
  let isReceived = false
  // A function, so that each request sees the present state. Before the check-in, days 1 to 3 are
  // received and day 4 is current but not received; later days are neither. What the caller adds
  // comes last and wins over the defaults.
  const data = () => ({
    button_label: isReceived ? 'Mai nhé' : 'Nhận quà',
    is_show_remind_widget: '1',
    gifts: Array.from({ length: count }, (_, day) => ({
      ...{ label: `Ngày ${day + 1}`, value: '500' },
      ...{ is_current: String(day === 3), is_received: String(day < 3 || (day === 3 && isReceived)) },
    })),
    ...more,
  })
  return [
    http.get('*/daily-checkin/checkin-board', () => ogAnswer(data())),
    http.post('*/daily-checkin/check-in', () => {
      isReceived = true
      return ogAnswer(data())
    }),
  ]
}

/**
 * Twenty goods make the page long enough to scroll the list up to the bar.
 */
const others = [
  http.get('*/grelby-wallet/balance', () => ogAnswer({ amount: '12.000đ' })),
  http.get('*/product/collection/list', () =>
    ogAnswer({
      list: Array.from({ length: 20 }, (_, id) => ({ product_id: `${id}`, product_name: `Hàng ${id}` })),
      collection_info: { title: 'Áp dụng' },
    }),
  ),
]

test('a stranger signs in, gets the gift, and is pointed to the reminder', async () => {
  const guidance = { title: 'Bật nhắc nhé', message: 'Mỗi sáng' }
  const { screen, asked } = await openCatalogue(
    'diem-danh-nhan-tien',
    landing({ widget_configs: widgets, description: '<p>Mỗi ngày một lần</p>' }),
    ...board({ reminder_guidance: guidance }),
    ...others,
  )
  const receive = screen.getByRole('button', { name: 'Nhận quà' })
  await expect.element(receive).toBeVisible()
  // One entry also shows that the landing page was asked for just once so far.
  expect(asked('/landing-page', 'station_code')).toEqual(['HN1'])

  // The host reads this at each call, so the same fake first refuses the login and later grants
  // it.
  let isWilling = false
  const user = { user_id: '7', access_token: 'token' }
  const host = fakeHost({
    '/channel/og': { actionLoginEvent: () => isWilling, actionGetUserInfo: () => isWilling && user },
  })
  await receive.click()
  // Waits for the refused login to reach the host before the answer is changed. Otherwise the
  // first click might already succeed.
  await vi.waitFor(() => expect(host.callsOf('actionLoginEvent')).toHaveLength(1))
  isWilling = true
  await receive.click()
  await expect.element(screen.getByRole('button', { name: 'Mai nhé' })).toBeDisabled()
  // Two clicks but one request: the refused login kept the first from reaching the server.
  expect(asked('/check-in')).toHaveLength(1)
  const told = screen.getByRole('dialog', { name: 'Bật nhắc nhé' })
  // The page scrolls to the card before it shows the guidance, so the dialog has to be waited for.
  await expect.element(told).toBeVisible()
  await told.getByRole('button', { name: 'Đóng' }).click()
  await expect.element(told).not.toBeInTheDocument()

  await screen.getByRole('button', { name: 'Thể lệ chương trình' }).click()
  await expect.element(screen.getByText('Mỗi ngày một lần')).toBeVisible()
})

test('the reminder is turned on when the buyer comes back from the settings', async () => {
  // The buyer has a token from the start, as the fake host of this test answers no login.
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const reminded = vi.fn()
  const { screen } = await openCatalogue(
    'diem-danh-nhan-tien',
    landing({ widget_configs: widgets }),
    ...board({
      notification_config_alert: {
        title: 'Cho phép nhé',
        actions: [{ label: 'Cho phép', action_type: 'notification_on' }],
      },
    }),
    http.post('*/daily-checkin/remind-me', async ({ request }) => {
      reminded(await request.json())
      return ogAnswer({ message_remind: 'Sẽ nhắc', action: { label: 'Mua đi', action_type: 'buy_now' } })
    }),
    ...others,
  )
  await expect.element(screen.getByRole('switch')).toBeVisible()
  // Opening the settings changes this, and the next permission check reads the new value.
  let permission = 'deniedForever'
  fakeHost({
    '/permissions': { check: () => permission },
    '/device-settings': {
      open: () => {
        permission = 'granted'
        return true
      },
    },
  })
  await screen.getByRole('switch').click()
  await screen.getByRole('dialog').getByRole('button', { name: 'Cho phép' }).click()
  await expect.element(screen.getByRole('switch')).toBeChecked()
  // The nested list stands for exactly one call with one argument, so a second request would fail
  // the test.
  await vi.waitFor(() => expect(reminded.mock.calls).toEqual([[{ is_remind_me: true }]]))

  // What the message offers: the goods, below a bar that now has the wallet in it.
  await screen.getByRole('button', { name: 'Mua đi' }).click()
  const products = screen.getByRole('region', { name: 'Món ngon' }).element()
  // 56 is the scroll margin that the page gives the goods, with no safe area inset. Polling waits
  // for the animation, and rounding allows for fractions of a pixel.
  await expect.poll(() => Math.round(products.getBoundingClientRect().top)).toBe(56)
  // No space stands between name and amount, because a margin separates them on the screen.
  await expect.element(screen.getByRole('banner')).toHaveTextContent('Ví Grelby12.000đ')
  await expect.element(screen.getByText('Sẽ nhắc')).not.toBeInTheDocument()
})

test('more days than fit are scrolled to today, with the last one in sight', async () => {
  const { screen } = await openCatalogue(
    'diem-danh-nhan-tien',
    landing({ widget_configs: widgets }),
    ...board({ count: 9 }),
    ...others,
  )
  const day = (number: number) => screen.getByRole('button', { name: `Ngày ${number}` }).element()
  await expect.element(screen.getByRole('button', { name: 'Ngày 4' })).toBeVisible()
  const list = day(4).closest('ol')
  // The distance between the same edges of a tile and the list. A list at 16 and a tile at 16.4
  // give 0.4, which passes as less than 1.
  const gap = (side: 'left' | 'right', of: Element) =>
    Math.abs(of.getBoundingClientRect()[side] - (list?.getBoundingClientRect()[side] ?? 0))
  // Polls until the scrolling has brought today to the left edge; after that the right edge can be
  // read once.
  await expect.poll(() => gap('left', day(4))).toBeLessThan(1)
  expect(gap('right', day(9))).toBeLessThan(1)
})

test('a page that can’t be loaded is tried again, and back leads a buyer from outside to the home', async () => {
  // Begins on another page, so that going back to the home differs from merely returning to the
  // page below.
  const { screen, answerNow } = await openCatalogue(
    'gio-hang',
    http.get('*/landing-page', () => ogRefusal('Lỗi')),
    ...others,
  )
  void openPage('ogDailyCheckInPage', { isFromDeeplink: true })
  await expect.element(screen.getByText('Không tải được dữ liệu.')).toBeVisible()
  // This answer succeeds but has no widgets, so the page shows the error it brings instead of
  // blocks.
  answerNow(landing({ error: { error_title: 'Chưa bắt đầu' } }))
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Chưa bắt đầu' })).toBeVisible()
  await screen.getByRole('button', { name: /Quay lại|Trở/ }).click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
})
