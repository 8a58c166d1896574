/*
 * Plays whole top-ups in a browser against sandboxed service answers and a fake host, from the
 * choice of a source to the result that is shown. Each test calls `start` first, may lay its own
 * answers over the usual ones with `add`, and then walks through the pages with the shared
 * helpers. What the app sent is read from `requests`, and what it asked of the phone from `host`.
 * The bank's web page is played by calling the plugin's events by hand, after its launch has been
 * seen.
 */
import { HttpResponse, http } from 'msw'
import bankTopup from 'sandbox/answers/wallet/bank-top-up'
import cards from 'sandbox/answers/wallet/card-check'
import { deviceCheck } from 'sandbox/answers/wallet/card-gateway'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import home from 'sandbox/answers/wallet/home'
import limits from 'sandbox/answers/wallet/limits'
import banks from 'sandbox/answers/wallet/linked-banks'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openPage } from '../base/wallet-pages'

/**
 * A click on a locator that matches several elements fails, so the last one in the document is
 * taken.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const plugin = '/channel/tirsel.plugin'
/**
 * Gives five keys such as `webview:launch`, each with null as the host's answer.
 */
const webView = Object.fromEntries(
  ['launch', 'close', 'show', 'hide', 'resize'].map((method) => [`webview:${method}`, null]),
)

const start = () =>
  walletPhone([...bankTopup, ...cards, ...banks, ...limits, ...home], { host: { [plugin]: webView } })

/**
 * Needs the top-up page to be open, and leaves once the payment is confirmed. `bank` is read as a
 * regular expression, so a pattern can pick a card by its kind and its last digits together.
 */
async function topUpFrom(bank: string, amount: string) {
  await page.getByRole('radio', { name: new RegExp(bank) }).click()
  await page.getByRole('textbox', { name: 'Số tiền nạp' }).fill(amount)
  await button('Tiếp tục').click()
  // The confirmation may be pressed only after the fee has been shown.
  await expect.element(page.getByText('Miễn phí')).toBeVisible()
  await button('Xác nhận').click()
}

test('who was led here by a link tops up by card, and leaves with the new balance', async () => {
  deviceCheck.milliseconds = 50
  const { host, launch } = await start()
  launch({ deepLink: 'https://zorvo.example/tirsel/stand_alone_topup?ref=shop' })
  await topUpFrom('Visa', '200000')
  await page.getByRole('textbox', { name: 'Mã CCV' }).fill('123')
  await button('Tiếp tục').click()
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  const url = 'https://services.tirsel.example/cybersource/C1/success/topup/result'
  // Plays the bank's page being sent on to the result address, which ends the bank's part.
  await host.call(plugin, 'webview:onState', { type: 'abortLoad', url })
  await expect.element(page.getByText('Nạp tiền thành công!')).toBeVisible()
  await button('Về màn hình chính').click()
  await expect.element(page.getByText('1.485.000đ')).toBeVisible()
  // Leaving is played by hand: the host must then be told the new balance as a bare number, the
  // same that the home page showed formatted.
  rootNavigator.onExit?.()
  await vi.waitFor(() =>
    expect(host.callsOf('actionCloseScreen')).toMatchObject([{ availableAmount: 1_485_000 }]),
  )
})

test('a bank wants a code; one that went unanswered is looked up', async () => {
  const { requests, add } = await start()
  void openPage('topup')
  // A handler that returns undefined passes the request on to the next one that matches, so 000000
  // meets the sandbox's own refusal, and other codes a network error. The body is read from a
  // clone because it can be read only once, and the next handler needs it too.
  add(
    http.post('*/bankLink/finish-topup', async ({ request }) =>
      ((await request.clone().json()) as { otp: string }).otp === '000000' ? undefined : HttpResponse.error(),
    ),
  )
  await topUpFrom('VietinBank', '300000')
  const code = page.getByLabelText('Mã xác thực', { exact: true })
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã OTP không đúng')
  await code.fill('123456')
  await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  await vi.waitFor(() =>
    expect(requests.filter(({ url }) => url.endsWith('get-payment-transaction'))).toHaveLength(1),
  )
  // The refused code and the unanswered one went out once each: the lookup takes the place of
  // another try.
  expect(requests.filter(({ url }) => url.endsWith('finish-topup'))).toHaveLength(2)
})

