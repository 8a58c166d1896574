import { HttpResponse, http } from 'msw'
import { deviceCheck } from 'sandbox/answers/wallet/card-gateway'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import payment, { paidTransactions } from 'sandbox/answers/wallet/payment'
import { paymentLink, paymentParameters } from 'sandbox/answers/wallet/sample-order'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { textFromBase64, toBase64 } from '@/platform/format/base64'
import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { preferences } from '@/platform/storage/preferences'

const plugin = '/channel/tirsel.plugin'
const webView = Object.fromEntries(
  ['launch', 'close', 'show', 'hide', 'resize'].map((method) => [`webview:${method}`, null]),
)

beforeEach(() => {
  preferences.clear()
  paidTransactions.clear()
  deviceCheck.milliseconds = 50
})

/** The wallet, opened by a shop to pay an order. */
async function open(order: JsonObject, host: Record<string, Record<string, unknown>> = {}) {
  const phone = await walletPhone(payment, { host: { [plugin]: webView, ...host } })
  phone.launch({ deepLink: paymentLink, parameters: paymentParameters(order) })
  return {
    ...phone,
    sent: (path: string) => phone.requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body),
    ends: () => phone.host.callsOf('actionCloseScreen').map((argument) => (argument as object[])[0]),
  }
}

test("a card's bank refuses: the shop hears it once, and the card's code goes nowhere else", async () => {
  const printed = vi.spyOn(console, 'log')
  const { host, ends, sent } = await open({ ConfirmationType: 6 })
  await page.getByRole('textbox').fill('739')
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  const [{ data }] = host.callsOf('webview:launch') as [{ data: string }]
  const url = /action="([^"]+)"/.exec(data)?.[1]
  expect(url).toContain('success')

  const tell = (address: string | undefined) =>
    host.call(plugin, 'webview:onState', { type: 'finishLoad', url: address })
  await tell(url)
  expect(ends()).toEqual([])
  await tell('https://shop.example/result?error_code=5&error_text=T%E1%BB%AB%20ch%E1%BB%91i')
  await tell('https://shop.example/payment/success')
  await vi.waitFor(() => expect(ends()).toHaveLength(1))
  expect(ends()).toEqual([
    expect.objectContaining({ error_code: 5, error_message: 'Từ chối', order_id: 'OI-240601' }),
  ])
  expect(sent('/confirm-transaction-setup')).toMatchObject([{ ConfirmCode: '739' }])
  expect(writeJson(host.callsOf('actionTrackingEvent'))).not.toContain('739')
  expect(writeJson(printed.mock.calls)).not.toContain('739')
})

test('a wrong code can be typed again; the right one pays', async () => {
  const { ends, sent } = await open({ ConfirmationType: 1 })
  const code = page.getByRole('textbox')
  await code.fill('000000')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã xác thực không đúng')
  await code.fill('123456')
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 1, error_sub_code: '' }]))
  expect(sent('/send-otp')).toHaveLength(1)
  expect(sent('/confirm-payment')).toHaveLength(2)
})

test('no answer to a confirmation: it is sent once, and the wallet is asked what became of it', async () => {
  const { ends, sent, add } = await open({ ConfirmationType: 22 })
  add(
    http.post('*/confirm-payment', () => {
      paidTransactions.add('TDH240601')
      return HttpResponse.error()
    }),
  )
  await page.getByLabelText('Mã xác thực').fill('271828')
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 1 }]))
  expect(sent('/confirm-payment')).toMatchObject([{ ConfirmCode: '271828' }])
})

