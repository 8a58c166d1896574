/*
 * Plays the game in a real browser, from the loading page to the prize, against a mocked server
 * and a fake host. Each test calls start() first, which opens the loading page, and then adds
 * handlers that take the place of the first answers. What the buyer sees is checked by text and
 * role; what the server was asked is checked through sent(). Because the loading page asks for the
 * wheel once, a count of two for that request means one reload.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import './lw-loading-page'
import './main/lucky-wheel-main-page'
import './rewards/lucky-wheel-money-received-page'
import './rewards/lucky-wheel-result-page'

const packUrl = 'https://games.zorvo.example/wheel.zip'
/**
 * Numbers are given as text and the records read them as ints, which is why the tests expect 12,
 * not '12', as the campaign id in what is sent.
 */
const wheel = {
  campaign_id: '12',
  total_parts: '8',
  buyer_play_turn: 'Còn 2 lượt',
  buyer_play_turn_number: '2',
  resources_image_url: packUrl,
}

/**
 * Values in main override those of the wheel above. The promise completes while the loading page
 * is still at work, so a test that must change the server's answer after loading has to wait for
 * the "Quay" button first.
 */
async function start(main: JsonObject = {}, { isSignedIn = true } = {}) {
  const host = fakeHost({ '/channel/og': { actionVerifyOTP: true } })
  addPages('ogHomeV2')
  if (isSignedIn) session.user.update(UserInfo.read({ access_token: 'token', gender: '2' }))
  const service = answerWith(
    http.get('*/lucky-wheel/set-wheel', () => ogAnswer({ ...wheel, ...main })),
    http.get(packUrl, async () => new HttpResponse(await zip({}))),
    http.get('https://pictures.zorvo.example/*', () => new HttpResponse(null, { status: 404 })),
  )
  // A fresh stack with a plain page at its bottom, so that nothing from the test before is left
  // and there is something to go back to.
  rootNavigator.restart(<p>Trang chủ</p>, { name: 'start' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  void openPage('luckyWheelLoading')
  // Evaluated anew on each call, so that it can be polled while requests come in.
  const sent = (path: string) => service.requests.filter(({ url }) => url.includes(path))
  return { ...service, host, sent }
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const closePopup = page.getByRole('dialog').getByRole('button', { name: 'Đóng' })
const top = () => expect.poll(() => rootNavigator.top?.name)

/** Nobody waits until the wheel has run out. */
async function letWheelRest(): Promise<void> {
  // The run-out is told from the cruise by its length: it takes 4000 ms, a round of the cruise
  // 2000.
  const runningOut = () =>
    document.getAnimations().find(({ effect }) => effect?.getTiming().duration === 4000)
  // The controller gives the run-out its start time itself. Finishing it before that would be
  // undone, as a new start time sets the animation's progress again.
  await expect.poll(() => runningOut()?.startTime).toBeTruthy()
  runningOut()?.finish()
}

test('a turn leads to what it has won, and back to the wheel with the turns that are left', async () => {
  const { add, sent } = await start()
  const reward = { rewards: [{ cash_back_value_description: '20.000đ' }] }
  add(http.post('*/lucky-wheel/play', () => ogAnswer({ index: '2', type: '3', reward_info: reward })))
  await button('Quay').click()
  await letWheelRest()
  await expect.element(page.getByText('Nhận 20.000đ')).toBeVisible()
  expect(sent('/play').map(({ body }) => body)).toEqual([{ campaign_id: 12 }])

  // From here on the server reports no turns, so the text can only come from a reload after the
  // buyer has returned from the prize.
  add(
    http.get('*/lucky-wheel/set-wheel', () =>
      ogAnswer({ ...wheel, buyer_play_turn: 'Hết lượt', buyer_play_turn_number: '0' }),
    ),
  )
  rootNavigator.pop()
  await expect.element(page.getByText('Hết lượt')).toBeVisible()
  await button('Quay').click()
  await expect.element(page.getByText('Hẹn chị trở lại sau')).toBeVisible()
  // Without a turn left the tap is answered on the device: there is still just the request of the
  // first turn.
  expect(sent('/play')).toHaveLength(1)
})

test.each([
  ['fails', () => new HttpResponse(null, { status: 500 })],
  ['could not be played', () => ogAnswer({ index: '1', type: '0' })],
])('after a turn that %s, the buyer can try again', async (_, answer) => {
  const { add, sent } = await start()
  add(http.post('*/lucky-wheel/play', answer))
  // The second round proves that a failure leaves the wheel ready for another turn.
  for (const turn of [1, 2]) {
    await button('Quay').click()
    await expect.element(page.getByText('Có chút lỗi nhỏ')).toBeVisible()
    expect(sent('/play')).toHaveLength(turn)
    // Going back must not close the popup: its close button is tapped right after.
    rootNavigator.back()
    await closePopup.click()
    // Closing the popup reloads the wheel. With the request of the loading page that makes 2 after
    // the first turn and 3 after the second.
    await expect.poll(() => sent('/set-wheel').length).toBe(turn + 1)
  }
})

test('what was won counts, even if the wheel has no such part', async () => {
  const { add } = await start()
  const reward = { rewards: [{ cash_back_value_description: '50.000đ' }] }
  // With 8 parts the places run from 0 to 7, and stop() refuses 8. The wheel must run out all the
  // same, as letWheelRest waits for it, and the prize must show.
  add(http.post('*/lucky-wheel/play', () => ogAnswer({ index: '8', type: '3', reward_info: reward })))
  await button('Quay').click()
  await letWheelRest()
  await expect.element(page.getByText('Nhận 50.000đ')).toBeVisible()
})

test('cards whose answer got lost are there all the same', async () => {
  const { add } = await start()
  // Had the loading page not finished yet, it would read the cards itself and open the result
  // without a turn.
  await expect.element(button('Quay')).toBeVisible()
  const last_winning = { rewards: [{ id: '7', cash_back_value_description: '30.000đ' }] }
  add(
    http.post('*/lucky-wheel/play', () => HttpResponse.error()),
    http.get('*/lucky-wheel/set-wheel', () => ogAnswer({ ...wheel, last_winning })),
  )
  await button('Quay').click()
  await expect.element(page.getByRole('button', { name: '30.000đ' })).toBeVisible()
})

test('a step whose time runs out waits for the wheel, and for the buyer to come back', async () => {
  // One second, so that the countdown ends while the wheel is still turning.
  const steps = [{ title: 'Đi chợ', expired_time: '1' }]
  const { add, sent } = await start({ play_guide: { steps } })
  const reward = { rewards: [{ cash_back_value_description: '20.000đ' }] }
  add(http.post('*/lucky-wheel/play', () => ogAnswer({ index: '2', type: '3', reward_info: reward })))
  await button('Quay').click()
  await expect.element(page.getByText('00:00:01')).not.toBeInTheDocument()
  await letWheelRest()
  await expect.element(page.getByText('Nhận 20.000đ')).toBeVisible()
  // The one request is that of the loading page: the reload that the countdown calls for is held
  // back while the prize is open.
  expect(sent('/set-wheel')).toHaveLength(1)
  add(http.get('*/lucky-wheel/set-wheel', () => ogAnswer({ ...wheel, buyer_play_turn: 'Ngày mới' })))
  rootNavigator.pop()
  await expect.element(page.getByText('Ngày mới')).toBeVisible()
})

test('a guest signs in on the wheel, also when the server tells guests nothing', async () => {
  const { add } = await start({}, { isSignedIn: false })
  // For a signed-in buyer a refusal ends in the failure popup. A guest gets the wheel without its
  // data, and the login button on it.
  add(http.get('*/lucky-wheel/set-wheel', () => ogRefusal('Chưa đăng nhập')))
  await expect.element(button('ĐĂNG NHẬP')).toBeVisible()
})

test.each([
  ['with the server’s button', [{ label: 'XÁC THỰC', is_primary: '1' }]],
  ['without one', []],
])('a refused buyer verifies the phone %s, and the game is loaded anew', async (_, err_buttons) => {
  const { host, sent } = await start({ err_msg: 'Xác thực số điện thoại để chơi', err_buttons })
  // The host answers the verification with true, and the flow has to turn this flag from false to
  // true.
  session.user.update((user) => user && { ...user, verifyCheckout: false })
  await button('Quay').click()
  await button('XÁC THỰC').click()
  await expect.poll(() => sent('/set-wheel').length).toBe(2)
  expect(host.callsOf('actionVerifyOTP')).toHaveLength(1)
  expect(session.user.state?.verifyCheckout).toBe(true)
})

test('cards that were won wait until one has been picked', async () => {
  // The ids are 7 and 8, apart from the places 0 and 1, so that sending a place instead of an id
  // would be noticed.
  const rewards = ['30.000đ', '60.000đ'].map((value, index) => ({
    id: `${index + 7}`,
    cash_back_value_description: value,
  }))
  const { add, sent } = await start({ last_winning: { rewards } })
  add(http.post('*/lucky-wheel/pick-reward', () => ogRefusal('Lỗi')))
  // Forced, because no card has been chosen yet and the tap shall be tried even if the button
  // doesn't accept it.
  await button('CHỌN THẺ').click({ force: true })
  await page.getByRole('button', { name: '60.000đ' }).click()
  // Neither the early tap nor choosing a card may send anything; it takes the button after the
  // choice.
  expect(sent('/pick-reward')).toEqual([])
  await button('CHỌN THẺ').click()
  await expect.element(page.getByText('Có chút lỗi nhỏ')).toBeVisible()
  await closePopup.click()

  add(http.post('*/lucky-wheel/pick-reward', () => ogAnswer({})))
  await button('CHỌN THẺ').click()
  await top().toBe('ogHomeV2')
  const pick = { reward_id: 8, campaign_id: 12 }
  // The same pick twice: the first was refused, and the choice outlasted the failure.
  expect(sent('/pick-reward').map(({ body }) => body)).toEqual([pick, pick])
})

test('without its pictures the wheel can be played, and asks for them again', async () => {
  // An address of its own, so that pictures kept from another test can't stand in for the ones
  // that fail here.
  const { add, sent } = await start({ resources_image_url: `${packUrl}?new` })
  add(http.get(packUrl, () => HttpResponse.error()))
  await expect.element(page.getByText('Có chút lỗi nhỏ')).toBeVisible()
  expect(closePopup.query()).toBeNull()
  await button('CHƠI LUÔN').click()
  await expect.element(button('Quay')).toBeVisible()
  rootNavigator.restart(<p>Trang chủ</p>)
  add(http.get(packUrl, async () => new HttpResponse(await zip({}))))
  void openPage('luckyWheelLoading')
  await expect.element(button('Quay')).toBeVisible()
  // One request that failed and one from the second visit: a failed download must not count as
  // done.
  expect(sent('wheel.zip')).toHaveLength(2)
})

test('who comes offline may try again', async () => {
  const { add } = await start()
  await expect.element(button('Quay')).toBeVisible()
  rootNavigator.restart(<p>Trang chủ</p>)
  // Fails a single time; the retry then reaches the handler that start() has set up.
  add(http.get('*/lucky-wheel/set-wheel', () => HttpResponse.error(), { once: true }))
  void openPage('luckyWheelLoading')
  await button('THỬ LẠI').click()
  await expect.element(button('Quay')).toBeVisible()
})
