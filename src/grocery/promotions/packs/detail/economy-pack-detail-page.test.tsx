import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import receivingDates from 'sandbox/answers/grocery/receiving-dates'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { loadPages } from 'sandbox/testing/load-pages'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import './economy-pack-detail-page'

await loadPages('ogPickReceivingDate')

beforeEach(() => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  addPages('ogPackageCheckout', 'detectLocation', 'FilterStationListPage')
})

interface Options {
  pack?: JsonObject
  /** What comes from the second time on. */
  later?: JsonObject
  answers?: Parameters<typeof answerWith>
}

async function open({ pack = {}, later = pack, answers = [] }: Options = {}) {
  fakeHost({
    '/channel/og': { actionLoginEvent: true, actionGetUserInfo: { access_token: 'new' } },
  })
  let loads = 0
  const { requests } = answerWith(
    ...answers,
    ...receivingDates,
    http.get('*/api/v2/saving-packages/:id', () =>
      ogAnswer({ id: '7', name: 'Gói rau', final_price: '99000', ...(loads++ === 0 ? pack : later) }),
    ),
  )
  rootNavigator.restart(<p>Trang chủ</p>, { name: 'ogHomeV2' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogEconomyPackDetail', { packageId: '7', sourcePageId: 'og_home' })
  await expect.element(page.getByRole('heading', { name: 'Gói rau' })).toBeVisible()
  return requests
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const top = () => expect.poll(() => rootNavigator.top?.name)

test('the chosen days lead on to the checkout, and stand there for the next time', async () => {
  await open()
  await button('Chọn ngày nhận').click()
  await top().toBe('ogPickReceivingDate')
  const days = [2, 6, 10, 14].map((ahead) => {
    const day = CalendarDay.today().plus(ahead)
    return day.weekday === 7 ? day.plus(1) : day
  })
  for (const day of days) await button(weekdayAndDate(day, ', ')).click()
  await button('Xác nhận').click()
  await top().toBe('ogPackageCheckout')
  rootNavigator.pop()
  await top().toBe('ogEconomyPackDetail')
  await button('Chọn ngày nhận').click()
  await expect.element(button('Xác nhận')).toBeVisible()
})

const stationPopup = {
  title: 'Tủ mát đầy',
  action: [
    { label: 'Đổi điểm', value: 'change-station', position: '1' },
    { label: 'Tiếp tục', value: 'go-to-checkout', position: '2' },
  ],
}

test('before the days, the buyer settles what stands in the way', async () => {
  await open({ pack: { station_popup: stationPopup } })
  await button('Chọn ngày nhận').click()
  await button('Đổi điểm').click()
  await top().toBe('FilterStationListPage')
  // Left without a station, nothing goes on.
  rootNavigator.pop()
  await top().toBe('ogEconomyPackDetail')
  await button('Chọn ngày nhận').click()
  await button('Tiếp tục').click()
  await top().toBe('ogPickReceivingDate')
})

test('a buyer without a station finds one first', async () => {
  session.grelbyStation.update(GrelbyStationInfo.make({}))
  await open({ pack: { station_params: 'a=1' } })
  await button('Chọn ngày nhận').click()
  await top().toBe('detectLocation')
  rootNavigator.pop({ isStationChanged: true, station: {} })
  await top().toBe('ogPickReceivingDate')
})

test.each<[string, JsonObject, string]>([
  ['goes on', {}, 'Đã chọn 0/4'],
  ['hears why not', { purchase_error_message: 'Bạn đã có gói này.' }, 'Bạn đã có gói này.'],
  ['has to decide', { station_popup: stationPopup }, 'Tủ mát đầy'],
  ['comes too late', { stop_selling_popup: { is_show: true, title: 'Ngừng bán' } }, 'Ngừng bán'],
])('who signs in to buy %s', async (_, later, text) => {
  session.user.update(undefined)
  const requests = await open({ later })
  await button('Chọn ngày nhận').click()
  await expect.element(page.getByText(text).first()).toBeVisible()
  expect(requests.filter(({ url }) => url.includes('/saving-packages/7?'))).toHaveLength(2)
})

const own = {
  order_number: '77',
  next_delivery_info: {
    user_name: 'Mai',
    user_phone: '0901',
    station_name: 'Trạm Kim Mã',
    station_code: 'HN0042',
    station_changable: true,
    date_receipt_text: 'Thứ hai',
  },
}

test.each<[string, () => Response, string]>([
  ['was made', () => ogAnswer({}), 'Đổi điểm nhận hàng thành công'],
  ['was refused', () => ogRefusal('Trạm đã đầy.'), 'Trạm đã đầy.'],
  ['has a fault', () => ogAnswer({ is_error: true }), 'Có lỗi xảy ra. Thử lại sau bạn nhé.'],
  ['got lost', () => HttpResponse.error(), 'Có lỗi xảy ra. Thử lại sau bạn nhé.'],
])('the buyer of a pack hears that another station %s', async (_, answer, text) => {
  const requests = await open({ pack: own, answers: [http.post('*/order/update/77', answer)] })
  expect(button('Chọn ngày nhận').elements()).toEqual([])
  await button('Thay đổi điểm nhận hàng').click()
  await top().toBe('detectLocation')
  rootNavigator.pop({ isStationChanged: true, station: { code: 'HN7' } })
  await expect.element(page.getByText(text)).toBeVisible()
  const sent = requests.find(({ method }) => method === 'POST')
  expect(sent?.body).toEqual({ order_number: '77', station_code: 'HN7', confirm_update: false })
})

test.each([
  ['Giữ điểm cũ', [false]],
  ['Vẫn đổi', [false, true]],
])('another station that the server asks about: "%s"', async (choice, sent) => {
  const error_action = [
    { label: 'Giữ điểm cũ', action: 'back_previous_station' },
    { label: 'Vẫn đổi', action: 'confirm_change_station' },
  ]
  const question = { message: 'Muộn hơn, được không?', error_action }
  const update = http.post('*/order/update/77', async ({ request }) => {
    const { confirm_update } = (await request.json()) as JsonObject
    return ogAnswer({ errors: confirm_update ? [] : [question] })
  })
  const requests = await open({ pack: own, answers: [update] })
  await button('Thay đổi điểm nhận hàng').click()
  await top().toBe('detectLocation')
  rootNavigator.pop({ isStationChanged: true, station: { code: 'HN7' } })
  await expect.element(page.getByText('Muộn hơn, được không?')).toBeVisible()
  await button(choice).click()
  await expect.element(page.getByText('Muộn hơn, được không?')).not.toBeInTheDocument()
  const done = page.getByText('Đổi điểm nhận hàng thành công')
  if (sent.length > 1) await expect.element(done).toBeVisible()
  const updates = requests.filter(({ method }) => method === 'POST')
  expect(updates.map(({ body }) => (body as JsonObject).confirm_update)).toEqual(sent)
})

test('a new station whose answer got lost is looked up', async () => {
  const requests = await open({
    pack: own,
    answers: [http.post('*/order/update/77', () => HttpResponse.error())],
  })
  const loads = () => requests.filter(({ url }) => url.includes('/saving-packages/')).length
  const before = loads()
  await button('Thay đổi điểm nhận hàng').click()
  await top().toBe('detectLocation')
  rootNavigator.pop({ isStationChanged: true, station: { code: 'HN7' } })
  await expect.element(page.getByText('Có lỗi xảy ra. Thử lại sau bạn nhé.')).toBeVisible()
  expect(loads()).toBe(before + 1)
})

test('new days reach the list of bought packs, too', async () => {
  const requests = await open({
    pack: own,
    answers: [http.post('*/order/update/77', () => ogAnswer({}))],
  })
  let refreshes = 0
  const stop = pubSub.refreshPurchasedEconomyPackList.listen(() => refreshes++)
  addPages('ogPickReceivingDate')
  await button('Đổi ngày nhận hàng').click()
  await top().toBe('ogPickReceivingDate')
  rootNavigator.pop({ leadTimeList: [1, 2] })
  await expect.element(page.getByText('Thay đổi ngày nhận hàng thành công')).toBeVisible()
  stop()
  expect(refreshes).toBe(1)
  expect(requests.find(({ method }) => method === 'POST')?.body).toMatchObject({
    station_code: 'HN0042',
    delivery_timestamp_list: [1, 2],
  })
})
