import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import online from 'sandbox/answers/grocery/wallet-online'
import partner from 'sandbox/answers/grocery/wallet-partner'
import { openPages, openWallet } from 'sandbox/testing/open-wallet'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { rootNavigator } from '@/platform/navigation/navigator'
import { awaitedTopups } from './create-topup'
import startOnlineTopups from './start'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const phone = page.getByRole('textbox', { name: 'Số điện thoại người nhận' })
const status = '*/grelby-wallet/transaction-detail-status'

test('what the order lacks is paid with the e-wallet, and the checkout goes on when it has arrived', async () => {
  let word = '1'
  const { requests } = await openWallet(
    http.get(status, () => {
      // Who turned back now would be asked for the same money once more.
      rootNavigator.back()
      return ogAnswer({ results: { status: word } })
    }),
    ...online,
  )
  const answer = openPage('GrelbyWalletTopup', { amountMissing: '25.000đ', disableChangePhoneNumber: true })
  await expect.element(phone).toHaveAttribute('readonly')
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  // The service may hear of it after the buyer.
  await expect.element(page.getByText('Giao dịch đang chờ xử lý')).toBeVisible()
  word = '3'
  expect(await answer).toBe('success')
  expect(openPages()).toEqual(['ogHomeV2'])
  expect(requests.find(({ url }) => url.endsWith('tirsel-transaction'))?.body).toMatchObject({
    ...{ buyer_zorvo_id: '100200', top_up_amount: 25_000, top_up_fee: 0 },
    current_payment: { payment_type: 3, payment_method: 15 },
  })
})

test('a top-up by two quick taps is made once, and followed until the server has decided', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const final = { status: '3', top_up_amount: '50000', buyer_name: ' Mai ' }
  const answers = [
    new Promise<Response>((resolve) => setTimeout(() => resolve(ogAnswer({ results: {} })), 5000)),
    HttpResponse.error(),
    ogAnswer({ results: final }),
  ]
  let balance = '125.000đ'
  const { requests, phone: device } = await openWallet(
    http.get(status, () => answers.shift()),
    http.get('*/grelby-wallet/detail', () => ogAnswer({ wallet_info: { amount: balance } })),
    ...online,
  )
  const asked = (path: string) => requests.filter(({ url }) => url.includes(path)).length
  let answerCheck: (answer: number) => void = () => {}
  device.apps = new Promise((resolve) => {
    answerCheck = resolve
  })
  void openPage('ogGrelbyWallet')
  await page.getByRole('tab', { name: 'Trực tuyến' }).click()
  await button('50.000đ').click()
  const start = button('Nạp tiền').element() as HTMLElement
  start.click()
  start.click()
  answerCheck(0)
  await button('Xác nhận').click()
  await expect.poll(() => asked('detail-status')).toBe(1)
  const pages = openPages().length
  balance = '175.000đ'
  await vi.advanceTimersByTimeAsync(5000)
  await expect.element(page.getByText('Giao dịch đang chờ xử lý')).toBeVisible()
  for (const count of [2, 3]) {
    await vi.advanceTimersByTimeAsync(3000)
    await expect.poll(() => asked('detail-status')).toBe(count)
  }
  await expect.element(page.getByText('Nạp tiền thành công')).toBeVisible()
  expect(asked('tirsel-transaction')).toBe(1)
  expect(openPages()).toHaveLength(pages)
  vi.useRealTimers()

  await button('Nạp tiếp').click()
  await expect.element(phone).toHaveValue('')
  await expect.element(page.getByText('175.000đ').last()).toBeVisible()
  await expect.element(button('Nạp tiền')).toBeDisabled()
})

test('the server’s word lets the order go on, also when the e-wallet’s is lost and the details were read', async () => {
  let word = '2'
  const { phone: device, requests } = await openWallet(
    http.get(status, () => ogAnswer({ results: { status: word } })),
    ...online,
    ...partner,
  )
  device.payment = ''
  const answer = openPage('GrelbyWalletTopup', { amountMissing: '25.000đ' })
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await button('Chi tiết giao dịch').click()
  await button('Quay lại').click()
  // As long as the e-wallet doesn't answer at all, it is awaited.
  const asked = requests.find(({ url }) => url.includes('detail-status'))?.url ?? ''
  const orderCode = new URL(asked).searchParams.get('order_code') ?? ''
  awaitedTopups.begin({ orderCode, paymentId: 'T-1' })
  word = '3'
  expect(await answer).toBe('success')
  expect(openPages()).toEqual(['ogHomeV2'])
  expect(awaitedTopups.open()).toEqual([])
})

test('a top-up is shown although the app sends its route while it is being made', async () => {
  let answer = () => {}
  const making = new Promise<void>((resolve) => {
    answer = resolve
  })
  const { requests } = await openWallet(
    http.post('*/tirsel-transaction', async () => void (await making)),
    http.get(status, () => ogAnswer({ results: { status: '3' } })),
    ...online,
  )
  void openPage('GrelbyWalletTopup', { amountMissing: '25.000đ' })
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await expect.poll(() => requests.some(({ url }) => url.endsWith('tirsel-transaction'))).toBe(true)
  rootNavigator.popUntil(() => false)
  answer()
  await expect.element(page.getByText('Nạp tiền thành công')).toBeVisible()
})

test('a payment that was given up can be tried once more', async () => {
  const { phone: device } = await openWallet(
    http.get(status, () => ogAnswer({ results: { status: '1' } })),
    ...online,
  )
  device.payment = '0'
  void openPage('GrelbyWalletTopup')
  await button('50.000đ').click()
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await expect.element(page.getByText('Đã có lỗi xảy ra, vui lòng thử lại sau')).toBeVisible()
  await button('Nạp lại').click()
  await expect.element(phone).toHaveValue('0901234567')
  await expect.element(button('Nạp tiền')).toBeEnabled()
})

