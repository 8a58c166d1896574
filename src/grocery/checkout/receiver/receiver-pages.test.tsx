/*
 * Drives the receiver page and the page for pick-up or delivery in a real browser, through the
 * app's own navigator. The server's answers come from handlers given to `answerWith`, and the host
 * app's channels are faked before each test. A test opens a page, taps its way through, and then
 * awaits the promise from `openPage` to see what the page closed with. Some also read the recorded
 * requests, to check what was sent.
 */
import { HttpResponse, http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import receivers from 'sandbox/answers/grocery/receivers'
import stations from 'sandbox/answers/grocery/station'
import { answerWith } from 'sandbox/testing/answer-with'
import { loadPages } from 'sandbox/testing/load-pages'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

// Pages load when they are opened; here they are loaded before the test's time runs.
import '@/address/map/pin-map-page'
import './received-info-page'
import './select-receiver-page'

// These pages are reached by name from within the flows, so they are loaded by name. The await at
// the top level holds the tests back until that is done.
await loadPages('detectLocation', 'searchStation')

beforeEach(async () => {
  const position = { latitude: 21.0337, longitude: 105.8195 }
  fakeHost({
    '/geolocator': { isLocationServiceEnabled: true, checkPermission: 2, getCurrentPosition: position },
    '/channel/og': { actionChooseGrelbyStation: null, getCurrentAddress: { current_address: '214 Kim Mã' } },
  })
  // One plain page lies at the bottom of the stack. When everything opened above it has closed,
  // the names are just `ogCheckout`, which several tests compare with.
  rootNavigator.restart(<p>Thanh toán</p>, { name: 'ogCheckout' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
})

/**
 * Pictures get a quick 404, so that no test depends on the network for them.
 */
const pictures = http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 }))
const answer = () => answerWith(...receivers, ...addressBook, ...stations, pictures)
/**
 * Several pages or sheets can hold a button of the same name; `last` takes the one that comes
 * latest in the document. `field` does the same for text boxes.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
const field = (name: string) => page.getByRole('textbox', { name }).last()
/**
 * Closing a page takes a moment, so the names are polled until they match instead of being read
 * once.
 */
const openPages = () => expect.poll(() => rootNavigator.state.map(({ name }) => name))

/**
 * The caller's arguments come last and so replace the defaults. The promise settles when the page
 * closes, which is why tests keep it and await it only after their taps.
 */
const openReceivers = (args: object = {}) =>
  openPage('SelectReceiverPage', { receiverId: 'receiver-1', name: '', phone: '', ...args })

test('a receiver is added, changed and chosen, and each time the checkout hears of one', async () => {
  answer()
  const added = openReceivers()
  await button('Thêm người nhận').click()
  await field('Tên người nhận').fill('Shop Zorvo')
  // The letter makes the number invalid, which shows while typing and disables the button. The
  // name is refused only on confirming, once the number has the right form.
  await field('Số điện thoại').fill('09012x4567')
  await expect.element(page.getByText('Số điện thoại không đúng')).toBeVisible()
  await expect.element(button('Xác nhận')).toBeDisabled()
  // This number is well formed but belongs to Trần Văn Long, who is already in the list, so it is
  // refused as a duplicate after the name has been put right.
  await field('Số điện thoại').fill('0912345678')
  await button('Xác nhận').click()
  await expect.element(page.getByText('Họ tên không được bao gồm tên thương hiệu.')).toBeVisible()
  await field('Tên người nhận').fill('Lê Hoa')
  await button('Xác nhận').click()
  await expect.element(page.getByText('Số điện thoại này đã có trong danh sách người nhận.')).toBeVisible()
  await field('Số điện thoại').fill('0987654321')
  await button('Xác nhận').click()
  const receiver = await added
  expect(receiver).toMatchObject({ name: 'Lê Hoa', phone: '0987654321' })
  await openPages().toEqual(['ogCheckout'])

  // The checkout asks for the present one's form at once.
  const { hash: receiverId, ...person } = receiver ?? { hash: '' }
  // The `hash` of the receiver just added goes back in as `receiverId`, which makes that one the
  // selected receiver. Its form then opens without a tap on an edit button.
  const changed = openReceivers({ receiverId, ...person, isEditImmediately: true })
  await expect.element(field('Tên người nhận')).toHaveValue('Lê Hoa')
  await field('Tên người nhận').fill('Lê Thị Hoa')
  await button('Xác nhận').click()
  // The whole object is compared, so the same `hash` must come back: the receiver was changed, not
  // added a second time.
  expect(await changed).toEqual({ ...receiver, name: 'Lê Thị Hoa' })
  await openPages().toEqual(['ogCheckout'])

  const chosen = openReceivers()
  await button(/^Trần Văn Long/).click()
  expect(await chosen).toMatchObject({ hash: 'receiver-2' })
})

