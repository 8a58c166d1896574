/*
 * Runs the whole home in a browser against a faked host and faked services, and checks what the
 * buyer sees together with the requests that go out. Each test calls openHome with the answers
 * that matter to it; the rest come from defaults there. The session and the chosen station are
 * shared by the tests and therefore set again before each one.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { preferences } from '@/platform/storage/preferences'

beforeEach(() => {
  preferences.set('first_time_has_region', true)
  // With no station chosen in the wing, the requests name the session's HN42, which is the code
  // that the validation handler in openHome looks for.
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
  session.user.update(UserInfo.make({ accessToken: 'token', gender: '2' }))
})

interface Opening {
  config?: JsonObject
  validation?: JsonObject
  args?: Parameters<typeof openPage<'ogHomeV2'>>[1]
  answers?: Parameters<typeof answerWith>
}

/**
 * Starts the home above a plain page and hands back the means to watch it. The outer box has a
 * fixed height because the home fills its parent, and Overlays stands beside the navigator.
 */
async function openHome({ config = {}, validation = {}, args = {}, answers = [] }: Opening) {
  const user = { user_id: '1', access_token: 'token', gender_confirmed: 'false' }
  const host = fakeHost({
    '/channel/og': { actionGetUserInfo: JSON.stringify(user), actionUpdateUserGender: null },
  })
  // The first matching handler answers, so a test's own answers come before the defaults, and the
  // catch-all that refuses everything else comes last.
  const { requests, add: answerNow } = answerWith(
    ...answers,
    http.get('*/api/v2/config/app', ({ request }) => {
      // The configuration names whichever station was asked for, so a home that moves to HN7 is
      // also told that it is at HN7.
      const code = request.headers.get('Station-Code')
      return ogAnswer({ station_info: { code, region_id: '1' }, ...config })
    }),
    http.get('*/qestras/validation', ({ request }) => {
      // Only HN42 gets the test's validation. After a move to HN7 the check comes back empty, so
      // the sheet has no reason to open a second time.
      const isClosed = request.headers.get('Station-Code') === 'HN42'
      return ogAnswer({ validated_station_info: isClosed ? validation : {} })
    }),
    http.post('*/cart/multi', () => ogAnswer({ warning_message: 'Chỉ còn 1 sản phẩm' })),
    http.post('*/bapi/customer/update', () => HttpResponse.json({ result: { data: {} } })),
    http.all('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogHomeV2', args)
  return { host, screen, requests, answerNow }
}

/**
 * Compares the end of the path without the query, so '/cart' finds the cart itself but not
 * '/cart/multi'.
 */
const sentTo = (requests: readonly { url: string }[], path: string) =>
  requests.filter(({ url }) => new URL(url).pathname.endsWith(path))

test('a station that has closed for good lets the buyer only choose another one', async () => {
  const { host, screen, requests } = await openHome({
    validation: {
      is_show: '1',
      title: 'Trạm đã ngừng hoạt động',
      recommended_stations: [{ code: 'HN7', region_id: '1', name: 'Trạm Láng Hạ' }],
      action_buttons: [{ text: 'Chọn trạm này', action: 'select_station', type: 'primary' }],
    },
  })
  await screen.getByRole('button', { name: 'Chọn trạm này' }).click()
  // The first request was for HN42 when the home opened; the second follows from the choice, which
  // calls reload through onChangeStationSuccess.
  await vi.waitFor(() => expect(sentTo(requests, '/config/app')).toHaveLength(2))
  expect(sentTo(requests, '/config/app')[1]).toMatchObject({ headers: { 'station-code': 'HN7' } })
  expect(await eventsAt(host)).toContainEqual(['firebase', 'og_inactive_station_popup', expect.anything()])
})

test('who signs in on another page finds their own cart on the home', async () => {
  const { requests } = await openHome({})
  await vi.waitFor(() => expect(sentTo(requests, '/cart')).toHaveLength(1))
  // The home listens to this signal and reloads as a whole, so both the cart and the configuration
  // are asked for a second time.
  pubSub.reloadHome.send()
  await vi.waitFor(() => expect(sentTo(requests, '/cart')).toHaveLength(2))
  expect(sentTo(requests, '/config/app')).toHaveLength(2)
})

test('the buyer says how to be addressed, and may change it', async () => {
  const { host, screen, requests } = await openHome({
    config: { gender_confirm_message: 'Gọi mình là gì ạ?', home_popup: { priorities: ['title'] } },
  })
  const answer = screen.getByText('Anh', { exact: true })
  // The popups start only after a wait of 400 ms, so the question has to be on the screen before
  // the timers are faked.
  await expect.element(answer).toBeVisible()
  // The thanks only stay for a while.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await answer.click()
  // Moves the faked clock on by 200 ms only, which leaves the thanks and their button in place to
  // be clicked.
  vi.advanceTimersByTime(200)
  await screen.getByRole('button', { name: 'Thay đổi' }).click()
  await expect.element(screen.getByRole('radio', { name: 'Anh' })).toBeChecked()
  // Opening the choice again sends nothing by itself: there is still one update, and the same
  // number 1 went to the server and to the host.
  expect(sentTo(requests, '/customer/update')).toMatchObject([{ body: { api_version: 1, gender: 1 } }])
  expect(host.callsOf('actionUpdateUserGender')).toEqual([[{ gender: 1 }]])
})

test('a word about the wallet hangs under its balance until the buyer leaves the home', async () => {
  const { screen } = await openHome({
    config: { widgets: [{ type: 'SlideInfoWidget' }], home_popup: { priorities: ['grelby_wallet'] } },
    answers: [
      http.get('*/config/slide-info', () => ogAnswer({ slide_infos: [{ wallet_info: { title: 'Ví' } }] })),
      http.get('*/grelby-wallet/tooltip-info', () => ogAnswer({ is_show: '1', description: 'Nạp ví nhé' })),
    ],
  })
  const tooltip = screen.getByText('Nạp ví nhé')
  await expect.element(tooltip).toBeVisible()
  // The home stays in the stack under the new page, so the word goes because losing the focus
  // calls hidePrompt, not because the home is taken down.
  void rootNavigator.push(<p>Trang sau</p>)
  await expect.element(tooltip).not.toBeInTheDocument()
})

test('what became of the answer is told until the buyer leaves the home', async () => {
  const { screen, answerNow } = await openHome({
    config: { gender_confirm_message: 'Gọi mình là gì ạ?', home_popup: { priorities: ['title'] } },
  })
  // Added after the handlers of openHome, this one takes over from the one that accepts the
  // update.
  answerNow(http.post('*/bapi/customer/update', () => HttpResponse.error()))
  await screen.getByText('Anh', { exact: true }).click()
  const refused = screen.getByText('Chưa thể cập nhật. Thử lại bạn nhé')
  await expect.element(refused).toBeVisible()
  void rootNavigator.push(<p>Trang sau</p>)
  await expect.element(refused).not.toBeInTheDocument()
})

// The home is in region 1. A link for that region turns '11,12' into two items of quantity 1,
// while a link for region 24 has no items to expect and ends in a warning.
test.each([
  [
    '1',
    [
      { product_id: '11', quantity: 1 },
      { product_id: '12', quantity: 1 },
    ],
  ],
  ['24', undefined],
])('a link puts products into the cart of region %s', async (regionId, items) => {
  const { screen, requests } = await openHome({
    args: { isOpenCart: true, productIds: '11,12', regionId },
  })
  if (items) {
    await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('CartPage'))
    expect(sentTo(requests, '/cart/multi')).toMatchObject([{ body: { items } }])
  } else {
    const warning = 'Tiếc quá, các sản phẩm này không bán tại khu vực của chị'
    await expect.element(screen.getByText(warning)).toBeVisible()
    // The warning replaces the request: products for another region are held back before anything
    // is sent to the cart.
    expect(sentTo(requests, '/cart/multi')).toEqual([])
  }
})
