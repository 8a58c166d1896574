import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payments from 'sandbox/answers/utilities/payment'
import sale from 'sandbox/answers/utilities/sale-1k'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { pageFor } from '../entry'

beforeAll(async () => {
  await Promise.all([
    import('../base/paying/confirm/confirm-page'),
    import('./sale-service'),
    import('./product/product-page'),
  ])
})

const button = (name: string) => page.getByRole('button', { name, exact: true })

async function open(product: string) {
  fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/preferences': { setBool: null },
  })
  const url = `https://zorvo.example/tien-ich/sodo-1k/${product}`
  rootNavigator.restart(await pageFor({ url }), { address: url })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
}

test('the order carries the friend’s code that was accepted last, not the one that came by link', async () => {
  const { requests, add } = answerWith(...buyer, ...help, ...redeem, ...catalogue, ...sale, ...payments)
  await open('san-pham-1?inviteCode=CU')
  await expect.element(page.getByText('CU', { exact: true })).toBeVisible()
  await button('Xoá').click()
  await button('Nhập mã ngay').click()
  const field = page.getByPlaceholder('Nhập mã giới thiệu')
  await field.fill('sai')
  await button('Dùng mã').click()
  await expect.element(page.getByText('Mã giới thiệu không đúng.')).toBeVisible()
  await expect.element(button('Dùng mã')).toBeDisabled()
  await field.fill('ban12')
  add(http.get('*/invitation/validate', () => HttpResponse.error(), { once: true }))
  await button('Dùng mã').click()
  await expect.element(page.getByText('Đã có lỗi xảy ra. Bạn vui lòng thử lại!')).toBeVisible()
  await button('Dùng mã').click()
  await expect.element(page.getByText('BAN12', { exact: true })).toBeVisible()
  await button('Mua ngay').click()
  await button('Thanh toán').click()

  const orders = () => requests.filter(({ url }) => url.endsWith('/event-1k/v4/orders/pay_process'))
  await vi.waitFor(() => expect(orders()).toHaveLength(1))
  expect(orders()[0]?.body).toMatchObject({ itemId: 1, inviteCode: 'BAN12' })
  // Else its result would open above the next test.
  await expect.element(page.getByText('Thanh toán thành công')).toBeVisible()
})

test('the sale begins with its own banners', async () => {
  const { requests } = answerWith(...buyer, ...help, ...redeem, ...catalogue, ...sale)
  await open('')
  await vi.waitFor(() =>
    expect(requests.map(({ url }) => url)).toContainEqual(
      expect.stringContaining('product/v2/banner?category=sodo-1k'),
    ),
  )
})

test('a product that the service no longer knows is an error', async () => {
  answerWith(...buyer, ...help, ...redeem, ...catalogue, ...sale)
  await open('da-go')
  await expect.element(button('Thử lại')).toBeVisible()
})

test('who waits for a sale can buy as soon as it opens', async () => {
  const { add } = answerWith(...buyer, ...help, ...redeem, ...catalogue, ...sale)
  const product = { id: 4, name: 'Nồi chiên', priceOut: 1000 }
  const phases = [
    { campaignStatus: 1, remainTime: 1, time_start: '10:00' },
    { campaignStatus: 2, buyable: true },
  ]
  add(
    http.get('*/event-1k/v4/products/:slug', () =>
      HttpResponse.json({ error: { status: 1 }, data: { ...product, ...phases.shift() } }),
    ),
  )
  await open('noi-chien')
  await expect.element(page.getByText('10:00')).toBeVisible()
  // Its label depends on who is signed in.
  const buy = page.getByRole('button', { name: /^Mua ngay$|để tiếp tục$/ })
  await expect.element(buy).toBeDisabled()
  await expect.element(buy).toBeEnabled()
})