// Each row holds a pattern for the source, the end of the path that must be called, and the part
// of the body that matters.
test.each([
  ['Techcombank', 'init-topup', { cardOneClickID: 9004 }],
  ['nội địa.*Thẻ chưa liên kết', 'set-transaction', { isLinked: false }],
  ['nội địa.*1013', 'set-transaction-topup-linkbank', { isLinked: true, CardOneClickId: 9013 }],
])('%s asks on a page of its own, and the service knows the end', async (source, path, body) => {
  const { host, requests } = await start()
  void openPage('topup')
  await topUpFrom(source, '100000')
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  // An array must match in length too, so this also proves that the request went out just once.
  expect(requests.filter(({ url }) => url.endsWith(`/${path}`))).toMatchObject([{ body }])
  await host.call(plugin, 'webview:onState', { type: 'abortLoad', url: 'tirsel://topup' })
  await expect.element(page.getByText('Nạp tiền thành công!')).toBeVisible()
})

test.each([39, -100])(
  'a bank that the service has given up waiting for (%i) may have paid: that is looked up',
  async (status) => {
    const { add, requests } = await start()
    // The refusal carries a transaction id, and the lookup must ask for that same id. Its status
    // of 1 then counts as success, whatever the refusal said.
    add(
      http.post('*/bankLink/init-topup', () =>
        walletRefusal(status, 'Chưa có trả lời', { transactionId: 'TUD7' }),
      ),
      http.post('*/get-payment-transaction', () => walletAnswer({ Status: 1 })),
    )
    void openPage('topup')
    await topUpFrom('VietinBank', '300000')
    await expect.element(page.getByText('Nạp tiền thành công!')).toBeVisible()
    await expect.element(page.getByText('Chưa có trả lời')).not.toBeInTheDocument()
    const sent = (path: string) => requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)
    // One request only: starting the top-up again could take the money twice.
    expect(sent('init-topup')).toHaveLength(1)
    expect(sent('get-payment-transaction')).toMatchObject([{ TransactionID: 'TUD7' }])
  },
)

test("a bank that refuses says why, also when the buyer's account there is short", async () => {
  const { add } = await start()
  // Unlike 39 and -100 above, this status is final, and the service's own text is shown.
  add(http.post('*/bankLink/init-topup', () => walletRefusal(51, 'Tài khoản không đủ số dư')))
  void openPage('topup')
  await topUpFrom('VietinBank', '300000')
  await expect.element(page.getByText('Tài khoản không đủ số dư')).toBeVisible()
})

test("money that the service hears of only after the buyer has left the bank's page has come", async () => {
  const { add, host } = await start()
  // With `once`, only the first lookup gets this answer; later ones fall through to the sandbox's.
  add(http.post('*/get-payment-transaction', () => walletAnswer({ Status: 2 }), { once: true }))
  void openPage('topup')
  await topUpFrom('Techcombank', '100000')
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  // The timers are faked only now, so that the steps before ran in real time. `shouldAdvanceTime`
  // keeps the fake clock moving along with the real one, and the real timers come back even if the
  // test fails.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await host.call(plugin, 'webview:onDestroy')
  await vi.waitFor(async () => {
    // Each try moves the clock on by a second, until a later lookup has brought the result.
    await vi.advanceTimersByTimeAsync(1000)
    expect(page.getByText('Nạp tiền thành công!').query()).not.toBeNull()
  })
})

