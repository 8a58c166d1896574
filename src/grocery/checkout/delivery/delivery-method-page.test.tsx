/*
 * Drives the page that asks for the way of delivery, from its first request to the opened
 * checkout, with a fake host and fake answers. Session, station, saved cart and navigator are
 * shared by the tests and set anew before each one; a test then adds its own answers to the common
 * ones. Results are read from the names on the navigator's stack, the stored station code and the
 * request bodies.
 */
import { HttpResponse, http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import cart from 'sandbox/answers/grocery/cart'
import checkout from 'sandbox/answers/grocery/checkout'
import core, { ogAnswer } from 'sandbox/answers/grocery/core'
import deliveryMethods from 'sandbox/answers/grocery/delivery-methods'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import orders from 'sandbox/answers/grocery/orders'
import stations from 'sandbox/answers/grocery/station'
import { answerWith } from 'sandbox/testing/answer-with'
import { loadPages } from 'sandbox/testing/load-pages'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { chosenStation, stationCode } from '@/grocery/base/core/chosen-station'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

// Pages load when they are opened; here they are loaded before the test's time runs.
import '@/address/book/form/add-address'
import '../page/checkout-page'
import './delivery-method-page'

await loadPages('detectLocation', 'searchStation')

const hash = String(findGoods('Gạo thơm')[0]?.product_hash)
// The cart on the answering side is filled once for both tests, while the program's own saved cart
// is set before each.
quantitiesInCart.set(findGoods('Gạo thơm')[0]?.product_id ?? '', 1)
const product = {
  quantity: 1,
  totalPrice: 9000,
  productType: 0,
  isPreOrder: false,
  isItemFridge: false,
  cartType: '',
}

beforeEach(async () => {
  const position = { latitude: 21.0337, longitude: 105.8195 }
  const address = { current_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội, Việt Nam' }
  fakeHost({
    '/geolocator': { isLocationServiceEnabled: true, checkPermission: 2, getCurrentPosition: position },
    '/channel/og': { actionChooseGrelbyStation: null, getCurrentAddress: address },
    '/channel/checkout': { getCurrentAddress: address },
  })
  const buyer = { access_token: 'token', full_name: 'Mai Hoa', phone: '0901234567', verify_checkout: '1' }
  session.user.update(UserInfo.read(buyer))
  // The empty code makes this a buyer without a station. The region is stored as a string and sent
  // as a number: '1' becomes region_id 1.
  chosenStation.update({ stationCode: '', selectedRegionId: '1' })
  // The checkout takes its hashes from the selected products and wouldn't open without one. The
  // map's key is the id that the tests pass to the page.
  savedCart.update((cart) => ({ ...cart, selected: new Map([['A', { hash, ...product }]]) }))
  rootNavigator.restart(<p>Giỏ hàng</p>, { name: 'CartPage' })
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

const answers = [
  ...deliveryMethods,
  ...addressBook,
  ...stations,
  ...orders,
  ...core,
  ...cart,
  ...checkout,
  http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
]
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
/**
 * Page names from the bottom of the stack to its top, polled because pages open and close after
 * asynchronous steps.
 */
const openPages = () => expect.poll(() => rootNavigator.state.map(({ name }) => name))

/**
 * Fills in one field and submits. Both tests pass the address form this way; where they go from
 * there depends on the answer to the address check.
 */
async function writeAddress() {
  await page.getByRole('textbox', { name: 'Địa chỉ cụ thể' }).fill('Số 12 ngõ 34')
  await button('Giao đến địa chỉ này').click()
}

test('after a failure the ways are asked for again; the door of a new address goes into the checkout', async () => {
  const { add, requests } = answerWith(...answers)
  // Fails one time only, so the retry is answered by the ordinary handler.
  add(http.post('*/delivery-method', () => HttpResponse.error(), { once: true }))
  void openPage('DeliveryMethodPage', { productsSelectedIds: ['A'] })
  await expect.element(page.getByText('Có lỗi xảy ra, vui lòng thử lại.')).toBeVisible()
  await button('Thử lại').click()
  await button(/^Giao tận nơi/).click()
  expect(requests.findLast(({ url }) => url.includes('delivery-method'))?.body).toEqual({
    region_id: 1,
    product_ids: ['A'],
  })
  await writeAddress()
  // The checkout opens with 'pushAndReplace' and takes the place of the address form, so
  // 'AddAddress' is gone while the page that asked for the way stays below.
  await openPages().toEqual(['CartPage', 'DeliveryMethodPage', 'ogCheckout'])
  // Nobody picked this station: it came with the answer to the address check and was saved before
  // the checkout opened.
  expect(stationCode()).toBe('HN0042')
  // The checkout itself asks twice: as it is opened, and then for the door.
  await expect
    .poll(() => requests.findLast(({ url }) => url.endsWith('/checkout/info'))?.body)
    .toMatchObject({ product_hashes: [hash], req_station_code: 'HN0042' })
})

test('the only way begins by itself; where nobody delivers, a station takes the order', async () => {
  const { add } = answerWith(...answers)
  // Two buttons are needed here: the last label becomes the positive answer only when there is
  // more than one, and with a single button that label would be empty.
  const refusal = {
    message: 'Chưa giao đến đây.',
    action_buttons: [{ label: 'Đóng' }, { label: 'Chọn điểm nhận' }],
  }
  // A single way makes the page begin without a tap, and status '0' leads from the address form to
  // the dialog instead of the checkout.
  add(
    http.post('*/delivery-method', () => ogAnswer({ delivery_methods: [{ type: 'D2D' }] })),
    http.get('*/validate-delivery-method', () =>
      HttpResponse.json({ data: { status: '0', errors: [refusal] } }),
    ),
  )
  void openPage('DeliveryMethodPage', { productsSelectedIds: ['A'] })
  await writeAddress()
  await button('Chọn điểm nhận').click()
  await page.getByRole('button', { name: 'Tạp hoá Cô Lan', exact: true }).last().click()
  // Choosing the station closes the address form and then the page that asked for the way, so only
  // the cart lies under the checkout.
  await openPages().toEqual(['CartPage', 'ogCheckout'])
  expect(stationCode()).toBe('HN0051')
})