test.each([
  ['has the money a moment later', true, { error_code: 1 }],
  ['still knows nothing', false, { error_code: 480 }],
])(
  'loaded anew while a card was being charged, it charges no more: the wallet %s',
  async (_, isPaid, end) => {
    const first = await open({ ConfirmationType: 7 })
    first.add(http.post('*/confirm-transaction-check-enroll', () => new Promise<never>(() => {})))
    await vi.waitFor(() => expect(first.sent('/confirm-transaction-check-enroll')).toHaveLength(1))
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    onTestFinished(() => void vi.useRealTimers())
    const asked = (count: number) =>
      vi.waitFor(async () => {
        await vi.advanceTimersByTimeAsync(1000)
        expect(first.sent('/get-payment-transaction/checkout')).toHaveLength(count)
      })
    if (isPaid) {
      const tooEarly = () => walletRefusal(0, 'Chưa thanh toán')
      first.add(http.post('*/get-payment-transaction/checkout', tooEarly, { once: true }))
      paidTransactions.add('TDH240601')
    }
    first.launch({ deepLink: paymentLink, parameters: paymentParameters({ ConfirmationType: 7 }) })
    await asked(isPaid ? 2 : 3)
    if (!isPaid) await page.getByRole('button', { name: 'Đóng' }).last().click()
    await expect.poll(first.ends).toMatchObject([end])
    expect(first.sent('/confirm-transaction-check-enroll')).toHaveLength(1)
  },
)

test('a payment that was left undecided is looked up when the shop wants it again, whatever was paid since', async () => {
  const first = await open({ ConfirmationType: 10 })
  first.add(http.post('*/confirm-payment', () => new Promise<never>(() => {})))
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(first.sent('/confirm-payment')).toHaveLength(1))
  rootNavigator.back()
  await vi.waitFor(() => expect(first.ends()).toMatchObject([{ error_code: 480 }]))

  const other = { ConfirmationType: 10, OrderCode: 'DH2' }
  first.launch({ deepLink: paymentLink, parameters: paymentParameters(other) })
  await expect.element(page.getByText('DH2')).toBeVisible()
  rootNavigator.back()
  await vi.waitFor(() => expect(first.ends()).toMatchObject([{}, { error_code: 2 }]))

  paidTransactions.add('TDH240601')
  first.launch({ deepLink: paymentLink, parameters: paymentParameters({ ConfirmationType: 10 }) })
  await vi.waitFor(() => expect(first.ends()).toMatchObject([{}, {}, { error_code: 1 }]))
  // Nothing is noted of it any more, as after the storage was cleared: the shop knows that it is made again.
  const parameters = { ...paymentParameters({ ConfirmationType: 10 }), is_repayment: true }
  first.launch({ deepLink: paymentLink, parameters })
  await vi.waitFor(() => expect(first.ends()).toMatchObject([{}, {}, {}, { error_code: 1 }]))
  expect(first.sent('/confirm-payment')).toHaveLength(1)
})

test('a payment that was left undecided is made again only by a yes, though the wallet says that it has no money', async () => {
  const { add, launch, sent, ends } = await open({ ConfirmationType: 10 })
  add(http.post('*/confirm-payment', () => new Promise<never>(() => {}), { once: true }))
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(sent('/confirm-payment')).toHaveLength(1))
  rootNavigator.back()
  await vi.waitFor(() => expect(ends()).toHaveLength(1))

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const again = page.getByRole('button', { name: 'Thanh toán lại' })
  const openAgain = async () => {
    launch({ deepLink: paymentLink, parameters: paymentParameters({ ConfirmationType: 10 }) })
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(again.query()).not.toBeNull()
    })
    expect(page.getByRole('textbox').query()).toBeNull()
    await again.click()
    await expect.element(page.getByRole('textbox')).toBeVisible()
  }
  await openAgain()
  rootNavigator.back()
  // Who turns back from another try hasn't called off the first.
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 480 }, { error_code: 480 }]))
  // This shop has asked already.
  const parameters = { ...paymentParameters({ ConfirmationType: 10 }), is_repayment: true }
  launch({ deepLink: paymentLink, parameters })
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1000)
    expect(page.getByRole('textbox').query()).not.toBeNull()
  })
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(ends()).toMatchObject([{}, {}, { error_code: 1 }]))
})

