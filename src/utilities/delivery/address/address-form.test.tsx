/*
 * Drives the delivery address form in a browser against recorded service answers and a fake host,
 * through adding, renaming and deleting one address. The three steps depend on their order: the
 * address returned by the first save is handed to the next two, and the index into the saved
 * requests counts on the first having sent just one.
 */
import deliveries from 'sandbox/answers/utilities/deliveries'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { openPage } from '../../base/utility-pages'
import { sortOf } from '../sort'

// Evaluates the page's module ahead of the test, so a later import finds it ready.
beforeAll(() => import('./address-form-page'))

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Limited to the dialog because the form and its question both have a button "Xóa".
 */
const answer = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true })
const field = (name: string) => page.getByRole('textbox', { name })

test('an address from the map is added once, however often it is saved, and can be renamed and deleted', async () => {
  const { requests } = answerWith(...deliveries)
  // With no placemarks, ward and district can come only from the five comma-separated parts of
  // nameLocation.
  fakeHost({
    '/geolocator': { checkPermission: 2, getLastKnownPosition: { latitude: 21, longitude: 105.8 } },
    '/geocoding': { placemarksAt: [] },
    '/channel/checkout': {
      actionShowGoogleMap: {
        nameLocation: '8 Lê Lợi, Phường 1, Quận 1, Hồ Chí Minh, Việt Nam',
        latLng: { latitude: 10.7743, longitude: 106.7012 },
      },
    },
  })
  rootNavigator.restart(<p>Sổ địa chỉ</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const sort = sortOf('water-online')
  // Awaited only after the clicks below, since it settles when the page closes.
  const added = openPage('deliveryAddressForm', { sort })
  await button('Chọn tọa độ trên bản đồ').click()
  await expect.element(field('Phường/Xã')).toHaveValue('Phường 1')
  await expect.element(field('Quận/Huyện')).toHaveValue('Quận 1')
  await field('Tên người nhận').fill('Trần Văn An')
  await field('Số điện thoại').fill('0961234567')
  // With a digit too many it is nobody's, and cut it would be somebody else's.
  await field('Số điện thoại').fill('09876543219')
  await expect.element(field('Số điện thoại')).toHaveValue('0961234567')
  await button('Lưu').dblClick()
  await answer('Đóng').click()
  const result = await added
  const address = result && 'saved' in result ? result.saved : undefined
  // A function, because requests grows as the test goes on. A DELETE isn't counted, as its path
  // ends with the id.
  const saved = () => requests.filter(({ url }) => url.endsWith('/v1/address'))
  expect(saved()).toHaveLength(1)
  expect(saved()[0]?.body).toMatchObject({ first_name: 'Trần', last_name: 'Văn An', latitude: 10.7743 })

  const renamed = openPage('deliveryAddressForm', { sort, ...(address && { address }) })
  await field('Tên người nhận').fill('An')
  await button('Lưu').click()
  await answer('Đóng').click()
  await renamed
  expect(saved()[1]).toMatchObject({
    method: 'PUT',
    body: { first_name: 'An', last_name: '', address_id: address?.addressId },
  })

  const deleted = openPage('deliveryAddressForm', { sort, ...(address && { address }) })
  await button('Xóa').click()
  await answer('Xóa').click()
  expect(await deleted).toEqual({ deletedId: address?.addressId })
  // The page may close before its DELETE is recorded, hence the wait.
  await vi.waitFor(() => expect(requests.at(-1)?.method).toBe('DELETE'))
})
