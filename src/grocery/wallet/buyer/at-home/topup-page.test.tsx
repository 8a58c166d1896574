import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { openPages, openWallet } from 'sandbox/testing/open-wallet'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'
import { rootNavigator } from '@/platform/navigation/navigator'

const limits = { phoneNumber: '0901234567', limitNote: 5, minAmount: 500_000, maxAmount: 50_000_000 }
const amount = page.getByRole('textbox', { name: 'Số tiền' })
const send = page.getByRole('button', { name: 'Gửi yêu cầu' })

async function open(answer: object = {}) {
  const wallet = await openWallet(http.post('*/grelby-wallet/top-up', () => ogAnswer(answer)))
  void openPage('TopupPage', limits)
  // The field takes the cursor once the page stands.
  await expect.element(amount).toHaveFocus()
  return wallet
}

test('only what can be collected is asked for', async () => {
  const { requests } = await open({ title: 'Đã nhận', action: [{ label: 'Về ví', value: 'back-to-home' }] })
  await expect.element(send).toBeDisabled()
  await amount.fill('5')
  await expect.element(page.getByText('Nạp tối thiểu 500.000đ bạn nhé')).toBeVisible()
  await amount.fill('500000001')
  await expect.element(amount).toHaveValue('500.000.001')
  await expect.element(page.getByText('Nạp tối đa 50.000.000đ bạn nhé')).toBeVisible()
  await page.getByRole('button', { name: '700.000đ' }).click()
  await expect.element(amount).toHaveValue('700.000')
  await expect.element(send).toBeEnabled()

  const phone = page.getByRole('textbox', { name: 'Số điện thoại liên hệ' })
  await phone.fill('123')
  await expect.element(page.getByText('Số điện thoại chưa đúng')).toBeVisible()
  await expect.element(send).toBeDisabled()
  await phone.fill('0912345678')
  const note = page.getByRole('textbox', { name: 'Ghi chú' })
  await note.fill('Tầng 2')
  await expect.element(page.getByText('Chỉ nhập tối đa 5 ký tự.')).toBeVisible()
  await note.fill('Lầu')
  await send.click()
  await expect.element(page.getByRole('heading', { name: 'Đã nhận' })).toBeVisible()
  const sent = requests.find(({ method }) => method === 'POST')
  expect(sent?.body).toEqual({ amount: 700_000, note: 'Lầu', phone: '0912345678', region_id: 1 })
})

test('a refusal without buttons stays on the page', async () => {
  await open({ is_validate_error: true, title: 'Chưa thu được' })
  await amount.fill('600000')
  await send.click()
  const refusal = page.getByRole('alert')
  await expect.element(refusal).toHaveTextContent('Chưa thu được')
  await refusal.getByRole('button', { name: 'Đóng' }).click()
  await expect.element(refusal).not.toBeInTheDocument()
  await expect.element(amount).toHaveValue('600.000')
})

test.each([
  [
    'a "no" is told in the server’s words',
    () => ogRefusal('Khu vực này chưa thu tận nơi'),
    'Khu vực này chưa thu tận nơi',
  ],
  ['without an answer the buyer looks first', () => HttpResponse.error(), 'Chưa nhận được phản hồi'],
])('%s', async (_, answer, told) => {
  const { add } = await open()
  add(http.post('*/grelby-wallet/top-up', answer))
  await amount.fill('600000')
  await send.click()
  await expect.element(page.getByText(told)).toBeVisible()
})

test.each([
  ['leads on with its buttons alone', [{ label: 'Ví', value: 'back-to-home-grelby-wallet' }]],
  ['can be left where the server names no way on', []],
])('the result %s', async (_, action) => {
  await open({ title: 'Đã nhận', action })
  await amount.fill('600000')
  await send.click()
  await expect.element(page.getByRole('heading', { name: 'Đã nhận' })).toBeVisible()
  const before = rootNavigator.state.length
  rootNavigator.back()
  expect(rootNavigator.state.length).toBe(action.length > 0 ? before : before - 1)
  if (action.length === 0) return
  await page.getByRole('button', { name: 'Ví' }).click()
  await vi.waitFor(() => expect(openPages()).toEqual(['ogHomeV2', 'ogGrelbyWallet']))
})
