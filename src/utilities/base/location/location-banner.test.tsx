/*
 * Drives the banner and the city picker through a real navigator, with the HTTP answers and the
 * phone faked. The tests share `locationService` and `rootNavigator`, so each begins by dropping
 * the loaded cities and restarting the navigator with the page it needs. A click in the picker
 * goes through `chooseLocation` and comes back as the state that the banner shows. The last test
 * checks the picker's search rule on its own.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { LocationBanner } from './location-banner'
import { locationService } from './location-service'
import { matchText } from './match-text'
import { PickLocationPage } from './pick-location-page'

// `getLocations` returns at once while cities are known, so without this a test would see the
// cities of the one before and never request its own.
beforeEach(() => locationService.locations.update(undefined))

// The first handler answers a single time, with status 0 and no cities, which leads the page to
// its error state. The retry then falls through to the second handler.
test('a buyer without a city can choose one, also when the cities come at the second try', async () => {
  answerWith(
    http.get('*/cinema/1.0/locations', () => HttpResponse.json({ error: { status: 0 } }), { once: true }),
    http.get('*/cinema/1.0/locations', () =>
      HttpResponse.json({ error: { status: 1 }, data: [{ locationId: 1, cityName: 'Huế' }] }),
    ),
  )
  rootNavigator.restart(<PickLocationPage />)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByRole('button', { name: 'Huế' })).toBeVisible()

  // The cities are known by now, so the banner needs no further request. No city is chosen yet, so
  // its button shows the fallback text.
  rootNavigator.restart(<LocationBanner />)
  await page.getByRole('button', { name: 'Chọn thành phố' }).click()
  await page.getByRole('button', { name: 'Huế' }).click()
  // Only the manual banner has this button. The picker has a button with the city's name too, so
  // the name alone would not show that the banner is back.
  await expect.element(page.getByRole('button', { name: 'Tự động' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Huế' })).toBeVisible()
})

test('the city that the buyer picks stands in the banner until they are looked for', async () => {
  fakeHost({
    '/geolocator': {
      checkPermission: 2,
      getLastKnownPosition: { latitude: 21, longitude: 105.8 },
    },
    '/geocoding': { placemarksAt: [{ name: '214 Kim Mã', administrativeArea: 'Hà Nội' }] },
  })
  const cities = [
    { locationId: 1, cityName: 'Hồ Chí Minh', latitude: 10.7, longitude: 106.6 },
    { locationId: 2, cityName: 'Hà Nội', latitude: 21, longitude: 105.8 },
  ]
  answerWith(
    http.get('*/cinema/1.0/locations', () => HttpResponse.json({ error: { status: 1 }, data: cities })),
  )
  // The id is enough here: once the cities have loaded, the service looks up the name and
  // coordinates by it.
  locationService.chooseLocation({ locationId: 2 })
  rootNavigator.restart(<LocationBanner />)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )

  await page.getByRole('button', { name: 'Hà Nội' }).click()
  await expect.element(page.getByRole('button', { name: 'Hà Nội' })).toHaveAttribute('aria-current', 'true')
  // Hồ Chí Minh has an h, a c and an m, so it stays in the list; Hà Nội has no c and drops out.
  await page.getByRole('searchbox').fill('hcm')
  await page.getByRole('button', { name: 'Hồ Chí Minh' }).click()
  await expect.element(page.getByRole('button', { name: 'Hồ Chí Minh' })).toBeVisible()
  expect(locationService.userAllowLocation).toBe(false)

  // Picking by hand has switched the search off, so this also proves that the button switches it
  // on again before it checks the permission.
  await page.getByRole('button', { name: 'Tự động' }).click()
  await expect.element(page.getByText('214 Kim Mã')).toBeVisible()
  await expect.element(page.getByRole('switch')).toBeChecked()
})

// Letters are compared with their accents: "ho" fails because the name has "ồ" but no plain "o".
// Blanks are skipped, so a search of blanks alone finds every city.
test.each([
  ['hcm', true],
  ['m h c', true],
  ['ho', false],
  ['  ', true],
])('the search "%s" finds Hồ Chí Minh: %s', (text, isFound) => {
  expect(matchText('Hồ Chí Minh', text)).toBe(isFound)
})
