/*
 * Checks which way the permission flow goes for each answer of the phone: straight on, into a
 * search, or to a dialog that leads to the settings. A fake host supplies the answers and records
 * the calls, and the dialogs are operated in the rendered page. Calls that open a dialog are
 * started without awaiting them, so that the test can press a button before it waits for the end.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { askPermissionLocationGas, checkUserLocationStatus, reset } from './location-request'
import { locationService } from './location-service'

// As the host counts them.
const [denied, deniedForever, whileInUse] = [0, 1, 2]

/**
 * Makes a phone with the given permission answers. Both position calls give null, so a search that
 * starts here finds no place; the tests look at whether it starts, not at its result.
 */
function phone(answers: { checkPermission: number; requestPermission?: number; isOn?: boolean }) {
  // `isOn` is taken out because the host knows it under another name; the remaining answers
  // already carry the names of the host's methods.
  const { isOn = true, ...permissions } = answers
  return fakeHost({
    '/geolocator': {
      ...permissions,
      isLocationServiceEnabled: isOn,
      getLastKnownPosition: null,
      getCurrentPosition: null,
      openLocationSettings: true,
    },
    '/device-settings': { open: true },
  })
}

beforeEach(async () => {
  rootNavigator.restart(<p>Phim</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

// The first check stores the refusal in `userAllowLocation`, so the second one runs `onDone` and
// returns before it reaches the phone. That makes two calls of `onDone` but one request, until
// `reset` allows a second.
test('a buyer who refuses is not asked again until they want to be found', async () => {
  const host = phone({ checkPermission: denied, requestPermission: denied })
  const onDone = vi.fn()
  await checkUserLocationStatus(onDone)
  await checkUserLocationStatus(onDone)
  expect(onDone).toHaveBeenCalledTimes(2)
  expect(host.callsOf('requestPermission')).toHaveLength(1)
  reset()
  await checkUserLocationStatus()
  expect(host.callsOf('requestPermission')).toHaveLength(2)
})

test('a buyer who has not answered yet goes on, and may still be found', async () => {
  const host = fakeHost({
    '/geolocator': {
      checkPermission: denied,
      isLocationServiceEnabled: true,
      // Throwing makes the request fail instead of giving a refusal. The code must keep the two
      // apart, as only a real answer may change `userAllowLocation`.
      requestPermission() {
        throw new Error('no answer yet')
      },
    },
  })
  const search = vi.spyOn(locationService, 'refreshUserLocation')
  const onDone = vi.fn()
  await checkUserLocationStatus(onDone)
  // The flag is still true after the failed request, so the search starts although the permission
  // was read as denied.
  expect([onDone.mock.calls.length, search.mock.calls.length]).toEqual([1, 1])
  await checkUserLocationStatus()
  expect(host.callsOf('requestPermission')).toHaveLength(2)
  // The service is shared by the tests, so the spy must not outlive its use.
  search.mockRestore()

  // The gas flow treats the same failure differently: it opens the GPS dialog, and passes no close
  // callback, so closing it reports no result.
  const onResult = vi.fn()
  const asking = askPermissionLocationGas(onResult)
  await page.getByRole('dialog', { name: 'Mở định vị GPS' }).getByRole('button', { name: 'Đóng' }).click()
  await asking
  expect(onResult).not.toHaveBeenCalled()
})

test('a buyer who agrees is looked for', async () => {
  phone({ checkPermission: denied, requestPermission: whileInUse })
  const search = vi.spyOn(locationService, 'refreshUserLocation')
  await checkUserLocationStatus()
  expect(search).toHaveBeenCalledOnce()
  search.mockRestore()
})

// The rows reach different dialogs: a permanent denial is handled before the location service is
// looked at, while a plain denial with the service off stops before the permission is requested.
// Both dialogs take `onDone` as their close callback.
test.each([
  ['the permission is denied for ever', { checkPermission: deniedForever }],
  ['the location service is off', { checkPermission: denied, isOn: false }],
])('a buyer who wants no settings goes on without a position when %s', async (_, answers) => {
  phone(answers)
  const onDone = vi.fn()
  const checking = checkUserLocationStatus(onDone)
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await checking
  await expect.poll(() => onDone.mock.calls.length).toBe(1)
})

// A failed check leaves the permission undefined, which matches neither denial and starts no
// search, so only `onDone` runs.
test('a phone that cannot tell its permission stops nobody', async () => {
  fakeHost({
    '/geolocator': {
      checkPermission() {
        throw new Error('no activity')
      },
    },
  })
  const onDone = vi.fn()
  await checkUserLocationStatus(onDone)
  expect(onDone).toHaveBeenCalledOnce()
})

// The settings button opens the app's settings and nothing more. `onResult` stays silent, because
// the outcome is not known when the buyer leaves for the settings.
test('a permission denied for ever leads to the settings', async () => {
  const host = phone({ checkPermission: deniedForever })
  const onResult = vi.fn()
  const asking = askPermissionLocationGas(onResult)
  const dialog = page.getByRole('dialog', { name: 'Đặt gas online' })
  await dialog.getByRole('button', { name: 'Thiết lập' }).click()
  await asking
  await expect.poll(() => host.callsOf('open')).toHaveLength(1)
  expect(onResult).not.toHaveBeenCalled()
})

test('without the location service the buyer is asked to switch it on', async () => {
  const host = phone({ checkPermission: denied, isOn: false })
  const onDone = vi.fn()
  const checking = checkUserLocationStatus(onDone)
  await expect.element(page.getByRole('heading', { name: 'Mở định vị GPS' })).toBeVisible()
  await page.getByRole('button', { name: 'Thiết lập' }).click()
  await checking
  await expect.poll(() => host.callsOf('openLocationSettings')).toHaveLength(1)
  // `onDone` belongs to the close button alone, so going to the settings does not let the page
  // continue.
  expect(onDone).not.toHaveBeenCalled()
})