test('the present receiver stays until another one is chosen; others can go', async () => {
  // The handlers below share this list. Deleting shortens it, so the load that follows a deletion
  // gets the remaining people.
  let people = [
    { hash: '1', name: 'Hoa', phone: '0901234567', is_selected: true },
    { hash: '2', name: 'Long', phone: '0912345678' },
  ]
  const list = () => HttpResponse.json({ status: { code: 0 }, result: { data: { receivers: people } } })
  const remove = http.delete('*/og-address', ({ request }) => {
    // A request whose address ends in `hash=2` drops Long and keeps Hoa, whose hash is 1.
    people = people.filter(({ hash }) => !request.url.endsWith(`hash=${hash}`))
    return list()
  })
  answerWith(http.get('*/og-address', list), remove, pictures)
  void openReceivers()
  await button(/^Sửa Hoa/).click()
  await button('Xóa').click()
  await expect.element(page.getByText('Bạn cần chọn người nhận hàng khác trước khi xóa.')).toBeVisible()
  // Leaves what the refusal has left open, so that Long's edit button can be reached.
  rootNavigator.back()
  await button(/^Sửa Long/).click()
  await button('Xóa').click()
  // The search is narrowed to the dialog because the form beneath has a button of the same name.
  await page.getByRole('dialog', { name: 'Xóa thông tin' }).getByRole('button', { name: 'Xóa' }).click()
  await expect.element(button(/^Sửa Long/)).not.toBeInTheDocument()
  await expect.element(button(/^Sửa Hoa/)).toBeVisible()
})

test('after a failure the receivers are asked for again', async () => {
  // Every GET breaks off as a network failure, not as an answer with an error status.
  const { add } = answerWith(http.get('*', () => HttpResponse.error()))
  void openReceivers()
  await expect.element(page.getByText('Không lấy được thông tin địa chỉ')).toBeVisible()
  // The retry asks for the same address, so the handlers added now have to win over the one that
  // fails everything.
  add(...receivers)
  await button('Thử lại').click()
  await expect.element(button(/^Trần Văn Long/)).toBeVisible()
})

test('the fiftieth receiver is the last', async () => {
  // Exactly 50 is the edge: the page opens the form while there are fewer, so 49 would still allow
  // one more and 50 brings the notice.
  const full = Array.from({ length: 50 }, (_, index) => ({ hash: String(index), name: `Người ${index}` }))
  answerWith(
    http.get('*', () => HttpResponse.json({ status: { code: 0 }, result: { data: { receivers: full } } })),
  )
  void openReceivers()
  await button('Thêm người nhận').click()
  await expect.element(page.getByText('Chỉ tạo tối đa 50 thông tin người nhận.')).toBeVisible()
  await button('Đã hiểu').click()
  await expect.element(page.getByText('Chỉ tạo tối đa 50 thông tin người nhận.')).not.toBeInTheDocument()
})

/**
 * Opens on the station's tab with 701 as the chosen address unless the arguments say otherwise. It
 * returns the pending result together with the spy, since telling the receiver doesn't by itself
 * close the page.
 */
function openReceivedInfo(args: object = {}) {
  const onUserInfoUpdated = vi.fn()
  const choice = openPage('ReceivedInfoPage', {
    type: 'station',
    addressIdSelected: '701',
    name: 'Nguyễn Thị Mai',
    phoneNumber: '0901234567',
    receiverId: 'receiver-1',
    stationCode: 'HN0042',
    cabinetType: 1,
    deliveryTimestamp: '1736474400',
    isHideD2d: false,
    onUserInfoUpdated,
    ...args,
  })
  return { onUserInfoUpdated, choice }
}

