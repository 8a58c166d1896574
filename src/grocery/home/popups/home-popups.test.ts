/*
 * Runs HomePopups against a HomeBloc with answers faked per case, and checks which popup was
 * recorded as shown. `open` starts an order and waits for its first round, then `shownToday` reads
 * the record from the buyer's preferences, not from the screen. The `title` step often stands last
 * in an order: it is always willing here, so its name in the record proves that the steps before
 * it passed.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { homeServices } from '@/grocery/base/home/home-services'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { preferences } from '@/platform/storage/preferences'
import { Config } from '../config'
import { HomeBloc } from '../home-bloc'
import { HomePopups } from './home-popups'

// No picture is loaded here; a URL with "missing" in it plays the one that can't be.
vi.mock('@/grocery/base/resources/precache-images', () => ({
  precacheImages: async (urls: string[]) => !urls.some((url) => url.includes('missing')),
}))

addPages('ogOrderRating')

// Empty home services leave the optional calls of the fixed popups undefined, and the unconfirmed
// gender from the host keeps the `title` step willing.
beforeEach(() => {
  preferences.clear()
  homeServices.update({})
  rootNavigator.restart()
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  fakeHost({
    '/permissions': { check: 'denied' },
    '/channel/og': { actionGetUserInfo: { access_token: 'token', gender_confirmed: 'false' } },
  })
})

/**
 * A limit above 0, a picture and a link are what `hasPopupData` asks for.
 */
const popup = { id: 'summer', deeplink: '/grelby', image: 'a.png', display_limit: '1' }
const game = { type: 'spin', data: { deeplink: '/grelby', image: 'a.png' } }
const bubble = { text: 'Bật thông báo?', is_show_message: '1' }
const rated = { order_number: '7', products: [{ product_name: 'Trứng gà' }] }
/**
 * `fetchOrdersToRate` passes over a station without a title, a delivery text or an order left to
 * ask about, so all three are filled.
 */
const station = { title: 'Trạm Kim Mã', delivery_text: 'Đã giao', rating_orders: [rated] }

/** What stands in the order, what the services answer, and which popup comes. */
test.each<[string, { order?: string[]; config?: object; answers?: Record<string, object>; shown: string }]>([
  ['a popup that nobody knows', { order: ['new_kind', 'title'], shown: 'title' }],
  ['no date of birth to ask for', { order: ['dob', 'title'], shown: 'title' }],
  [
    'a word about the wallet that isn’t to be shown',
    {
      order: ['grelby_wallet', 'title'],
      answers: { '/grelby-wallet/tooltip-info': { is_show: '0', description: 'Nạp ví' } },
      shown: 'title',
    },
  ],
  ['a service that fails', { order: ['rating', 'notification', 'title'], shown: 'title' }],
  [
    'games and events in their places',
    {
      order: ['event', 'game', 'title'],
      answers: {
        '/config/popup': { popups: [] },
        '/game/popup-info': { game_priority: ['spin'], games: [game] },
      },
      shown: 'spin',
    },
  ],
  [
    'a picture that is missing',
    {
      order: ['event', 'title'],
      answers: {
        '/config/popup': {
          popups: [
            { ...popup, image: 'missing.png' },
            { ...popup, id: 'b' },
          ],
        },
      },
      shown: 'b',
    },
  ],
  [
    'orders to rate',
    { order: ['rating'], answers: { '/rating/order/home': { rating_stations: [station] } }, shown: 'rating' },
  ],
  [
    'notifications',
    {
      order: ['notification'],
      answers: { '/config/suggest-turn-on-notification': { snackbar: bubble } },
      shown: 'notification',
    },
  ],
])('%s', async (_, { order = [], answers = {}, shown }) => {
  // Paths are matched by their end. Whatever a case doesn't list fails like a broken network, so
  // "a service that fails" needs no answers at all.
  answerWith(
    http.get('*', ({ request }) => {
      const path = Object.keys(answers).find((end) => new URL(request.url).pathname.endsWith(end))
      return path ? ogAnswer(answers[path] ?? {}) : Response.error()
    }),
  )
  await open(order)
  // The whole list is compared, which also proves that the round stopped at the first popup shown.
  expect(shownToday()).toEqual([shown])
})

// While `isCurrent` is false the round ends before the step is even called, and nothing is
// recorded. The second offer then takes up the same name.
test('a popup waits while something lies above the home', async () => {
  let isCurrent = false
  const popups = await open(['title'], () => isCurrent)
  expect(shownToday()).toEqual([])
  isCurrent = true
  await popups.offer()
  expect(shownToday()).toEqual(['title'])
})

test('asks about an order only once', async () => {
  answerWith(http.get('*/rating/order/home', () => ogAnswer({ rating_stations: [station] })))
  // This round shows nothing, so order 7 must still be new to the next one.
  await open(['rating'], () => false)
  await open(['rating'])
  expect(shownToday()).toEqual(['rating'])
  // Clears the records of the popup order, so that `rating` gets a turn again. The order numbers
  // already asked about stay, and that alone makes `rating` pass to `title`.
  buyerPreferences.remove('already_shown_popup_type_data')
  buyerPreferences.remove('last_checked_popup_data')
  preferences.remove('latest_time_show_popup')
  await open(['rating', 'title'])
  expect(shownToday()).toEqual(['title'])
})

/**
 * `start` waits for the first offer, so the outcome is settled when this returns. The question
 * text is needed because the `title` step passes without one.
 */
async function open(priorities: readonly string[], isCurrent = () => true): Promise<HomePopups> {
  const popups = new HomePopups({ home: new HomeBloc(), isCurrent, isOpenSurvey: false })
  const config = Config.make({
    homePopup: { priorities, interval: 60 },
    genderConfirmMessage: 'Anh hay chị?',
  })
  await popups.start(config)
  return popups
}

/**
 * Before any popup was shown there is no record, which reads as an empty list.
 */
const shownToday = () => {
  const data = buyerPreferences.json('already_shown_popup_type_data') as
    | { already_shown_popups?: string[] }
    | undefined
  return data?.already_shown_popups ?? []
}
