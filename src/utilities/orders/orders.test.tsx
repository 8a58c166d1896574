/*
 * Walks a buyer through the order pages in a real browser, against canned answers, finding things
 * by role, label and visible text. Each test begins with open(), which links a wallet, resets the
 * navigator and renders it. The test then opens a page by name and may add an answer that takes
 * the place of a canned one. The requests gathered meanwhile let it check what was sent as well as
 * what is shown.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import orders from 'sandbox/answers/utilities/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { openPage } from '../base/utility-pages'

// They load when they are opened; that takes none of a test's time.
beforeAll(() =>
  Promise.all([
    import('./list/order-history-page'),
    import('./list/filter-sheet'),
    import('./detail/order-detail-page'),
    import('./cards/bought-cards-page'),
  ]),
)

/** A buyer with a linked wallet, in the utilities. */
async function open() {
  // One user record goes into both the session and the final user before anything is rendered, so
  // the pages find a linked buyer from the start.
  const merchantUser = UserInfo.make({ userId: 'mai', accessToken: 'mai' })
  session.user.update(merchantUser)
  const user = { userStatus: 'Linked' as const, merchantUser, tirselUserToken: 'u' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  fakeHost()
  // The navigator outlives a test, and the tests end with pages still on it, so each starts again
  // from a single plain page.
  rootNavigator.restart(<p>Tiện ích</p>)
  const { requests, add } = answerWith(...orders, ...help, ...buyer)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // The filter runs at the call, so a test sees the requests made up to that moment.
  return { add, sentTo: (path: string) => requests.filter(({ url }) => url.includes(path)) }
}

/**
 * Without `exact`, a name would also match as part of a longer one, and a click needs a single
 * match.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Both helpers answer with HTTP 200; the body's `error.status` tells an agreed request (1) from a
 * refused one (0).
 */
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

test('cards behind a code: too late, wrong, right; and a mark and a code that the service refuses', async () => {
  const { add, sentTo } = await open()
  // A lifetime of 0 makes the first code expire at once. `once` leaves the next request to the
  // canned answer, which is why trying again enables the field.
  add(http.get('*/orders/otp/OH1', () => good({ key: 'first', ttl: 0 }), { once: true }))
  void openPage('orderDetail', { orderId: 'OH1' })
  await button('Xem chi tiết').click()
  await expect.element(page.getByText(/Thời gian nhập mã OTP đã hết/)).toBeVisible()
  const code = page.getByLabelText('Mã xác thực')
  await expect.element(code).toBeDisabled()
  await button('Thử lại').click()
  await expect.element(code).toBeEnabled()
  // No button is pressed after typing: the complete code is sent by itself.
  await userEvent.type(code, '000000')
  await expect.element(page.getByText('Mã OTP không đúng.')).toBeVisible()
  await button('Thử lại').click()
  await expect.element(code).toHaveValue('')
  await userEvent.type(code, '123456')

  const card = page.getByRole('listitem', { name: 'Thẻ 10009876542' })
  await card.getByRole('button', { name: 'Đánh dấu mã thẻ' }).click()
  await button('Đánh dấu đã dùng').click()
  // The refused mark must leave the card usable, so its send button stays enabled; in the next
  // test an accepted mark disables it.
  await expect.element(page.getByText('Chưa đánh dấu được thẻ này.')).toBeVisible()
  await expect.element(card.getByRole('button', { name: 'Gửi thẻ' })).toBeEnabled()
  const codes = sentTo('/orders/otp/')
  // The GETs are the expired code and its replacement, the POSTs the wrong and the right entry.
  // Trying again after a wrong entry only empties the field; if it asked for a new code, there
  // would be a third GET.
  expect(codes.map(({ method }) => method)).toEqual(['GET', 'GET', 'POST', 'POST'])

  // Added without `once`, this refusal stands for the rest of the test.
  add(http.get('*/orders/otp/OH1', () => refused('Bạn đã yêu cầu quá nhiều mã.')))
  rootNavigator.pop()
  await button('Xem chi tiết').click()
  await expect.element(page.getByText('Bạn đã yêu cầu quá nhiều mã.')).toBeVisible()
})

test('a card that was marked is still marked when its page is opened again', async () => {
  await open()
  void openPage('orderDetail', { orderId: 'OH2' })
  await button('Xem chi tiết').click()
  await button('Đánh dấu mã thẻ').click()
  await button('Đánh dấu đã dùng').click()
  await expect.element(button('Gửi thẻ')).toBeDisabled()
  // Only the top page goes away and the order stays below it. The cards page is then opened
  // afresh, so the disabled button shows that the mark is kept outside that page.
  rootNavigator.pop()
  await button('Xem chi tiết').click()
  await expect.element(button('Gửi thẻ')).toBeDisabled()
})

test('the orders of today: the whole day is asked for, and a failed list is no empty one', async () => {
  const { add, sentTo } = await open()
  void openPage('orderHistory', { tab: 'billing' })
  await expect.element(page.getByRole('tab', { name: 'Hóa đơn' })).toHaveAttribute('aria-selected', 'true')
  await expect.element(page.getByText('Điện lực Hà Nội')).toBeVisible()

  // Added only after the first list is on screen, or that list would use up the failure. It is a
  // network error for one request, so the filtered list fails and the retry reaches the canned
  // answer.
  add(http.post('*/sales/v2/orders/history', () => HttpResponse.error(), { once: true }))
  await button('Bộ lọc chi tiết').click()
  // Only the end date is chosen at first, to see that applying the filter asks for a start date.
  await page.getByLabelText('Ngày kết thúc').click()
  await button('OK').click()
  await button('Áp dụng').click()
  await expect.element(page.getByText('Vui lòng chọn ngày bắt đầu')).toBeVisible()
  // Nobody turns the wheels: they show today.
  await page.getByLabelText('Ngày bắt đầu').click()
  await button('OK').click()
  await button('Áp dụng').click()
  await button('Thử lại').click()
  await expect.element(page.getByRole('heading', { name: 'Chưa có giao dịch' })).toBeVisible()

  // The last request is the retry, so this also shows that the chosen dates are sent again after a
  // failure.
  const body = readMap(sentTo('/orders/history').at(-1)?.body)
  const [from, to] = [Number(body.from), Number(body.to)]
  // Both ends belong to the day: from its first millisecond to its last is 86,399,999 ms, one less
  // than 24 hours.
  expect(to - from).toBe(86_400_000 - 1)
  // Midnight in Vietnam (UTC+7) is 17:00 UTC of the day before. Adding seven hours makes the UTC
  // text read 00:00 exactly when `from` is a local midnight.
  expect(new Date(from + 7 * 3_600_000).toISOString()).toMatch(/T00:00:00.000Z$/)
  expect(from <= Date.now() && Date.now() <= to).toBe(true)
})
