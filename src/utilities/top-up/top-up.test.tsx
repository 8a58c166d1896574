import { delay, HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import prices from 'sandbox/answers/utilities/top-up'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { userBloc } from '@/common/session/user-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { preferences } from '@/platform/storage/preferences'
import { pageFor } from '../entry'
import { credited } from './order/telco-order'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  await Promise.all([
    import('../base/paying/confirm/confirm-page'),
    import('../base/paying/result/result-page'),
    import('./top-up-service'),
  ])
})

afterEach(async () => {
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

const mai = { user_id: 'mai', access_token: 'mai' }
const good = (data: unknown = {}) => HttpResponse.json({ error: { status: 1 }, data })
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

const answers = [...buyer, ...help, ...redeem, ...catalogue, ...payments, ...prices]

async function open(link: string, native: Record<string, unknown> = { actionGetUserInfo: mai }) {
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  const host = fakeHost({
    '/native': native,
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/permissions': { check: 'granted' },
    '/contacts': { pick: { name: 'Dì Sáu', phone: '+84 90 312-3456' } },
    '/launcher': { launch: true },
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

test('a contact’s number outlives a link’s, the login, a new wallet and slow prices, and is paid for', async () => {
  const native: Record<string, unknown> = { actionGetUserInfo: {}, actionLoginEvent: true }
  let isLinked = false
  const { requests, add } = answerWith(...answers)
  add(
    http.get('*/statistics/auth/get_token', ({ request }) =>
      HttpResponse.json(
        request.headers.get('Authorization')
          ? { error: false, isLinked, token: 'merchant', userToken: isLinked ? 'user' : '' }
          : { error: true },
      ),
    ),
    http.post('*/request_otp', () => good()),
    http.post('*/link_account', () => {
      isLinked = true
      return good()
    }),
  )
  await open('nap-tien?sdt=0987654321&gia=50000&source_block_id=flash-sale', native)
  await expect.element(button(/Flashsale\s*45.000đ/)).toHaveAttribute('aria-pressed', 'true')
  await button('Danh bạ').click()
  await expect.element(page.getByRole('textbox', { name: 'Dì Sáu' })).toHaveValue('0903123456')
  await expect.element(button(/48.500đ/)).toHaveAttribute('aria-pressed', 'true')

  native.actionGetUserInfo = mai
  add(
    http.get('*/product/price', async () => {
      await delay(300)
      return undefined
    }),
  )
  await button('Mua ngay').click()
  await page.getByRole('textbox', { name: 'Số điện thoại' }).fill('0901234567')
  await button('Xác thực ngay').click()
  await userEvent.keyboard('123456')
  await button('Thanh toán').click()
  await expect.element(page.getByText('Vui lòng chờ trong giây lát')).toBeVisible()
  expect(requests.filter(({ url }) => url.endsWith('pay_process'))).toMatchObject([
    {
      url: expect.stringContaining('/topup/v4/topup/'),
      body: { phone: '0903123456', receiver_name: 'Dì Sáu', provider: 'mobifone', card_id: 'mobifone-50' },
    },
  ])
})

test('once a number has got its credit, the page shows where the next one goes', async () => {
  answerWith(...answers)
  await open('nap-tien?sdt=0987654321')
  const field = page.getByPlaceholder(/0987654321/)
  const price = button(/194.000đ/)
  await expect.element(price).toBeInTheDocument()
  price.element().scrollIntoView({ block: 'center' })
  await expect.element(field).not.toBeInViewport()
  credited.send('0987654321')
  await expect.element(field).toHaveValue('')
  await expect.element(field).toBeInViewport({ ratio: 1 })
})

test('an old number is converted before it is paid for, or refused', async () => {
  answerWith(...answers)
  await open('nap-tien?sdt=01231234567&gia=20000')
  await button('Mua ngay').click()
  await button('Không đồng ý').click()
  await expect.element(page.getByText('Đầu số 0123 không được hỗ trợ.')).toBeVisible()
  await button('Mua ngay').click()
  await button('Đồng ý').click()
  await expect.element(page.getByText('0831234567')).toBeVisible()
  await expect.element(button('Thanh toán')).toBeEnabled()
})

test('cards are bought with their codes, which can be used at once', async () => {
  preferences.remove('keyRechargeNowTooltipDisplay')
  const { requests, add } = answerWith(...answers)
  const cards = [
    { pin: '51234', serial: '1' },
    { pin: '56789', serial: '2' },
  ]
  const paid = { status: 'success', category: 'scratch-card', metadata: { cards } }
  add(http.post('*/payment/v3/checkouts/order', () => good(paid)))
  const host = await open('the-cao')
  await button('Mua ngay').click()
  await expect.element(page.getByText('Bạn chưa chọn nhà mạng')).toBeVisible()
  await button('VinaPhone').click()
  await button('Mua ngay').click()
  await expect.element(page.getByText('Vui lòng chọn mệnh giá')).toBeVisible()
  await button(/19.400đ/).click()
  await button('Thêm').click()
  await button('Mua ngay').click()
  await button('Thanh toán').click()
  await vi.waitFor(() => expect(host.callsOf('actionGoToTirsel')).toHaveLength(1))
  expect(requests.find(({ url }) => url.endsWith('scratch_card/pay_process'))?.body).toMatchObject({
    provider: 'vinaphone',
    card_id: 'vinaphone-20',
    quantity: 2,
    phone: '0901234567',
  })
  const codes = page.getByRole('list', { name: 'Mã thẻ' })
  await expect.element(codes.getByText('56789')).toBeVisible()
  await codes.getByRole('button', { name: 'Nạp ngay', exact: true }).first().click()
  await vi.waitFor(() =>
    expect(host.callsOf('launch')).toEqual([[{ url: `tel:${encodeURIComponent('*100*51234#')}` }]]),
  )
  expect(page.getByText('Nạp ngay!').query()).toBeNull()
})
