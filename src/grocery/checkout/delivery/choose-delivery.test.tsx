/*
 * Walks through the checkout in a browser and reads the buyer's choices back from the body of the
 * newest checkout info request. The steps build on one another: the door with a saved address, a
 * newly added address, the station the page was opened with, then another station. Host,
 * preferences, cart and network answers are set up before the page opens.
 */
import { HttpResponse, http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import checkout from 'sandbox/answers/grocery/checkout'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import orders from 'sandbox/answers/grocery/orders'
import stations from 'sandbox/answers/grocery/station'
import { answerWith } from 'sandbox/testing/answer-with'
import { loadPages } from 'sandbox/testing/load-pages'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'

// Pages load when they are opened; here they are loaded before the test's time runs.
import '../page/checkout-page'
import '../receiver/received-info-page'

await loadPages('detectLocation', 'searchStation')

/**
 * Takes the last match in the DOM, for names that occur more than once.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()

test('the next request goes for the door, the address or the station that the buyer chooses', async () => {
  const position = { latitude: 21.0337, longitude: 105.8195 }
  fakeHost({
    '/geolocator': { isLocationServiceEnabled: true, checkPermission: 2, getCurrentPosition: position },
    '/channel/og': { actionChooseGrelbyStation: null, getCurrentAddress: { current_address: '214 Kim Mã' } },
  })
  for (const seen of [
    'show_guidance_usage_glimro',
    'show_guidance_note',
    'd2d_tooltip',
    'edit_quantity_tooltip',
  ])
    preferences.set(seen, true)
  const [good] = findGoods('Gạo thơm')
  quantitiesInCart.clear()
  quantitiesInCart.set(good?.product_id ?? '', 2)
  const { requests } = answerWith(
    ...checkout,
    ...addressBook,
    ...stations,
    ...orders,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  // Polls, because a request goes out some time after the tap. Until one was sent findLast gives
  // undefined, which matches nothing, and so the polling goes on.
  const asked = () => expect.poll(() => requests.findLast(({ url }) => url.endsWith('/checkout/info'))?.body)

  rootNavigator.restart(<p>Giỏ hàng</p>, { name: 'CartPage' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Not awaited, as the test has to go on while the page is open.
  void openPage('ogCheckout', { productHashes: [String(good?.product_hash)], reqStationCode: 'HN0042' })

  await button('Giao tận nơi').click()
  await asked().toMatchObject({ req_address_id: 701, req_station_code: 'HN0042' })

  // The selected card leads to the buyer's addresses.
  await expect.element(button('Giao tận nơi')).toHaveAttribute('aria-pressed', 'true')
  await button('Giao tận nơi').click()
  await button('Thêm địa chỉ mới').click()
  await expect.poll(() => rootNavigator.top?.name).toBe('AddAddress')
  // Popping with '702' takes the place of filling in the form: the id is the page's result, and
  // the next request carries it as the number 702.
  rootNavigator.pop('702')
  await asked().toMatchObject({ req_address_id: 702 })

  await expect.element(button('Điểm nhận hàng')).toBeVisible()
  await button('Điểm nhận hàng').click()
  // Address id 0 goes with a pickup at a station, while the station code is still the one the page
  // was opened with.
  await asked().toMatchObject({ req_address_id: 0, req_station_code: 'HN0042' })
  await expect.element(button('Điểm nhận hàng')).toHaveAttribute('aria-pressed', 'true')
  await button('Điểm nhận hàng').click()
  // The second tap on the selected station card led to the list of stations. The exact name keeps
  // longer names that contain it from matching.
  await page.getByRole('button', { name: 'Tạp hoá Cô Lan', exact: true }).last().click()
  await asked().toMatchObject({ req_address_id: 0, req_station_code: 'HN0051' })
})
