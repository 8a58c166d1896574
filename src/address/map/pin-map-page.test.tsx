/*
 * Drives the map page in a browser against a faked phone, from opening it to the place it closes
 * with. Geocoding names a street after the latitude it is asked about, so the address on screen
 * tells which point was looked up. Looking up an address gives `home` whatever the words are. Each
 * test opens the page through the navigator, and those that confirm a place await it as the page's
 * result.
 */
import { beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openAddressPage } from '@/address/base/address-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

const home = { latitude: 21.03, longitude: 105.82 }

const phone = (
  <div className="h-dvh">
    <NavigatorView navigator={rootNavigator} />
    <Overlays />
  </div>
)

beforeEach(async () => {
  fakeHost({
    '/geolocator': {
      isLocationServiceEnabled: true,
      checkPermission: 2,
      getLastKnownPosition: home,
      // Without a current position `goToMe` has nothing to go to, which the last test relies on.
      getCurrentPosition() {
        throw new Error('No signal')
      },
    },
    '/geocoding': {
      placemarksAt: ([{ latitude }]: [{ latitude: number }]) => [{ street: `Phố ${latitude.toFixed(3)}` }],
      pointsOf: [home],
    },
  })
  rootNavigator.restart('')
})

/**
 * A negative `along` pushes the map up, so the middle goes south. One jump is enough, since the
 * map adds up differences between finger positions; the move is needed, as a press alone doesn't
 * count as moving.
 */
async function drag(map: Element, across: number, along: number) {
  const finger = (type: string, x: number, y: number) =>
    map.dispatchEvent(new PointerEvent(type, { pointerId: 1, clientX: x, clientY: y, bubbles: true }))
  // A made-up finger can't be captured.
  map.setPointerCapture = () => {}
  finger('pointerdown', 180, 400)
  finger('pointermove', 180 + across, 400 + along)
  finger('pointerup', 180 + across, 400 + along)
}

test('the place under the pin is what the buyer confirms', async () => {
  const screen = await render(phone)
  const pinned = openAddressPage('PinMapPage')
  await expect.element(screen.getByText('Phố 21.030').last()).toBeVisible()
  // 400 pixels to the south are some 630 metres here.
  await drag(screen.getByRole('img', { name: 'Bản đồ' }).element(), 0, -400)
  await expect.element(screen.getByText('Phố 21.024').last()).toBeVisible()
  await screen.getByRole('button', { name: 'Xác nhận vị trí' }).click()
  const place = await pinned
  expect(place).toMatchObject({ address: 'Phố 21.024', long: expect.closeTo(105.82, 5) })
  expect(place?.lat).toBeCloseTo(21.0243, 4)
})

// The drag of some 630 metres exceeds the default limit of 500, so the dialog appears. Its first
// button must leave the page open with the pin where it was dropped.
test('a place far from the address is asked for again', async () => {
  const screen = await render(phone)
  const pinned = openAddressPage('PinMapPage', { address: '12A Láng Hạ', isVerifyBuyerAddress: true })
  const confirm = screen.getByRole('button', { name: 'Xác nhận vị trí' })
  await expect.element(confirm).toBeEnabled()
  await drag(screen.getByRole('img', { name: 'Bản đồ' }).element(), 0, -400)
  await expect.element(screen.getByText('Phố 21.024').last()).toBeVisible()
  await confirm.click()
  await screen.getByRole('button', { name: 'Ghim lại' }).click()
  await expect.element(confirm).toBeVisible()
  await userEvent.click(confirm)
  // Without `exact` the name would also match the page's own button, which begins with the same
  // words.
  await screen.getByRole('button', { name: 'Xác nhận', exact: true }).click()
  expect(await pinned).toMatchObject({ address: 'Phố 21.024' })
})

// A lookup at `home` would give 'Phố 21.030', so the typed words prove that none replaced them.
test('an address that isn’t moved keeps its own words', async () => {
  const screen = await render(phone)
  const pinned = openAddressPage('PinMapPage', { address: '12A Láng Hạ', isVerifyBuyerAddress: true })
  await screen.getByRole('button', { name: 'Xác nhận vị trí' }).click()
  expect(await pinned).toEqual({ lat: 21.03, long: 105.82, address: '12A Láng Hạ' })
})

test('a phone that can’t find itself says so, and the pin stays', async () => {
  const screen = await render(phone)
  void openAddressPage('PinMapPage', { address: '12A Láng Hạ' })
  await screen.getByRole('button', { name: 'Vị trí của tôi' }).click()
  await expect.element(screen.getByText('Lỗi khi lấy vị trí, vui lòng thử lại sau')).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'Xác nhận vị trí' })).toBeEnabled()
})