test.each([
  ['that nobody has answered', () => new Promise<never>(() => {}), 2],
  ['that the service calls undecided', () => walletRefusal(480, 'Đang xử lý'), 480],
])('minutes after a try %s, the buyer turns back from another', async (_, answer, code) => {
  const { add, launch, sent, ends } = await open({ ConfirmationType: 10 })
  add(http.post('*/confirm-payment', answer))
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(sent('/confirm-payment')).toHaveLength(1))
  if (code === 2) rootNavigator.back()
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 480 }]))
  const order = { deepLink: paymentLink, parameters: paymentParameters({ ConfirmationType: 10 }) }
  if (code === 480) {
    // Who leaves while it is looked up doesn't know more.
    launch(order)
    await vi.waitFor(() => expect(sent('/get-payment-transaction/checkout')).toHaveLength(1))
    rootNavigator.back()
    await vi.waitFor(() => expect(ends()).toMatchObject([{}, { error_code: 480 }]))
  }
  const before = ends().length

  const later = Date.now() + 200_000
  const clock = vi.spyOn(Date, 'now').mockReturnValue(later)
  onTestFinished(() => clock.mockRestore())
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  launch(order)
  if (code === 480) {
    const again = page.getByRole('button', { name: 'Thanh toán lại' })
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(again.query()).not.toBeNull()
    })
    await again.click()
  }
  await expect.element(page.getByRole('textbox')).toBeVisible()
  expect(sent('/get-payment-transaction/checkout')).toHaveLength(code === 480 ? 4 : 1)
  rootNavigator.back()
  await vi.waitFor(() => expect(ends().slice(before)).toMatchObject([{ error_code: code }]))
})

const onBankPage = async () => {
  const phone = await open({ ConfirmationType: 8, RedirectUrl: 'https://bank.example/pay' })
  await vi.waitFor(() => expect(phone.host.callsOf('webview:launch')).toHaveLength(1))
  return { ...phone, comeBack: () => phone.host.call(plugin, 'webview:onDestroy') }
}

const elsewhere = {
  "a bank's page that is left": onBankPage,
  "a bank's page that is left at work": async () => {
    const phone = await onBankPage()
    const url = 'https://bank.example/pay'
    const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
    await phone.host.call(plugin, 'webview:onState', { type: 'finishLoad', url })
    clock.mockRestore()
    for (const type of ['startLoad', 'abortLoad'])
      await phone.host.call(plugin, 'webview:onState', { type, url })
    return phone
  },
  "Vietcombank's application": async () => {
    let resolve = (_: string) => {}
    const answer = new Promise<string>((answer) => (resolve = answer))
    const phone = await open(
      { ConfirmationType: 12, BankID: 1, RedirectUrl: 'vcb://pay' },
      {
        '/channel/og': { actionCheckAppInstalled: ['com.VCB'] },
        '/launcher': { launch: true },
        '/channel/tirsel': { actionLinkWallet: () => answer },
      },
    )
    await vi.waitFor(() => expect(phone.host.callsOf('actionLinkWallet')).toHaveLength(1))
    const token = `e30.${toBase64('{"data":{"partnerRef":"P1"}}')}.s`
    return { ...phone, comeBack: async () => resolve(`zorvo://back?token=${token}`) }
  },
}