test.each(['Techcombank', 'Visa'])(
  "a top-up from %s whose bank was left at work isn't called off, though the service has no money",
  async (source) => {
    deviceCheck.milliseconds = 50
    const { add, host } = await start()
    // Without `once`, this stays the answer to each lookup for the whole test.
    add(http.post('*/get-payment-transaction', () => walletAnswer({ Status: 2 })))
    void openPage('topup')
    await topUpFrom(source, '100000')
    if (source === 'Visa') {
      await page.getByRole('textbox', { name: 'Mã CCV' }).fill('123')
      await button('Tiếp tục').click()
    }
    await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
    // Minutes after its page had come.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
    // The clock reads 0 during this event and the real time during the next, so a huge gap seems
    // to lie between them though the test doesn't wait.
    await host.call(plugin, 'webview:onState', { type: 'finishLoad', url: 'https://bank.example' })
    clock.mockRestore()
    await host.call(plugin, 'webview:onState', { type: 'startLoad', url: 'https://bank.example' })
    await host.call(plugin, 'webview:onDestroy')
    // The result must be pending and not failed, as the bank may still pay.
    await expect.element(page.getByText('Giao dịch đang chờ xử lý!')).toBeVisible()
  },
)

/**
 * Opens the top-up page itself, unlike `topUpFrom`, and goes as far as sending the typed card.
 */
async function topUpByTypedCard() {
  void openPage('topup')
  await topUpFrom('quốc tế.*Thẻ chưa liên kết', '100000')
  await page.getByLabelText('Số thẻ').fill('4111111111111111')
  await button(/^Ngày hết hạn/).click()
  ;(page.getByRole('spinbutton', { name: 'Tháng' }).element() as HTMLElement).focus()
  // One press moves the month to the second, which the request must carry as `02`.
  await userEvent.keyboard('{ArrowDown}')
  await button('Đồng ý').click()
  await page.getByLabelText('CVV').fill('123')
  await button('Nạp tiền').click()
}

test('an international card that is typed pays once its bank has asked the holder, whatever the limits are', async () => {
  const { add, host, requests } = await start()
  // This request fails, and the top-up must go through all the same.
  add(http.get('*/account/kyc', () => HttpResponse.error()))
  await topUpByTypedCard()
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  await host.call(plugin, 'webview:onDestroy')
  await expect.element(page.getByText('Nạp tiền thành công!')).toBeVisible()
  expect(requests.filter(({ url }) => url.endsWith('/topup/cybersource'))).toMatchObject([
    { body: { cardNumber: '4111111111111111', cardMonth: '02', cvn: '123', amount: 100_000, bankID: 70 } },
  ])
})

// The three refusals differ only in their status, with the same form in the body, so it is the
// status that decides what is shown: pending, a question to the holder, or failure.
test.each([
  ['gave up waiting for its bank', 39, 'Giao dịch đang chờ xử lý!'],
  ['wants its bank to ask the holder', 475, 'Xác thực nạp tiền'],
  ['was declined', 44, 'Nạp tiền thất bại!'],
])('a gateway that refuses a typed card as it %s', async (_, status, shown) => {
  const { add } = await start()
  add(http.post('*/payment/topup/cybersource', () => walletRefusal(status, '', { html: '<form></form>' })))
  await topUpByTypedCard()
  await expect.element(page.getByText(shown)).toBeVisible()
})

test('a top-up whose code is unanswered is asked about before the same comes from another bank', async () => {
  const { add, requests } = await start()
  // A promise that never settles gives neither an answer nor an error, so the top-up stays open
  // while the test goes on.
  add(http.post('*/bankLink/finish-topup', () => new Promise<never>(() => {})))
  const sent = (path: string) => requests.filter(({ url }) => url.endsWith(path))
  void openPage('topup')
  await topUpFrom('1009', '300000')
  await page.getByLabelText('Mã xác thực', { exact: true }).fill('123456')
  await vi.waitFor(() => expect(sent('finish-topup')).toHaveLength(1))
  // Goes back to the amount page with the code's request still under way.
  rootNavigator.popUntil(({ name }) => name === 'topup')
  await topUpFrom('1015', '300000')
  await expect.element(page.getByText('Nạp tiền lại?')).toBeVisible()
  // Only the first bank's top-up has been started; the question comes before the second.
  expect(sent('init-topup')).toHaveLength(1)
})
