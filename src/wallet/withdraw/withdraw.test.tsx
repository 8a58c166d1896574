/*
 * Walks through whole withdrawals in a browser, from the amount page to the result, against mocked
 * answers. A directly linked bank is confirmed through `/bankLink/finish-withdraw`, any other
 * account through `/withdraw/confirm`, and the tests watch the one that fits. Much of it concerns
 * an unknown outcome: a lost or outstanding answer must lead to a look-up and not to a second
 * payment. Handlers passed to `add` bring about such answers, and faked timers shorten the
 * waiting.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import limits from 'sandbox/answers/wallet/limits'
import passwords from 'sandbox/answers/wallet/passwords'
import transfer from 'sandbox/answers/wallet/transfer'
import answers from 'sandbox/answers/wallet/withdraw'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { refreshProfile } from '../base/session/session-api'
import { openPage, openPageAlone } from '../base/wallet-pages'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()

// Promises and other timers stay real, and the fake clock also moves by itself. The returned
// function runs after each test.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  return () => void vi.useRealTimers()
})

/**
 * The profile must be loaded before the page opens: the balance is read from it, and counts as 0
 * while it is absent.
 */
async function start() {
  const phone = await walletPhone([...answers, ...limits, ...passwords, ...transfer])
  await refreshProfile()
  return phone
}

const sent = (requests: readonly { url: string; body: unknown }[], path: string) =>
  requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)

/**
 * Presses through two pages, the amount page and the confirmation, and stops where a code is asked
 * for. `first()` is needed because a bank's name may stand in several places.
 */
async function withdraw(amount: string, bank: string | RegExp) {
  await page.getByRole('textbox', { name: 'Số tiền' }).fill(amount)
  await page.getByText(bank).first().click()
  await button('Rút tiền').click()
  await button('Xác nhận').click()
}

test('where the last answer is lost, the withdrawal is looked up, and the app hears of it once', async () => {
  const { host, requests, add } = await start()
  // The network error leaves open whether the money moved, while the look-up says that it did.
  // Months count from 0 in `Date.UTC`, so 2 is March and the page shows 05/03/2026.
  add(
    http.post('*/bankLink/finish-withdraw', () => HttpResponse.error()),
    http.get('*/transactions/show', () =>
      walletAnswer({ createdDate: Date.UTC(2026, 2, 5, 3), clearStatusList: [{ statusType: 'finish' }] }),
    ),
  )
  void openPageAlone('withdraw', {})
  await withdraw('250000', /Techcombank/)
  const pin = page.getByLabelText('Mã xác thực', { exact: true })
  await pin.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('bạn còn 2 lần thử')
  // The wrong code was refused before this request, so nothing that moves money has gone out yet.
  expect(sent(requests, '/finish-withdraw')).toEqual([])
  await pin.fill('123456')
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  // Trying again is not offered while the outcome is unknown, since that could pay twice.
  await expect.element(button('Thực hiện lại')).not.toBeInTheDocument()
  await button('Chi tiết giao dịch').click()
  await expect.element(page.getByText('Miễn phí')).toBeVisible()
  expect(sent(requests, '/finish-withdraw')).toHaveLength(1)
  // Lets the timer of the look-up fire; the finished state comes from there, not from the lost
  // answer.
  vi.advanceTimersByTime(2000)
  await expect.element(page.getByText('Hoàn tất')).toBeVisible()
  await expect.element(page.getByText(/05\/03\/2026/)).toBeVisible()
  // Checked again after the look-up: the single entry shows that finding out the outcome sent no
  // second request. `cardOneClickID` carries the account's `bankListID`.
  expect(sent(requests, '/finish-withdraw')).toMatchObject([
    { amount: 250_000, bankID: 4, cardOneClickID: 9004, confirmationType: 3, otp: '123456', password: null },
  ])

  rootNavigator.back()
  // Two quick presses must still give the host a single `actionCloseScreen`, which the list with
  // one call checks.
  await button('Về màn hình chính').dblClick()
  await vi.waitFor(() =>
    expect(host.callsOf('actionCloseScreen')).toEqual([
      [{ error_code: 1, pay_withdraw_id: expect.any(Number), error_message: '' }],
    ]),
  )
})

