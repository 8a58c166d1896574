/*
 * Checks what the trackers are told when the tracking functions are called. `sentBy` runs such
 * calls against a fake host and returns them as triples of tracker, event name and parameters. The
 * clock, device and stations are set before each test, so that ids, regions and times can be
 * written as constants. A table covers the rules for single events; the two tests after it cover
 * the sources of a product page and the remembered rater.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DeviceInfo, GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { chosenStation } from '../core/chosen-station'
import { trackListing, trackSearch } from './browsing-events'
import { trackDishClick } from './dish-events'
import { eventsAt } from './events-at'
import { trackCloseHomePopup, trackHomePopupImpression } from './home-banner-events'
import { trackIngredientsAdjust } from './ingredient-events'
import { trackOrderRatingPopup, trackOrderRatingView } from './order-rating-events'
import { trackViewItem } from './product-detail-events'
import { trackClick } from './product-events'
import { trackGameProgress, trackReferralFailed, trackReferralSuccess } from './referral-events'
import { trackChangeTab } from './shopping-events'

// The host's station is HN1 in region 1 and the chosen one HN7 in region 24, so an expected value
// shows which of the two an event has read.
beforeEach(() => {
  // Only `Date` is faked, so real timers and promises go on working. The 999 milliseconds prove
  // that seconds are cut and not rounded: 1700000000 is right, 1700000001 would be rounded.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_999 })
  session.device.update(DeviceInfo.make({ trackId: 'phone' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN1', regionId: '1' }))
  chosenStation.update({ stationCode: 'HN7', selectedRegionId: '24' })
})
// Restores the clock only. The records updated above keep their values until `beforeEach` sets
// them again.
afterEach(() => vi.useRealTimers())

const track_id = 'phone'
/**
 * Tolmi's time is a text in milliseconds, while Firebase gets a number of seconds in the
 * ingredient case.
 */
const client_time = '1700000000999'
const here = { station_code: 'HN7', region: '24' }
/**
 * Thirty times four characters makes 120, more than the 100 that Firebase is expected to keep.
 */
const long = 'trà '.repeat(30)

/**
 * `tab_name` is made from the icon's name: lower case, no marks, and underscores for blanks.
 */
const tab = { tab_name: 'do_uong_lanh', icon_name: 'Đồ uống lạnh', type: 'header', position: 0, ...here }
const listing = {
  source_page_id: 'p',
  icon_id: '3',
  icon_name: 'Rau',
  station_code: 'HN7',
  platform: 'android',
}
const share = { click_type: 'share_ruban', button: 'Zalo', ...here }
const dish = { page_id: 'p', dish_id: '8', position: '2' }
/**
 * The empty region and the page 'own' are the server's; our own values would be '24' and
 * 'og_home'. The same empty region keeps the impression from being sent at all, but not this
 * click.
 */
const popup = { button: 'close_popup', page_id: 'own', region: '', id: 4 }
/**
 * Region 1 is the host's, though the buyer has chosen 24.
 */
const progress = { level: 2, progress_type: 'won', region: '1', source_block_id: '', source_page_id: 'p' }
/**
 * `type` is 'add' because the case raises the quantity to 1; a raise to 2 would give 'plus'.
 */
const ingredient = {
  parent_product_id: '1',
  parent_position: '',
  widget_title: '',
  page_id: 'og_product_detail',
  product_id: '5',
  final_price: '900',
  price: '1000',
  position: '0',
  block_id: 'b',
  item_type: '',
  type: 'add',
  region: '24',
}

