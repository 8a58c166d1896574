/*
 * Runs the page of top-up stations in a browser against mocked answers, from the request to
 * launched links and tracked events. Each test opens the wallet first, because that installs the
 * handlers and gives access to the host and the recorded requests.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openWallet } from 'sandbox/testing/open-wallet'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'

const address = '*/qestras/topup-station'
const button = (name: string) => page.getByRole('button', { name })
const place = { lat: 21, long: 105 }

test('a station shows its way and, where it has one, its phone', async () => {
  // The first station has a blank phone and no distance text, so it must show '0m' and no call
  // button. That leaves a single 'Gọi điện', the one of station B.
  const stations = [
    { name: 'Một', code: 'A', phone: ' ', distance: 1250 },
    { name: 'Hai', code: 'B', phone: '0240', distance: 2000, distance_text: '2 km' },
  ]
  const { host, requests } = await openWallet(http.get(address, () => ogAnswer({ stations })))
  void openPage('ogNearestRechargeLocation', place)
  await expect.element(page.getByText('0m')).toBeVisible()
  expect(requests.map(({ url }) => new URL(url).search)).toContain('?latitude=21&longitude=105')
  await expect
    .element(page.getByText('Liên hệ điểm nhận hàng gần anh/chị để được hỗ trợ nạp tiền'))
    .toBeVisible()
  await button('Gọi điện').click()
  await expect.poll(() => host.callsOf('launch')).toEqual([[{ url: 'tel:0240' }]])

  await button('Chỉ đường').first().click()
  await expect.element(button('Hiểu rồi nha')).toBeVisible()
  // Analytics get kilometres as text: 1250 becomes '1.25', and 2000 becomes '2.0' with its decimal
  // kept.
  const station = { station_code: 'A', station_distance: '1.25', position: '0' }
  // The first element of each event is dropped before comparing. Order matters: both impressions
  // come before the taps.
  expect((await eventsAt(host)).map(([, ...event]) => event)).toMatchObject([
    ['og_wallet_station_impression', station],
    ['og_wallet_station_impression', { station_code: 'B', station_distance: '2.0', position: '1' }],
    ['og_wallet_station_action', { station_code: 'B', action: 'call' }],
    ['og_wallet_station_action', { ...station, action: 'show' }],
    ['station_detail_no_map_popup', {}],
  ])
})

test('what failed is asked again, and may find nothing', async () => {
  const { add } = await openWallet(http.get(address, () => ogAnswer({ stations: [] })))
  // Fails one request only, so the retry reaches the empty answer set up above.
  add(http.get(address, () => HttpResponse.error(), { once: true }))
  void openPage('ogNearestRechargeLocation', place)
  await button('Thử lại').click()
  await expect.element(page.getByText('Chưa có điểm nạp tiền gần bạn')).toBeVisible()
})
