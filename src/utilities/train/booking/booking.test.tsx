import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import trainOrders from 'sandbox/answers/utilities/train-orders'
import trains from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { heldTrip } from 'sandbox/testing/train-trip'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { openPage } from '../../base/utility-pages'

beforeAll(async () => {
  router.addSubRouter({ pageFor: ({ url }) => <p>{url}</p> })
  await Promise.all([import('./passengers-page'), import('../../base/paying/confirm/confirm-page')])
})

afterEach(() => {
  vi.useRealTimers()
  rootNavigator.restart()
})

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const passenger = (number: number) => page.getByRole('region', { name: `Hành khách ${number}` })

/** Opens the forms of a trip for three, whose seats are held for a minute. */
async function open() {
  fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '2' } },
  })
  const service = answerWith(
    ...buyer,
    ...redeem,
    ...help,
    ...catalogue,
    ...trains,
    ...trainOrders,
    ...payments,
  )
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('trainPassengers', { order: heldTrip(Date.now() + 60_000) })
  await expect.element(passenger(1).getByLabelText('Chính sách khuyến mãi chiều về')).toBeVisible()
  return service
}

const choose = async (number: number, field: string, choice: string | RegExp) => {
  await passenger(number).getByLabelText(field, { exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: choice }).click()
}

test('the end of the hold is told while offers are awaited, and stays when they fail', async () => {
  const { add } = await open()
  let fail = () => {}
  const failed = new Promise<Response>((resolve) => {
    fail = () => resolve(HttpResponse.error())
  })
  add(http.post('*/train/1.0/promotions', () => failed))
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: Date.now() })
  await choose(1, 'Chiều đi', /^Ghế 12 - Toa 2/)
  await vi.advanceTimersByTimeAsync(61_000)
  const message = page.getByText(/^Thời gian đặt chỗ đã hết/)
  await expect.element(message).toBeInTheDocument()
  fail()
  await vi.advanceTimersByTimeAsync(1000)
  vi.useRealTimers()
  await expect.element(message).toBeVisible()
  await button('Đặt vé lại').click()
  await vi.waitFor(() => expect(rootNavigator.top?.address).toContain('ve-tau'))
})

test('all three are asked for what is missing, and pay once the fee is known', async () => {
  const { requests, add } = await open()
  await button('Tiếp tục').click()
  await expect.element(passenger(1).getByText('Bạn phải nhập tên hành khách')).toBeVisible()
  await expect.element(passenger(2).getByText('Bạn phải chọn đối tượng')).toBeVisible()
  await choose(2, 'Đối tượng', /^Trẻ em/)
  await choose(3, 'Đối tượng', /^Người lớn/)
  for (const [number, name] of ['MAI', 'AN', 'NAM'].entries()) {
    const texts = passenger(number + 1)
    await texts.getByLabelText(/^Họ và Tên/).fill(name)
    if (name !== 'AN') await texts.getByLabelText(/^Số CMND/).fill(`0${number}`)
  }
  await passenger(2)
    .getByLabelText(/^Ngày sinh/)
    .click()
  await button('Chọn').click()
  const contact = page.getByRole('region', { name: 'Thông tin người đặt vé' })
  await expect.element(contact).toBeVisible()
  await passenger(3).getByText('Người đặt vé', { exact: true }).click()
  await expect.element(contact).not.toBeInTheDocument()
  await passenger(3)
    .getByLabelText(/^Số điện thoại/)
    .fill('0901234567')
  await passenger(3)
    .getByLabelText(/^Email/)
    .fill('nam@thu.example')

  add(http.post('*/get_fees', () => HttpResponse.error(), { once: true }))
  await button('Tiếp tục').click()
  await button('Thử lại').click()
  await page.getByRole('switch', { name: 'Yêu cầu xuất hóa đơn' }).click()
  const company = { 'Tên công ty (*)': 'Thu', 'Địa chỉ công ty (*)': 'Hà Nội', 'Mã số thuế (*)': '0101' }
  for (const [label, text] of Object.entries(company)) await page.getByLabelText(label).fill(text)
  await button('Hoàn tất').click()
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(requests.at(-1)?.url).toContain('train/4.5/reservations/pay_process'))
  expect(requests.at(-1)?.body).toMatchObject({
    bookingPerson: { fullName: 'NAM', identityNo: '02', email: 'nam@thu.example', mobile: '0901234567' },
    // Two in full and a child, there and back, all insured, and the fee.
    totalAmount: 2 * 826_000 + 620_000 + 2200,
    invoice: { companyName: 'Thu', companyAddress: 'Hà Nội', taxCode: '0101' },
  })
})
