/*
 * Runs the lucky money page and its popup in a browser against faked services. Each test calls
 * start for a fresh navigator and default answers, opens a page by name, and may lay another
 * answer over a service midway with add. The checks cover what the buyer sees, which requests were
 * sent, and what openPage resolves to.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { luckyPackage, mainPage } from 'sandbox/answers/grocery/lucky-money'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { fetchLuckyMoneyPopup } from './fetch-lucky-money-popup'
import './main/lucky-money-main-page'
import './popup/lucky-money-popup'

/** A picture that is there. */
const dot = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/**
 * Fields in main and popup are laid over the sample answers, one level deep; pick and claim are
 * the whole answer. Left empty, these two carry no err_msg and so count as success.
 */
interface Answers {
  main?: JsonObject
  popup?: JsonObject
  pick?: JsonObject
  claim?: JsonObject
}

/** The services, of which each may refuse or send something else. */
async function start({ main, popup, pick = {}, claim = {} }: Answers = {}) {
  fakeHost({})
  // Gives the flash sale link in one of the tests a page to land on.
  addPages('ogFlashSaleLandingPage')
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  const service = answerWith(
    http.get('*/lucky-money/main', () => ogAnswer({ ...mainPage(), ...main })),
    http.get('*/lucky-money/set-package', () => ogAnswer({ ...luckyPackage(), ...popup })),
    http.post('*/lucky-money/pick-package', () => ogAnswer(pick)),
    http.post('*/lucky-money/claim', () => ogAnswer(claim)),
  )
  rootNavigator.restart(<p>Trang chủ</p>, { name: 'ogHomeV2' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Filters the requests anew at each call, so it can be polled while more of them arrive.
  const sent = (path: string) => service.requests.filter(({ url }) => url.includes(path))
  return { ...service, sent }
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const top = () => expect.poll(() => rootNavigator.top?.name)

test('a package opens by itself from the page, which then shows the new amount', async () => {
  const { sent, add } = await start()
  void openPage('luckyMoneyMain')
  await expect.element(page.getByText('60.000đ', { exact: true })).toBeVisible()
  // Added only after 60.000đ is on screen, so 80.000đ can appear only if the page loads again.
  add(http.get('*/lucky-money/main', () => ogAnswer({ ...mainPage(), number_money: '80000' })))
  await button('Mở lì xì').click()
  await expect.element(page.getByText('Chị nhận được')).toBeVisible()
  // The single click was on the page's own button. The popup then picked without a second one, and
  // told the server where it was opened from.
  expect(sent('set-package')[0]?.url).toContain('is_from_landing_page=true')
  expect(sent('pick-package').map(({ body }) => body)).toEqual([{ campaign_id: 12, package_id: 3401 }])
  await button('Đóng').click()
  await expect.element(page.getByText('80.000đ', { exact: true })).toBeVisible()
})

test('a first load that fails can be tried again', async () => {
  const { add } = await start()
  // Refuses a single time; the retry falls through to the answer set up in start.
  add(http.get('*/lucky-money/main', () => ogRefusal('Lỗi'), { once: true }))
  void openPage('luckyMoneyMain')
  await button('Thử lại').click()
  await expect.element(page.getByText('Thể lệ')).toBeVisible()
})

test('a link counts before the kind of a button; a claim tells only what went wrong', async () => {
  // The first action has both a link and a kind, to show that the link wins. The second has its
  // kind in capitals, to show that letter case doesn't matter.
  const actions = [
    { label: 'Đi chợ', deep_link: '/grelby/flash-sale', action_type: 'claim' },
    { label: 'Nhận tiền', action_type: 'CLAIM' },
    { label: '' },
  ]
  const { sent, add } = await start({ main: { actions }, claim: { display_msg: 'Đã nhận' } })
  void openPage('luckyMoneyMain')
  await button('Đi chợ').click()
  await top().toBe('ogFlashSaleLandingPage')
  rootNavigator.pop()
  await button('Nhận tiền').click()
  // One load at the start and one after the claim, which the bloc reloads after whether or not it
  // succeeded.
  await expect.poll(() => sent('main').length).toBe(2)
  // A single claim proves that the first button sent none. The success message stays hidden
  // because the bloc's claim returns an empty text then.
  expect([sent('claim').length, page.getByText('Đã nhận').query()]).toEqual([1, null])

  // An answer with err_msg shows the server's display_msg, whereas the refusal further down has
  // none to show and falls back to the fixed text.
  add(http.post('*/claim', () => ogAnswer({ err_msg: 'no', display_msg: 'Chưa đủ lì xì' })))
  await button('Nhận tiền').click()
  await expect.element(page.getByText('Chưa đủ lì xì')).toBeVisible()
  add(http.post('*/claim', () => ogRefusal('')))
  await button('Nhận tiền').click()
  await expect.element(page.getByText('Có lỗi xảy ra. Vui lòng thử lại!')).toBeVisible()
})

test('an envelope that could not be picked stays closed, and can be tried again', async () => {
  const { add } = await start()
  void openPage('ogLuckyMoney', { isOpenNow: true })
  // Added without an await after opening, so it is in place before the popup's automatic pick.
  add(http.post('*/pick-package', () => ogRefusal('')))
  await expect.element(page.getByText('Có lỗi xảy ra. Vui lòng thử lại!')).toBeVisible()
  await expect.element(page.getByText('Chị nhận được')).not.toBeVisible()
  // Needed because the refusal above would otherwise go on answering.
  add(http.post('*/pick-package', () => ogAnswer({})))
  await button('Mở lì xì').click()
  await expect.element(page.getByText('Chị nhận được')).toBeVisible()
})

// The last column counts the closing crosses: none when the picture loads, since its button leads
// home, and one when it doesn't, so the buyer isn't stuck.
test.each([
  ['leads home', dot, 0],
  ['can be closed where the button’s picture is missing', 'https://pictures.example/none.png', 1],
])('when all is given away, a picture says so and %s', async (_, picture, crosses) => {
  await start({ pick: { err_msg: 'out', image_pick_failed: picture, button_pick_failed: picture } })
  void openPage('ogLuckyMoney')
  await button('Mở lì xì').click()
  // Asks only for presence, because in the second case the button has no picture to show.
  await expect.element(button('Về trang chủ')).toBeInTheDocument()
  await expect.poll(() => button('Đóng').elements()).toHaveLength(crosses)
})

// The given images replace the sample's whole set, leaving one address that can't load. Despite
// isOpenNow the popup then waits for a click.
test('a refusal without a picture is told, and an envelope that can’t open itself gets its button', async () => {
  await start({
    popup: { lucky_money_images: { box_bottom: 'https://pictures.example/none.png' } },
    pick: { err_msg: 'out', display_msg: 'Mai quay lại nhé' },
  })
  void openPage('ogLuckyMoney', { isOpenNow: true })
  await button('Mở lì xì').click()
  await expect.element(page.getByText('Mai quay lại nhé')).toBeVisible()
})

// The first case passes its package in, with the flag as text; the second fetches one whose
// picture addresses are all absent.
test.each<[string, ArgumentsOf<'ogLuckyMoney'>, Answers]>([
  ['was opened before', { preloadedData: { ...luckyPackage(), is_openned: 'true' } }, {}],
  ['has no pictures', {}, { popup: { lucky_money_images: {} } }],
])('an envelope that %s closes at once', async (_, args, answers) => {
  await start(answers)
  // No button is clicked, so the promise can settle only if the popup closes itself.
  expect(await openPage('ogLuckyMoney', args)).toBeUndefined()
})

test('the card alone claims the money; what the home has fetched is not asked for again', async () => {
  const { sent } = await start({ claim: { display_msg: 'Tiền đã vào ví' } })
  const fetched = await fetchLuckyMoneyPopup()
  // Hands over the data exactly as the home receives it, in the server's field names.
  const result = openPage('ogLuckyMoney', { isClaimPopup: true, preloadedData: fetched?.data })
  await button('Xem lì xì của tôi').click()
  expect(await result).toEqual({ isSuccess: true, message: 'Tiền đã vào ví' })
  // The one request is the fetch above; a second would mean that the popup ignored preloadedData.
  expect(sent('set-package')).toHaveLength(1)
})
