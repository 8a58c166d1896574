import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/wallet/bills'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import history, { transactions } from 'sandbox/answers/wallet/history'
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openPage } from '../base/wallet-pages'

const plugin = '/channel/tirsel.plugin'
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const webView = { 'webview:launch': null, 'webview:close': null, 'webview:show': null }
const otp = page.getByLabelText('Mã xác thực', { exact: true })

async function start(options: Parameters<typeof walletPhone>[1] = {}) {
  const phone = await walletPhone([...history, ...home, ...answers], options)
  void openPage('billing_payment_input', { kind: 'water-bill' })
  const customer = page.getByRole('textbox', { name: 'Mã khách hàng' })
  return {
    ...phone,
    async find(code: string) {
      await customer.fill(code)
      await button('Tiếp tục').click()
    },
    bodiesTo: (path: string) =>
      phone.requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body),
  }
}

test('two bills are found and paid once, though the answer is lost', async () => {
  const { find, add, bodiesTo } = await start()
  await find('sai')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Mã khách hàng không tồn tại')
  await find('0')
  await button('Đã hiểu').click()
  await find('pd13')
  await expect.element(page.getByText('152.500đ')).toBeVisible()
  await button('Thanh toán').click()
  await otp.fill('000000')
  await expect.element(page.getByRole('alert').last()).toHaveTextContent('Mã OTP không đúng')
  add(http.post('*/bill/water/verify', () => HttpResponse.error()))
  await otp.fill('123456')
  await expect.element(page.getByRole('heading', { name: 'Giao dịch đang được xử lý' })).toBeVisible()
  expect(bodiesTo('/wallet_account')).toMatchObject([
    { customerId: 'PD13', totalAmount: 152_500, detail: [{ id: 'A1', price: '100000.0' }, { id: 'B2' }] },
  ])
  expect(bodiesTo('/verify')).toHaveLength(2)
})

test('a short balance leads to another source; a refused code for money back can be left out', async () => {
  const { find, host, bodiesTo } = await start({
    host: { [plugin]: webView },
    user: { balance: 100_000, cashback: 52_499 },
  })
  await find('PD13')
  await button('Đổi phương thức thanh toán').click()
  await expect.element(button('Thanh toán')).toBeDisabled()
  await button(/Số dư/).click()
  await button(/1009/).click()
  await button(/Mã hoàn tiền/).click()
  await button(/NAPVI50/).click()
  await button('Thanh toán').click()
  await button('Thanh toán không dùng mã').click()
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  const [{ url }] = host.callsOf('webview:launch') as [{ url: string }]
  const end = new URL(url).searchParams.get('next')
  await host.call(plugin, 'webview:onState', { type: 'abortLoad', url: end })
  await expect.element(page.getByText('Thanh toán thành công!')).toBeVisible()
  await expect.element(page.getByText('VietinBank')).toBeVisible()
  const [body] = bodiesTo('/bank_account')
  expect(body).toMatchObject({ bankId: 9, oneclickId: '72' })
  expect(body).not.toHaveProperty('voucherCode')
})

test('who goes back while a payment begins is asked for no code', async () => {
  const { find, add, bodiesTo } = await start()
  let answer = () => {}
  const slowly = new Promise<void>((resolve) => (answer = resolve))
  add(http.post('*/bill/water/wallet_account', async () => void (await slowly)))
  await find('PD13')
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(bodiesTo('/wallet_account')).toHaveLength(1))
  rootNavigator.back()
  answer()
  await find('PD14')
  await expect.element(page.getByText('PD14', { exact: true })).toBeVisible()
  await expect.element(otp).not.toBeInTheDocument()
})

test.each([
  ['is underway', false, 'pending', 'Giao dịch đang được xử lý'],
  ['counts as failed until the bank has told of it', false, 'fail', 'Thanh toán thành công!'],
  ['is at work there', true, 'fail', 'Giao dịch đang được xử lý'],
])(
  "who closes the bank's page while the payment %s isn't led to pay again",
  async (_, isAtWork, first, shown) => {
    const { find, host, add } = await start({ host: { [plugin]: webView } })
    await find('PD13')
    await button(/Số dư/).click()
    await button(/1009/).click()
    await button('Thanh toán').click()
    await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
    const record = { ...transactions[0], clearStatusList: [{ statusType: first }] }
    const answer = () => walletAnswer({ records: [record] })
    add(http.get('*/transactions', answer, { once: shown.endsWith('thành công!') }))
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    onTestFinished(() => void vi.useRealTimers())
    if (isAtWork) {
      // Minutes after its page had come.
      const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
      await host.call(plugin, 'webview:onState', { type: 'finishLoad', url: 'https://bank.example' })
      clock.mockRestore()
      await host.call(plugin, 'webview:onState', { type: 'startLoad', url: 'https://bank.example' })
    }
    await host.call(plugin, 'webview:onDestroy')
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(page.getByRole('heading', { name: shown }).query()).not.toBeNull()
    })
  },
)

test.each([
  ["a code's bank takes too long", '/verify', () => walletRefusal(0, '', { error_code: '39' })],
  ['a code is answered with a time-out', '/verify', () => walletRefusal(-100)],
  ["a saved card's bank takes too long", '/bank_account', () => walletRefusal(39)],
  ['a saved card is charged without a next step', '/bank_account', () => walletAnswer({ order_id: 'O-1' })],
])('when %s, nobody knows yet whether the bills are paid', async (_, path, answer) => {
  const { find, add } = await start()
  add(http.post(`*/bill/water${path}`, answer))
  await find('PD13')
  if (path === '/bank_account') {
    await button(/Số dư/).click()
    await button(/1111/).click()
  }
  await button('Thanh toán').click()
  await otp.fill(path === '/verify' ? '123456' : '123')
  await expect.element(page.getByRole('heading', { name: 'Giao dịch đang được xử lý' })).toBeVisible()
})

test.each([
  ['that tell no amount', undefined, 'Đã có lỗi xảy ra. Vui lòng thử lại'],
  ['of 0đ', '0', 'Hoá đơn đã thanh toán'],
])('bills %s are not offered', async (_, amount, shown) => {
  const { find, add } = await start()
  add(
    http.post('*/query_bill', () => walletAnswer({ bills: [{ billId: 'A1', customerId: 'PD13', amount }] })),
  )
  await find('PD13')
  await expect.element(page.getByText(shown)).toBeVisible()
  expect(rootNavigator.state.map(({ name }) => name)).not.toContain('billing_payment_confirm')
})

test.each(['code', 'saved card'])(
  'bills whose payment by %s is unanswered are asked about before they are paid again',
  async (way) => {
    const { find, add, bodiesTo } = await start()
    const never = () => new Promise<never>(() => {})
    add(http.post('*/bill/water/verify', never), http.post('*/bill/water/bank_account', never))
    const path = way === 'code' ? '/verify' : '/bank_account'
    const pay = async () => {
      await find('PD13')
      if (way === 'saved card') {
        await button(/Số dư/).click()
        await button(/1111/).click()
      }
      await button('Thanh toán').click()
    }
    await pay()
    await otp.fill(way === 'code' ? '123456' : '123')
    await vi.waitFor(() => expect(bodiesTo(path)).toHaveLength(1))
    rootNavigator.popUntil(({ name }) => name === 'billing_payment_input')
    await pay()
    await expect.element(page.getByText('Thanh toán lại?')).toBeVisible()
    expect(bodiesTo(path)).toHaveLength(1)
  },
)
