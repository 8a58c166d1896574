import { delay, http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import history from 'sandbox/answers/wallet/history'
import home from 'sandbox/answers/wallet/home'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'
import { openPage, openPageAlone } from '../base/wallet-pages'

const row = (name: RegExp) => page.getByRole('button', { name }).first()
const details = page.getByRole('region', { name: 'Thông tin đơn hàng' })

test('each purchase of the history has rows of its own', async () => {
  const slowly = http.get('*/transactions', async () => void (await delay(100)))
  await walletPhone([slowly, ...history])
  void openPage('transactions')

  await row(/Mua thẻ điện thoại Viettel.*- 100.000 đ/).click()
  await expect
    .element(details)
    .toHaveTextContent(/Số lượng2Khuyến mại3%DANH SÁCH MÃ THẺ \(2\)Mã thẻ5512 7790/)
  rootNavigator.back()

  await row(/Thanh toán cho SCTV/).click()
  await expect.element(details).toHaveTextContent(/Mã khách hàngTV0098812Phí dịch vụMiễn phí/)
  rootNavigator.back()

  await row(/Mua vé máy bay/).click()
  await expect.element(details).toHaveTextContent(/Người lớn \(1 x 2.600.000 đ\)2.600.000 đ/)
  await expect.element(page.getByRole('heading', { name: 'TP Hồ Chí Minh - Hà Nội' })).toBeInTheDocument()
})

test('a notification about the cashback opens that movement, and what it paid', async () => {
  await walletPhone(history)
  const reference = { orderId: '', transType: '', transId: '301', paymentSourceType: '0', flowType: '' }
  void openPage('transaction_detail', reference)
  await expect.element(page.getByText('- 15.000 đ')).toBeVisible()
  await expect.element(page.getByText('Hoàn thành')).toBeVisible()
  await expect.element(details).toHaveTextContent(/Nhà cung cấpViettel/)
})

test('what came in and what went out by one transaction are two rows', async () => {
  const both = ['debit', 'credit'].map((flowType) => ({
    ...{ flowType, transType: 'transfer', transId: 'T1', amount: 70_000 },
    ...{ createdDate: Date.now(), clearStatusList: [{ statusType: 'finish' }] },
  }))
  const answer = http.get('*/transactions', () => walletAnswer({ records: both, totalPages: 1 }))
  await walletPhone([answer, ...home, ...history])
  for (const place of ['app_in_app_home', 'transactions'] as const) {
    void openPageAlone(place)
    await expect.element(row(/^Chuyển tiền trên Tirsel.*- 70.000 đ/)).toBeVisible()
    await expect.element(row(/^Nhận tiền trên Tirsel.*\+ 70.000 đ/)).toBeVisible()
  }
})

test('the home shows the last five movements', async () => {
  await walletPhone([...home, ...history])
  void openPageAlone('app_in_app_home')
  const latest = page.getByRole('region', { name: 'Giao dịch gần đây' })
  await expect.element(latest).toBeInTheDocument()
  expect(latest.getByRole('button', { name: / đ/ }).elements()).toHaveLength(5)
  await latest.getByRole('button', { name: /Mua thẻ điện thoại Viettel/ }).click()
  await expect.element(details).toBeVisible()
})