test('an account is linked by its number under the bank’s name, and gets the money', async () => {
  const { requests } = await start()
  void openPage('withdraw')
  await button('Thêm tài khoản').click()
  // Typed without accents, the bank's name must still be found.
  await page.getByRole('searchbox').fill('a chau')
  await button('ACB').click()
  await page.getByRole('textbox', { name: 'Số tài khoản' }).fill('123456789')
  await button('Tiếp tục').click()
  const account = page.getByRole('radio', { name: /ACB.*6789/ })
  // Nobody picked this account: after linking, the page drops the earlier choice and falls back to
  // the newest one.
  await expect.element(account).toBeChecked()
  expect(sent(requests, '/add-link-bank')).toMatchObject([
    { BankID: 17, AcctNo: '123456789', AcctName: 'Nguyễn Thị Mai' },
    { BankID: 17, AcctNo: '123456789', AcctName: 'NGUYEN THI MAI' },
  ])

  // The page shows what leaves the wallet: 100.000 plus a fee of 3.300 makes 103.300.
  await withdraw('100000', /ACB/)
  await expect.element(page.getByText('103.300đ')).toBeVisible()
  await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
  // The clock is moved only after the confirmation has gone out; otherwise the jump could pass
  // before there is a look-up to wait for.
  await vi.waitFor(() => expect(sent(requests, '/withdraw/confirm')).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(2500)
  await expect.element(page.getByText('Ngân hàng đang xử lý yêu cầu của bạn.')).toBeVisible()
  await button('Về màn hình chính').click()
  expect(rootNavigator.state.map(({ name }) => name)).toEqual(['app_in_app_home'])
})

test('a refused withdrawal can be tried again with what was typed', async () => {
  const { add } = await start()
  // A refusal is a definite answer, unlike a lost one, so here a new attempt is offered.
  add(http.post('*/bankLink/finish-withdraw', () => walletRefusal(31, 'Số dư không đủ')))
  void openPage('withdraw')
  await withdraw('150000', /Techcombank/)
  await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
  await expect.element(page.getByText('Số dư không đủ')).toBeVisible()
  await button('Thực hiện lại').click()
  // The amount page kept its state beneath the later pages; 150000 is shown with its separator.
  await expect.element(page.getByRole('textbox', { name: 'Số tiền' })).toHaveValue('150.000')
  await expect.element(page.getByRole('radio', { name: /Techcombank/ })).toBeChecked()
})

test('a withdrawal whose answer is awaited is asked about before the same is sent again', async () => {
  const { requests, add } = await start()
  // This promise never settles, so the request stays open for the whole test. The look-up answers
  // "fail" at once, which must not count while the request can still succeed.
  add(
    http.post('*/bankLink/finish-withdraw', () => new Promise<never>(() => {})),
    http.get('*/transactions/show', () => walletAnswer({ clearStatusList: [{ statusType: 'fail' }] })),
  )
  void openPage('withdraw')
  await withdraw('150000', /Techcombank/)
  await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
  await vi.waitFor(() => expect(sent(requests, '/finish-withdraw')).toHaveLength(1))
  // Goes back to the amount page with the request still under way, as a user who loses patience
  // would.
  rootNavigator.popUntil(({ name }) => name === 'withdraw')
  await withdraw('150000', /Techcombank/)
  await button('Xem lần trước').click()
  // Even after 15 seconds the withdrawal is shown as pending, not as failed.
  await vi.advanceTimersByTimeAsync(15_000)
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  // One `init-withdraw` for two attempts: the second was led to the first and set up nothing new.
  expect(sent(requests, '/init-withdraw')).toHaveLength(1)
})