test.each(['Nạp lại', 'Chi tiết giao dịch'])(
  '“%s” leads away from an order’s top-up that has failed, though it may be paid',
  async (name) => {
    const { phone: device } = await openWallet(
      http.get(status, () => ogAnswer({ results: { status: '1' } })),
      ...online,
      ...partner,
    )
    device.payment = '480'
    const answer = openPage('GrelbyWalletTopup', { amountMissing: '25.000đ' })
    await button('Nạp tiền').click()
    await button('Xác nhận').click()
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
    onTestFinished(() => void vi.useRealTimers())
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(1000)
      expect(page.getByText('Nạp tiền thất bại').query()).not.toBeNull()
    })
    await button(name).click()
    await button(name === 'Nạp lại' ? 'Để sau' : 'Quay lại').click()
    expect(await answer).toBeUndefined()
    expect(openPages()).toEqual(['ogHomeV2'])
  },
)

test('the way back from the details of a top-up leaves it altogether', async () => {
  await openWallet(...online, ...partner)
  void openPage('ogGrelbyWallet')
  await page.getByRole('tab', { name: 'Trực tuyến' }).click()
  await button('50.000đ').click()
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await button('Chi tiết giao dịch').click()
  await expect.element(page.getByRole('heading', { name: 'Chi tiết giao dịch' }).last()).toBeVisible()
  await button('Quay lại').click()
  await expect.poll(openPages).toEqual(['ogHomeV2', 'ogGrelbyWallet'])
})

test('a top-up for somebody else that was paid while the module was ended is told, with what it earns', async () => {
  const { host, requests } = await openWallet(
    http.get(status, () => ogAnswer({ results: { status: '3', commission_amount: '1500' } })),
    ...online,
  )
  // The phone has ended the module while the buyer paid.
  vi.spyOn(Date, 'now').mockReturnValueOnce(Math.trunc(performance.timeOrigin) - 1000)
  awaitedTopups.begin({ orderCode: 'NV1', paymentId: 'T-1' })
  startOnlineTopups()
  const answer = { error_code: '0', error_message: 'Thẻ hết hạn' }
  host.answerLate('/channel/router', 'actionGoToTirsel', { ...answer, transaction_id: 'T-2' })
  host.answerLate('/channel/router', 'actionGoToTirsel', { ...answer, transaction_id: 'T-1' })
  await expect.element(page.getByText('Nạp tiền thành công')).toBeVisible()
  await expect.element(page.getByText('Tiền hoa hồng ước tính cho bạn là 1.500đ')).toBeVisible()
  // The server learns what the e-wallet had against it.
  const asked = requests.filter(({ url }) => url.includes('detail-status'))
  expect(asked.map(({ url }) => new URL(url).searchParams.get('error_message'))).toEqual(['Thẻ hết hạn'])
})

test('what keeps the buyer from paying is said', async () => {
  const { add } = await openWallet(
    http.post('*/payment-info', () => ogAnswer({ results: { last_success_payment: { payment_type: '3' } } })),
    ...online,
  )
  const answer = openPage('GrelbyWalletTopup', { amountMissing: '25.000đ' })
  await button('Nạp tiền').click()
  await expect.element(page.getByText('Chưa kết nối được với Ví Tirsel.')).toBeVisible()
  add(
    http.post('*/payment-info', () =>
      HttpResponse.json({ code: -15, status: '0', message: 'Chưa liên kết' }),
    ),
  )
  await button('Thử lại').click()
  await button('OK').click()
  expect(await answer).toBeUndefined()
  expect(openPages()).toEqual(['ogHomeV2'])
})

test('a number names its wallets, or why it has none', async () => {
  const { add, host } = await openWallet(...online)
  void openPage('GrelbyWalletTopup', {})
  await phone.fill('+84 912 345 675')
  await expect.element(phone).toHaveValue('0912345675')
  await page.getByText('Cửa hàng Nam Trần').click()
  await expect.element(page.getByRole('switch', { name: 'Lưu người nhận' })).toBeVisible()
  add(http.post('*/list-zorvo-info-by-phone', () => ogRefusal('Chưa có ví'), { once: true }))
  await phone.fill('0912345670')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa có ví')
  const submits = (await eventsAt(host)).filter(([, name]) => name === 'og_wallet_recharge_submit')
  expect(submits.map(([, , sent]) => sent)).toMatchObject([{ status: 'Fail', user_num: '0', phone: '' }])
  add(http.post('*/list-zorvo-info-by-phone', () => HttpResponse.error(), { once: true }))
  await phone.fill('0912345676')
  await button('Thử lại').click()
  await expect.element(page.getByText('Cửa hàng Nam Trần')).toBeVisible()
  await phone.fill('0912')
  await phone.element().blur()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Số điện thoại không hợp lệ')
})

test('a kept recipient needs no look-up', async () => {
  const { requests } = await openWallet(...online, ...partner)
  void openPage('GrelbyWalletTopup', {})
  await expect.element(phone).toHaveValue('0901234567')
  const before = requests.filter(({ url }) => url.endsWith('by-phone')).length
  await button('Danh sách đã lưu').click()
  await page.getByRole('list', { name: 'Danh bạ nạp tiền' }).getByRole('button').first().click()
  await expect.element(phone).not.toHaveValue('0901234567')
  expect(requests.filter(({ url }) => url.endsWith('by-phone'))).toHaveLength(before)
  await expect.element(page.getByRole('switch')).not.toBeInTheDocument()
})