// The keys of `told` stand in the order in which the trackers must be called, since the comparison
// goes by position. A tracker that isn't named must hear nothing, so an empty object means that no
// event may be sent.
test.each<[rule: string, event: string, act: () => void, told: Told]>([
  [
    'two trackers hear different things; what is empty is left out',
    'og_search',
    () => trackSearch({ searchTerm: 'trà', algo: '' }),
    {
      firebase: { search_term: 'trà', block_id: '', region: '24', track_id },
      tolmi: { search_term: 'trà', block_id: '', ...here, client_time },
    },
  ],
  [
    'both hear the same, and Tolmi the track id',
    'og_dish_click',
    () => trackDishClick({ pageId: 'p', dishId: '8', position: 2 }),
    { firebase: { ...dish, track_id }, tolmi: { ...dish, track_id, client_time } },
  ],
  [
    'what is absent is told as null',
    'og_listing',
    () => trackListing({ sourcePageId: 'p', iconId: '3', iconName: 'Rau' }),
    { firebase: { ...listing, track_id }, tolmi: { ...listing, algo: null, track_id, client_time } },
  ],
  [
    'Firebase takes 100 letters of a value',
    'og_dish_click',
    () => trackDishClick({ pageId: long, dishId: long.slice(0, 99), position: 2 }),
    {
      firebase: { page_id: long.slice(0, 100), dish_id: long.slice(0, 99), position: '2', track_id },
      tolmi: { page_id: long, dish_id: long.slice(0, 99), position: '2', track_id, client_time },
    },
  ],
  [
    'a name without marks and blanks',
    'og_change_tab',
    () => trackChangeTab({ iconName: 'Đồ uống lạnh', type: 'header', position: 0 }),
    { firebase: { ...tab, track_id }, tolmiNow: { ...tab, track_id, client_time } },
  ],
  [
    'only a button is known',
    'og_click',
    () => trackClick({ clickType: 'share_ruban', button: 'Zalo' }),
    { firebase: { ...share, track_id }, tolmiNow: { ...share, client_time } },
  ],
  [
    'the server names no region where one is required',
    'og_banner_widget_impression',
    () => trackHomePopupImpression({ id: 4, region: '' }),
    {},
  ],
  [
    "the server's values win",
    'og_banner_widget_click',
    () => trackCloseHomePopup({ id: 4, region: '', page_id: 'own' }),
    { firebase: { ...popup, track_id }, tolmi: { ...popup, track_id, client_time } },
  ],
  [
    'seconds for one, milliseconds for the other',
    'og_widget_ingredients_adjust',
    () =>
      trackIngredientsAdjust({
        parentProductId: '1',
        productId: '5',
        finalPrice: 900,
        price: 1000,
        position: 0,
        blockId: 'b',
        itemType: '',
        isIncrease: true,
        quantity: 1,
        productUrl: 'https://grelby.example/?u=https://short.example/5',
        productWeight: 500,
        promoPercent: 10,
      }),
    {
      firebase: { ...ingredient, client_time: 1_700_000_000, track_id },
      tolmi: {
        ...ingredient,
        quantity: 1,
        product_url: 'short.example/5',
        product_weight: 500,
        promo_percent: 10,
        track_id,
        client_time,
      },
    },
  ],
  [
    "the host's region, and Tolmi first",
    'og_game_progression',
    () => trackGameProgress('won', { level: 2 }, { sourcePageId: 'p' }),
    { tolmiNow: { ...progress, client_time }, firebase: { ...progress, client_time, track_id } },
  ],
  [
    "the grocery's station, not the caller's",
    'og_referral_success',
    () => trackReferralSuccess({ action: 'view', sourcePageId: 'p', stationCode: 'HN9', position: 0 }),
    { firebase: { action: 'view', station_code: 'HN7', source_page_id: 'p', position: '1', track_id } },
  ],
  [
    'a failure without a code is none',
    'og_referral_failed',
    () => trackReferralFailed({ errorCode: '', stationCode: 'HN9' }),
    {},
  ],
])('%s: %s', async (_, event, act, told) => {
  // Makes { firebase: a, tolmi: b } into [['firebase', event, a], ['tolmi', event, b]], the form
  // that `eventsAt` returns. `toEqual` treats a key that is undefined like a missing one, but
  // tells null apart, which the listing's `algo` relies on.
  expect(await sentBy(act)).toEqual(Object.entries(told).map(([tracker, params]) => [tracker, event, params]))
})

test('a product page tells how the buyer came', async () => {
  // Nothing but `sourceInfo` changes between the calls, so any difference in the result comes from
  // its pairs.
  const view = (sourceInfo: string) =>
    sentBy(() =>
      trackViewItem({
        productId: '5',
        finalPrice: 900,
        price: 1000,
        isNewUser: false,
        sourcePageId: 'og_home',
        sourceBlockId: '',
        sourceItemType: '',
        sourcePosition: '2',
        sourceIcon: '',
        sourceAlgo: 'v1',
        sourceInfo,
        stationCode: 'HN7',
        productUrl: '',
        productCate: '',
        productName: 'Cải',
        productWeight: 500,
        promoPercent: 10,
        glimroEarn: 0,
        cabinetType: 1,
        tag: '',
      }),
    )
  // Reduces each call to six values in a fixed order; a parameter that wasn't sent shows up as
  // undefined in its place.
  const sources = (sent: Awaited<ReturnType<typeof view>>) =>
    sent.map(([, , params]) =>
      ['source_position', 'source_algo', 'source_api_session', 'pid', 'mission_id', 'product_name'].map(
        (key) => params[key],
      ),
    )
  const info = 'source_position=7&source_algo=v%202&source_api_session=s&pid=1&mission_id=2&product_name=x'
  // Firebase comes first, then Tolmi. The position 7 beats the single value '2' for both, `pid`
  // and `mission_id` reach neither, and the algo and session reach Tolmi alone. The pair
  // `product_name=x` gets through to Firebase, while Tolmi keeps 'Cải' because the product's
  // details are spread after the pairs.
  expect(sources(await view(info))).toEqual([
    ['7', undefined, undefined, undefined, undefined, 'x'],
    ['7', 'v 2', 's', undefined, undefined, 'Cải'],
  ])
  // "%zz" can't be decoded, so all pairs are ignored and the single values remain: position 2 for
  // both, and 'v1' for Tolmi.
  expect(sources(await view('source_position=%zz'))).toEqual([
    ['2', undefined, undefined, undefined, undefined, undefined],
    ['2', 'v1', undefined, undefined, undefined, 'Cải'],
  ])
})

// The rater is remembered in a variable of the module, so this works only as long as no earlier
// test in the file sends a rating event or signs a user in.
test('ratings name who was signed in first', async () => {
  const rate = () => {
    trackOrderRatingView({ ref: 'home', orderNumber: '9' })
    trackOrderRatingPopup({ name: 'data_error', orderNumber: '9' })
  }
  const raters = async () => (await sentBy(rate)).map(([, , { user_id }]) => user_id)
  // With nobody signed in, the view sends an empty text and the popup sends null.
  expect(await raters()).toEqual(['', null])
  // Signing in now changes nothing: the remembered null isn't undefined, so the session isn't
  // asked again.
  session.user.update(UserInfo.make({ userId: '77' }))
  expect(await raters()).toEqual(['', null])
})

type Told = Partial<Record<'firebase' | 'tolmi' | 'tolmiNow', JsonObject>>

/**
 * The fake host must exist before `act` runs, because the events are read from its list of calls.
 * Each run makes a new one, which keeps the events of earlier runs out of the result.
 */
async function sentBy(act: () => void) {
  const host = fakeHost()
  act()
  return eventsAt(host)
}
