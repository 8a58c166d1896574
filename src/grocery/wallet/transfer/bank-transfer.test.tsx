import { HttpResponse, http } from 'msw'
import { openWallet } from 'sandbox/testing/open-wallet'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'

test('the account behind the wallet is asked for in the buyer’s name', async () => {
  const { requests, add } = await openWallet()
  add(http.get('*/api/m_auth/profile', () => HttpResponse.error(), { once: true }))
  void openPage('ogGrelbyWallet')
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByText('NGUYỄN THỊ MAI')).toBeVisible()
  const asked = requests.find(({ url }) => url.includes('grelby-virtual-account'))
  expect(asked).toMatchObject({
    headers: { authorization: 'Bearer sandbox-merchant-token' },
    body: { AccountId: 500600, Mobile: '0901234567', Timestamp: expect.any(Number) },
  })
})

test('banks that can be opened are offered, the first ones in the help', async () => {
  const { host } = await openWallet()
  void openPage('ogGrelbyWallet')
  await page.getByRole('button', { name: /hướng dẫn hình thức nạp/ }).click()
  await page.getByRole('button', { name: 'Tất cả ngân hàng' }).click()
  await page.getByRole('button', { name: 'Sóng' }).click()
  await expect.poll(() => host.callsOf('launch')).toEqual([[{ url: 'bank14://transfer' }]])
})
