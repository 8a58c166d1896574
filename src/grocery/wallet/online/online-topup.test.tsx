import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import online from 'sandbox/answers/grocery/wallet-online'
import partner from 'sandbox/answers/grocery/wallet-partner'
import { openPages, openWallet } from 'sandbox/testing/open-wallet'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last()
const phone = page.getByRole('textbox', { name: 'Số điện thoại người nhận' })
const status = '*/grelby-wallet/transaction-detail-status'

test('what the order lacks is paid with the e-wallet, and the checkout goes on', async () => {
  const { requests } = await openWallet(...online)
  const answer = openPage('GrelbyWalletTopup', { amountMissing: '25.000đ', disableChangePhoneNumber: true })
  await expect.element(phone).toHaveAttribute('readonly')
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  expect(await answer).toBe('success')
  expect(openPages()).toEqual(['ogHomeV2'])
  expect(requests.find(({ url }) => url.endsWith('tirsel-transaction'))?.body).toMatchObject({
    ...{ buyer_zorvo_id: '100200', top_up_amount: 25_000, top_up_fee: 0 },
    current_payment: { payment_type: 3, payment_method: 15 },
  })
})

test('from the wallet the buyer sees what became of it, and begins anew', async () => {
  const states = ['2', '3']
  const onToppedUp = vi.fn()
  await openWallet(
    http.get(status, () =>
      ogAnswer({ results: { status: states.shift(), top_up_amount: '50000', buyer_name: ' Mai ' } }),
    ),
    ...online,
  )
  void openPage('GrelbyWalletTopup', { onToppedUp })
  await button('50.000đ').click()
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await expect.element(page.getByText('Giao dịch đang chờ xử lý')).toBeVisible()
  await expect.element(page.getByText('Nạp tiền thành công'), { timeout: 10_000 }).toBeVisible()
  await button('Nạp tiếp').click()
  await expect.element(phone).toHaveValue('')
  expect(onToppedUp).toHaveBeenCalledOnce()
  await expect.element(button('Nạp tiền')).toBeDisabled()
})

test('a payment that was given up can be tried once more', async () => {
  const onToppedUp = vi.fn()
  const { phone: device } = await openWallet(
    http.get(status, () => ogAnswer({ results: { status: '1' } })),
    ...online,
  )
  device.payment = '0'
  void openPage('GrelbyWalletTopup', { onToppedUp })
  await button('50.000đ').click()
  await button('Nạp tiền').click()
  await button('Xác nhận').click()
  await expect.element(page.getByText('Đã có lỗi xảy ra, vui lòng thử lại sau')).toBeVisible()
  await button('Nạp lại').click()
  await expect.element(phone).toHaveValue('0901234567')
  await expect.element(button('Nạp tiền')).toBeEnabled()
  expect(onToppedUp).not.toHaveBeenCalled()
})

test('a number names its wallets, or why it has none', async () => {
  const { add } = await openWallet(...online)
  void openPage('GrelbyWalletTopup', {})
  await phone.fill('+84 912 345 675')
  await expect.element(phone).toHaveValue('0912345675')
  await page.getByText('Cửa hàng Nam Trần').click()
  await expect.element(page.getByRole('switch', { name: 'Lưu người nhận' })).toBeVisible()
  add(http.post('*/list-zorvo-info-by-phone', () => ogRefusal('Chưa có ví')))
  await phone.fill('0912345670')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Chưa có ví')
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
