import { delay, HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import bills from 'sandbox/answers/utilities/bills'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { pageFor } from '../entry'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  await Promise.all([
    import('../base/paying/confirm/confirm-page'),
    import('../base/paying/result/result-page'),
    import('./bills-service'),
  ])
})

afterEach(async () => {
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

const good = (data: unknown = {}) => HttpResponse.json({ error: { status: 1 }, data })
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const code = page.getByPlaceholder('Nhập mã')

async function open(link: string) {
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/preferences': { setBool: null },
  })
  const url = `https://zorvo.example/tien-ich/${link}`
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}

const answers = () => answerWith(...buyer, ...help, ...redeem, ...catalogue, ...bills, ...payments)

test('a loan is paid by the last code and the last amount, and its form then begins afresh', async () => {
  const { requests, add } = answers()
  const sent = (path: string) => requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)
  await open('thanh-toan-vay-tieu-dung?ncc=homecash&mkh=X1')
  await button('Kiểm tra hoá đơn').click()
  const amount = page.getByPlaceholder('Nhập số tiền khác')
  await amount.fill('20000')
  await expect.element(page.getByText('Chỉ nhập từ 50.000đ đến 1.600.000đ bạn nhé.')).toBeVisible()
  await expect.element(button('Tiếp tục')).toBeDisabled()
  await amount.fill('750000')
  await expect.element(amount).toHaveValue('750.000')

  const slow = http.post('*/query_bill', () => delay(400).then(() => undefined), { once: true })
  add(slow)
  await code.fill('X2')
  await button('Kiểm tra hoá đơn').click()
  await code.fill('Y5')
  await button('Kiểm tra hoá đơn').click()
  await amount.fill('80000')
  await button('Tiếp tục').click()
  await expect.element(button('Thanh toán')).toBeEnabled()
  rootNavigator.pop()
  await page.getByText('Toàn bộ kỳ hoá đơn').click()
  await button('Tiếp tục').click()
  await expect.element(page.getByText('2.007.200đ')).toBeVisible()
  add(http.post('*/payment/v3/checkouts/order', () => good(paidLoan)))
  await button('Thanh toán').click()
  await expect.element(button('Thanh toán thêm')).toBeVisible()

  expect(sent('get_supplier_fees')).toMatchObject([
    { customerId: 'Y5', amount: '80000.0' },
    { customerId: 'Y5', amount: '2000000.0' },
  ])
  expect(sent('bill/v5/finance/pay_process')).toMatchObject([
    { customerId: 'Y5', totalAmount: 2_007_200, bills: [{ customerId: 'Y5', amount: '2000000' }] },
  ])
  rootNavigator.pop()
  await expect.element(code).toHaveValue('')
})

const paidLoan = { status: 'success', category: 'finance-bill', metadata: { customerCode: 'Y5' } }

test('of two packages at one price exactly the chosen one is paid, with its fee', async () => {
  const { requests } = answers()
  await open('thanh-toan-hoa-don?lhd=cabletv-bill&ncc=kplus&mkh=TV1')
  await button('Kiểm tra hoá đơn').click()
  await expect.element(button('Tiếp tục')).toBeDisabled()
  await page.getByText('Gia đình, 1 tháng').click()
  await button('Tiếp tục').click()
  await expect.element(page.getByText('167.200đ')).toBeVisible()
  await button('Thanh toán').click()
  await vi.waitFor(() =>
    expect(requests.find(({ url }) => url.endsWith('cabletv/pay_process'))?.body).toMatchObject({
      totalAmount: 167_200,
      bills: [{ package: 'Gia đình, 1 tháng' }],
    }),
  )
  // Else its result would open above the next test.
  await expect.element(page.getByText('Thanh toán thành công')).toBeVisible()
})

test('saved bills are paid, and come back when they can’t be removed', async () => {
  const { requests, add } = answers()
  await open('thanh-toan-hoa-don?lhd=home-bill')
  const rows = page.getByRole('list', { name: 'Hóa đơn đã lưu' }).getByRole('listitem')
  await expect.element(rows.first()).toHaveTextContent('PD0500012345')
  add(http.post('*/remove-subscription-item', () => refused('Chưa xóa được'), { once: true }))
  const remove = async () => {
    await rows.first().getByRole('button', { name: 'Xóa' }).click()
    await page.getByRole('dialog').getByRole('button', { name: 'Xóa' }).click()
  }
  await remove()
  await expect.element(page.getByText('Chưa xóa được')).toBeVisible()
  await button('Đồng ý').click()
  await expect.element(rows.first()).toHaveTextContent('PD0500012345')
  await remove()
  await expect.element(rows.first()).toHaveTextContent('HN0042')

  await button('Thanh toán').first().click()
  await expect.element(page.getByText('Xác nhận thanh toán')).toBeVisible()
  expect(requests.findLast(({ url }) => url.includes('water/query_bill'))?.body).toMatchObject({
    customerId: 'HN0042',
    providerId: 'hn0',
  })
})

test('of a saved television’s packages one is chosen before anything is paid', async () => {
  const { add } = answers()
  const bill = {
    category: 'cabletv-bill',
    providerId: 'kplus',
    customerId: 'TV1',
    status: 1,
    amount: 165_000,
  }
  add(http.get('*/subscription-list', () => good({ totalBill: 1, bills: [bill] })))
  await open('thanh-toan-hoa-don?lhd=home-bill')
  await button('Thanh toán').click()
  await expect.element(code).toHaveValue('TV1')
  await button('Kiểm tra hoá đơn').click()
  await expect.element(page.getByText('Gia đình, 1 tháng')).toBeVisible()
  await expect.element(button('Tiếp tục')).toBeDisabled()
})