test('an address is taken as it is, or once its place on the map is known', async () => {
  const { requests } = answer()
  const { choice } = openReceivedInfo({ type: 'd2d' })
  // This address already has its place, so one tap closes the page without the map.
  await button(/^Nguyễn Thị Mai.*214 Kim Mã/).click()
  expect(await choice).toEqual({ kind: 'address', addressId: '701' })

  const { choice: second } = openReceivedInfo({ type: 'd2d' })
  const office = button(/^Nguyễn Thị Mai.*31 Giảng Võ/)
  await office.click()
  await expect.poll(() => rootNavigator.top?.name).toBe('PinMapPage')
  // Leaving the map without a place chooses nothing: the page is still there and the same address
  // can be tapped again.
  rootNavigator.pop()
  await expect.element(office).toBeVisible()
  await office.click()
  await expect.poll(() => rootNavigator.top?.name).toBe('PinMapPage')
  rootNavigator.pop({ lat: 21.02, long: 105.81, address: '31 Giảng Võ' })
  expect(await second).toEqual({ kind: 'address', addressId: '702' })
  // The map was opened twice but only the second visit gave a place, so exactly one PUT is
  // expected. The tab puts the coordinates into the address as text; the request must carry them
  // as numbers.
  const saved = requests.filter(({ method }) => method === 'PUT').map(({ body }) => body)
  expect(saved).toMatchObject([{ latitude: 21.02, longitude: 105.81 }])
})

test('another station is looked for among those that can take the order', async () => {
  const { requests } = answer()
  const { choice } = openReceivedInfo()
  await button('Thay đổi Điểm nhận hàng đang chọn').click()
  // The match is exact, so that a button which merely contains this name isn't taken.
  await page.getByRole('button', { name: 'Tạp hoá Cô Lan', exact: true }).last().click()
  expect(await choice).toEqual({ kind: 'station', stationCode: 'HN0051' })
  const search = requests.find(({ url }) => url.includes('/qestras/search'))?.url ?? ''
  // The page's arguments must arrive in the query, where they are all text: the cabinet type 1
  // becomes '1'. The city isn't an argument; the tab takes it from the loaded station's region.
  expect(Object.fromEntries(new URL(search).searchParams)).toMatchObject({
    cabinet_type: '1',
    delivery_timestamp: '1736474400',
    city_id: '1',
  })
})

test('who picks the order up is written on the spot, or chosen from the list, which ends the choice', async () => {
  answer()
  const { choice, onUserInfoUpdated } = openReceivedInfo({ isHideD2d: true })
  await expect.element(page.getByRole('tab')).not.toBeInTheDocument()
  await button('Nguyễn Thị Mai - 0901234567').click()
  // 26 letters, one more than the form allows.
  await field('Tên người nhận').fill('A'.repeat(26))
  await button('Xác nhận').click()
  await expect.element(page.getByText('Họ và tên không dài quá 25 ký tự.')).toBeVisible()
  // The refused name wasn't taken over, so the button still bears the old one.
  await button('Nguyễn Thị Mai - 0901234567').click()
  await field('Tên người nhận').fill('Mai')
  await button('Xác nhận').click()
  await expect.element(button('Mai - 0901234567')).toBeVisible()
  await button('Thay đổi Thông tin người nhận').click()
  await button(/^Trần Văn Long/).click()
  // Choosing from the list closes the page without a result; who was chosen is told only through
  // the callback.
  expect(await choice).toBeUndefined()
  // Flattening turns the calls, each with one argument, into a plain list of receivers in order.
  // The one written by hand has no id, and the one from the list carries its `hash`.
  expect(onUserInfoUpdated.mock.calls.flat()).toEqual([
    { receiverId: '', fullName: 'Mai', phone: '0901234567' },
    { receiverId: 'receiver-2', fullName: 'Trần Văn Long', phone: '0912345678' },
  ])
  await openPages().toEqual(['ogCheckout'])
})
