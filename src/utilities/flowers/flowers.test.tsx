import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import flowers from 'sandbox/answers/utilities/flowers'
import orders from 'sandbox/answers/utilities/orders'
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
import { categories } from '../base/catalogue/categories-api'
import { pageFor } from '../entry'

beforeAll(async () => {
  router.addSubRouter({ pageFor })
  await Promise.all([
    import('../base/paying/confirm/confirm-page'),
    import('./flowers-service'),
    import('./flower-shop-page'),
  ])
})

afterEach(async () => {
  rootNavigator.restart()
  await userBloc.refresh()
  await userBloc.init()
})

/** The florist's cart lies on a host of its own. */
const paymentStep = `https://gio-hang.example/paymentGateway?${new URLSearchParams({
  ...{ amount: '450000', discount: '50000', product_name: 'Hoa hồng', bill_code: 'B1' },
  ...{ receiver_name: 'Lan & Minh', receiver_add: '12 #5', receiver_add_province: 'Hà Nội' },
})}`
const refused = () => HttpResponse.json({ error: { status: 0, message: 'Hệ thống đang bận.' } })

async function open(url: string) {
  finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false })
  categories.update([])
  const host = fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/preferences': { setBool: null },
    '/webview': { launch: null, close: null, show: null, hide: null, resize: null, back: null },
  })
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const tell = (type: string, url: string) => host.call('/webview', 'onState', { type, url })
  return { host, tell }
}

const answers = () =>
  answerWith(...buyer, ...help, ...redeem, ...catalogue, ...flowers, ...orders, ...payments)

test('an order begun from the page of an old one is sent as the florist handed it over', async () => {
  const { requests, add } = answers()
  const { host, tell } = await open('https://profile.zorvo.example/don-hang-tien-ich/OH8')
  await page.getByRole('button', { name: 'Chi tiết giao dịch' }).click()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  await tell('finishLoad', 'https://hoa.example/orders')
  await tell('finishLoad', 'https://gio-hang.example/')

  // The order outlives a failure of what it still needs.
  categories.update([])
  add(http.get('*/payment/1.1/category', refused, { once: true }))
  await tell('abortLoad', paymentStep)
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByText('Lan & Minh')).toBeVisible()
  await page.getByRole('button', { name: 'Thanh toán', exact: true }).click()

  const sent = () => requests.filter(({ url }) => url.endsWith('/utilities/v1/flower-online/pay_process'))
  await vi.waitFor(() => expect(sent()).toHaveLength(1))
  expect(sent()[0]?.body).toMatchObject({
    ...{ receiverName: 'Lan & Minh', receiverAddress: '12 #5, , Hà Nội', billCode: 'B1' },
    // The card's fee comes on top.
    ...{ totalAmount: 452_200, totalMarkup: 2200, discount: 50_000 },
  })
  // Else its result would open above the next test.
  await expect.element(page.getByText('Thanh toán thành công')).toBeVisible()
})

test('a shop that could not be loaded can be asked again, and unreadable orders are told', async () => {
  const { add } = answers()
  add(http.get('*/flower-online/configs', refused, { once: true }))
  const { host, tell } = await open('https://zorvo.example/tien-ich/hoa-online')
  await expect.element(page.getByText('Hệ thống đang bận.')).toBeVisible()
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await page.getByRole('button', { name: 'Tình yêu' }).click()
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  await tell('finishLoad', 'https://hoa.example/love')
  await tell('abortLoad', 'https://hoa.example/paymentGateway?bill_code=B1')
  await expect.element(page.getByText('Chưa thể thanh toán')).toBeVisible()
})