test.each<[keyof typeof elsewhere, string, 'paid' | 'unpaid' | 'silent', number]>([
  ["a bank's page that is left", 'hears of the money a moment later', 'paid', 1],
  ["a bank's page that is left", 'goes on saying that it has none', 'unpaid', 2],
  ["a bank's page that is left", "doesn't answer", 'silent', 480],
  ["a bank's page that is left at work", 'goes on saying that it has none', 'unpaid', 480],
  ["Vietcombank's application", 'hears of the money a moment later', 'paid', 1],
  ["Vietcombank's application", 'goes on saying that it has none', 'unpaid', 0],
  ["Vietcombank's application", "doesn't answer", 'silent', 480],
])('back from %s, and the wallet %s', async (place, _, end, code) => {
  const { add, sent, ends, comeBack } = await elsewhere[place]()
  const questions = () => sent('/get-payment-transaction/checkout')
  const answer = () => (end === 'silent' ? HttpResponse.error() : walletRefusal(0, 'Chưa thanh toán'))
  add(http.post('*/get-payment-transaction/checkout', answer, { once: end === 'paid' }))
  if (end === 'paid') paidTransactions.add('TDH240601')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await comeBack()
  const isTold = end === 'silent' && place === "Vietcombank's application"
  const close = page.getByRole('button', { name: 'Đóng' }).last()
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1000)
    expect(isTold ? close.elements() : ends()).not.toEqual([])
  })
  if (isTold) await close.click()
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: code }]))
  expect(questions()).toHaveLength(end === 'paid' ? 2 : 3)
})

test('who goes back while the money may be on its way has not cancelled', async () => {
  const { ends, sent, add } = await open({ ConfirmationType: 10 })
  add(http.post('*/confirm-payment', () => new Promise<never>(() => {})))
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(sent('/confirm-payment')).toHaveLength(1))
  rootNavigator.back()
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 480 }]))
})

test('for who has left while the password was checked, no application opens over the shop', async () => {
  const { host, ends, sent, add } = await open(
    { ConfirmationType: 23 },
    { '/channel/og': { actionCheckAppInstalled: ['tirsel'] }, '/launcher': { launch: true } },
  )
  let answer = () => {}
  const slowly = new Promise<void>((resolve) => (answer = resolve))
  add(http.post('*/verify-passwordlevel2-checkout', () => slowly.then(() => walletAnswer())))
  await page.getByRole('textbox').fill('123456')
  await vi.waitFor(() => expect(sent('/verify-passwordlevel2-checkout')).toHaveLength(1))
  rootNavigator.back()
  answer()
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 2 }]))
  await expect.element(page.getByRole('textbox')).toBeEnabled()
  expect(host.callsOf('actionCheckAppInstalled')).toEqual([])
})

test("a finger takes the code's place, with a token of its own", async () => {
  const { ends, sent, add } = await open(
    { ConfirmationType: 1 },
    {
      '/biometrics': { enrolled: ['fingerprint'], authenticate: true },
      '/channel/secure-storage': { read: 'finger-token' },
    },
  )
  add(http.get('*/biometric/status', () => walletAnswer({ status: true })))
  await vi.waitFor(() => expect(ends()).toMatchObject([{ error_code: 1 }]))
  const [{ ConfirmCode, TransactionData }] = sent('/confirm-payment') as [Record<string, string>]
  expect(ConfirmCode).toBe('finger-token')
  expect(textFromBase64(TransactionData ?? '')).toContain('"ConfirmationType":5')
  expect(sent('/send-otp')).toEqual([])
})

test.each([
  ['has the money', true, { error_code: 1 }],
  ['knows nothing of it', false, undefined],
])("a bank's word counts only if the wallet %s", async (_, isPaid, end) => {
  if (isPaid) paidTransactions.add('TDH240601')
  const { ends, sent, host } = await open(
    { ConfirmationType: 12, BankID: 4, BankName: 'Techcombank', RedirectUrl: 'tcb://pay' },
    {
      '/channel/og': { actionCheckAppInstalled: ['vn.com.techcombank.bb.app'] },
      '/launcher': { launch: true },
      '/channel/tirsel': { actionLinkWallet: 'zorvo://back?result=Successful' },
    },
  )
  await vi.waitFor(() => expect(sent('/get-payment-transaction/checkout')).toHaveLength(1))
  expect(host.callsOf('launch')).toEqual([[{ url: 'tcb://pay' }]])
  if (end) await vi.waitFor(() => expect(ends()).toMatchObject([end]))
  else expect(ends()).toEqual([])
})
