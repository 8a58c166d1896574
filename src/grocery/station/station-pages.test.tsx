import { HttpResponse, http } from 'msw'
import stations from 'sandbox/answers/grocery/station'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation, stationCode } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

const position = { latitude: 21.0337, longitude: 105.8195 }
const connect = (phone: object = {}) =>
  fakeHost({
    '/geolocator': {
      isLocationServiceEnabled: true,
      checkPermission: 2,
      getCurrentPosition: position,
      ...phone,
    },
    '/channel/og': {
      actionChooseGrelbyStation: null,
      getCurrentAddress: { current_address: '214 Kim Mã' },
    },
  })

const phone = (
  <div className="h-dvh">
    <NavigatorView navigator={rootNavigator} />
  </div>
)

beforeEach(() => {
  answerWith(
    ...stations,
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(
    GrelbyStationInfo.make({ code: 'HN0042', regionId: '1', lat: 21.03, lng: 105.82 }),
  )
  rootNavigator.restart(<p>Trang trước</p>, { name: 'ogProfile' })
})

test.each([
  ['found', {}, 'Tạp hoá Cô Lan'],
  ['refused', { checkPermission: 1 }, 'Chia sẻ vị trí để tìm điểm nhận hàng'],
  ['switched off', { isLocationServiceEnabled: false }, 'Chia sẻ vị trí để tìm điểm nhận hàng'],
  ['unknown', { getCurrentPosition: {} }, 'Không tìm ra điểm nhận hàng gần bạn'],
])('a phone whose place is %s opens its own form of the page', async (_, answers, text) => {
  connect(answers)
  const screen = await render(phone)
  void openPage('detectLocation', { isChangeStationFlow: true })
  await expect.element(screen.getByRole('heading', { name: text }).last()).toBeVisible()
})

test('a station chosen on its own page is the buyer’s from then on', async () => {
  const host = connect()
  const reloaded = vi.fn()
  const stop = pubSub.reloadHome.listen(reloaded)
  const screen = await render(phone)
  const choice = openPage('detectLocation', { isChangeStationFlow: true })
  await screen.getByRole('button', { name: 'Chi tiết Tạp hoá Cô Lan' }).click()
  await screen.getByRole('button', { name: 'Chọn điểm nhận hàng' }).click()
  expect(await choice).toMatchObject({ isStationChanged: true, station: { code: 'HN0051' } })
  stop()
  expect(reloaded).toHaveBeenCalledOnce()
  expect(stationCode()).toBe('HN0051')
  await vi.waitFor(() =>
    expect(host.callsOf('actionChooseGrelbyStation')).toMatchObject([
      [{ grelby_station_info: { code: 'HN0051', address: expect.stringContaining('Liễu Giai') } }],
    ]),
  )
  await expect.poll(() => rootNavigator.state.map(({ name }) => name)).toEqual(['ogProfile'])
  const clicks = (await eventsAt(host)).filter(([, name]) => name === 'zorvo_station_location_click')
  expect(clicks).toMatchObject([
    ['firebase', expect.anything(), { action: 'detail_station_open_time', position: 1 }],
    ['firebase', expect.anything(), { action: 'select', station_code: 'HN0051', position: 1 }],
  ])
})

test('outside of another flow, the stations give way to the page that the buyer came for', async () => {
  connect()
  const screen = await render(phone)
  void openPage('detectLocation', { source: { kind: 'page', page: 'blankPage', parameters: {} } })
  await screen.getByRole('button', { name: 'Cà phê Góc Phố', exact: true }).last().click()
  await expect.poll(() => rootNavigator.state.map(({ name }) => name)).toEqual(['ogProfile', 'blankPage'])
})

test('a station that can’t take a pack says so, and nothing is saved for one that can', async () => {
  const host = connect()
  const screen = await render(phone)
  const extraParams = { is_change_station_from_economy_pack: true, selected_station_code: 'HN0051' }
  const choice = openPage('searchStation', {
    searchStationType: 'permissionGranted',
    isChangeStationFlow: true,
    extraParams,
    lat: 21.03,
    long: 105.82,
  })
  await screen.getByRole('button', { name: 'Nhà thuốc Láng Hạ', exact: true }).click()
  await expect.element(screen.getByText('Điểm nhận này chưa giao được gói của bạn.')).toBeVisible()
  await screen.getByRole('button', { name: 'Tạp hoá Cô Lan', exact: true }).last().click()
  expect(await choice).toMatchObject({ isStationChanged: false, station: { code: 'HN0051' } })
  expect([stationCode(), host.callsOf('actionChooseGrelbyStation')]).toEqual(['HN0042', []])
})

test('a station with a notice is taken only when the buyer means it', async () => {
  connect()
  const screen = await render(phone)
  const choice = openPage('FilterStationListPage', { cabinetType: 3 })
  const cafe = screen.getByRole('button', { name: 'Cà phê Góc Phố', exact: true })
  await cafe.click()
  await screen.getByRole('button', { name: 'Đổi điểm nhận' }).click()
  expect(stationCode()).toBe('HN0042')
  await cafe.click()
  await screen.getByRole('button', { name: 'Vẫn chọn' }).click()
  expect(await choice).toEqual({ isStationChanged: true })
  expect(stationCode()).toBe('HN0070')
})

test('the regions with stations are asked for again after a failure', async () => {
  connect()
  const { add } = answerWith(http.get('*', () => HttpResponse.error()))
  const screen = await render(phone)
  void openPage('AvailableSupportStationPage')
  await expect.element(screen.getByText('Đã có lỗi xảy ra. Vui lòng thử lại')).toBeVisible()
  add(...stations)
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Hà Nội' })).toBeVisible()
})
