import { http } from 'msw'
import addressBook from 'sandbox/answers/address/address-book'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openAddressPage } from '@/address/base/address-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

const phone = (
  <div className="h-dvh">
    <NavigatorView navigator={rootNavigator} />
  </div>
)

beforeEach(() => {
  fakeHost()
  rootNavigator.restart('')
})

async function fill() {
  const screen = await render(phone)
  const save = screen.getByRole('button', { name: 'Giao đến địa chỉ này' })
  await screen.getByLabelText('Tên người nhận', { exact: true }).fill('Mai Hoa')
  await screen.getByLabelText('Số điện thoại', { exact: true }).fill('090 123 4567')
  await screen.getByLabelText('Địa chỉ cụ thể', { exact: true }).fill('12 Láng Hạ')
  // Without a city, the ward’s field begins with it.
  await screen.getByRole('button', { name: 'Phường/Xã Chọn' }).click()
  await screen.getByRole('searchbox', { name: 'Chọn Tỉnh/Thành phố' }).fill('thủ đô')
  await screen.getByRole('button', { name: 'Hà Nội' }).click()
  await screen.getByRole('searchbox', { name: 'Chọn Quận/Huyện' }).fill('ba dinh')
  await screen.getByRole('button', { name: 'Quận Ba Đình' }).click()
  await expect.element(save).toBeDisabled()
  await screen.getByRole('button', { name: 'Phường Cống Vị' }).click()
  return save
}

test('a region leads to the next, and the saved address closes the form', async () => {
  const { requests } = answerWith(...addressBook)
  const addressId = openAddressPage('AddAddress')
  await (await fill()).click()
  expect(await addressId).toMatch(/^\d+$/)
  expect(requests.at(-1)?.body).toMatchObject({ telephone: '0901234567', ward_id: 10102 })
})

test('for a delivery to the door, the page stays while its caller decides', async () => {
  const { requests, add } = answerWith(...addressBook)
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  add(http.get('*/validate-delivery-method', () => held))
  const onVerified = vi.fn()
  void openAddressPage('AddAddress', { onVerified, extraQuery: 'source=a%26b&city_id=9' })
  await (await fill()).click()
  await vi.waitFor(() => expect(requests.at(-1)?.url).toContain('validate-delivery-method'))
  rootNavigator.back()
  expect(rootNavigator.top?.name).toBe('AddAddress')
  letGo()
  await vi.waitFor(() => expect(onVerified).toHaveBeenCalledOnce())
  expect(onVerified.mock.calls[0]?.[0]).toMatchObject({ status: '1', stationCode: 'HN0042' })
  expect(new URL(requests.at(-1)?.url ?? '').search).toBe(
    '?city_id=1&district_id=101&ward_id=10102&source=a%26b&city_id=9',
  )
  expect(rootNavigator.top?.name).toBe('AddAddress')
})

test('who turns back is asked first, and may stay', async () => {
  answerWith(...addressBook)
  const onLeave = vi.fn()
  void openAddressPage('AddAddress', { onLeave })
  const screen = await render(phone)
  const answer = async (button: string) => {
    rootNavigator.back()
    await screen.getByRole('button', { name: button }).click()
    await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('AddAddress'))
  }
  await answer('Ở lại')
  expect(onLeave).not.toHaveBeenCalled()
  await answer('Thoát')
  expect(onLeave).toHaveBeenCalledOnce()
})
