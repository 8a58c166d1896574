import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/wallet/bills'
import history, { transactions } from 'sandbox/answers/wallet/history'
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test, vi } from 'vitest'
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
  const { promise: slowly, resolve: answer } = Promise.withResolvers<void>()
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

test("who closes the bank's page while the payment is underway isn't led to pay again", async () => {
  const { find, host } = await start({ host: { [plugin]: webView } })
  await find('PD13')
  await button(/Số dư/).click()
  await button(/1009/).click()
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  Object.assign(transactions[0] ?? {}, { clearStatusList: [{ statusType: 'pending' }] })
  await host.call(plugin, 'webview:onDestroy')
  await expect.element(page.getByRole('heading', { name: 'Giao dịch đang được xử lý' })).toBeVisible()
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
