/*
 * Opens links through startDestination against a faked host and checks the page and parameters
 * that come out, the place and token on the next request, the referral left waiting and the events
 * sent for tracking. The session, the chosen station and the preferences are shared state that
 * startDestination reads or changes. They are put back before each test to a signed-in buyer at
 * station HN42 in region 1. A table row can alter that start with its last function, which has to
 * run before the link is opened.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { DeviceInfo, GrelbyStationInfo, UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { preferences } from '@/platform/storage/preferences'
import { AppConfig } from '../core/app-config'
import { chosenStation } from '../core/chosen-station'
import { groceryClient } from '../core/grocery-client'
import { referralProgramInfo } from '../core/referral-program'
import { enterDestination } from './enter-destination'
import type { Destination } from './link-destination'
import { startDestination } from './start-destination'

// The features are none of this test's business.
vi.mock('../core/start-features', () => ({ startFeatures: () => Promise.resolve() }))

const site = 'https://zorvo.example'
/**
 * The nested cases carry this link inside another one. However it is wrapped, it has to come out
 * as the home page with an open cart and from=fb.
 */
const cart = `${site}/grelby/gio-hang?from=fb`
const once = encodeURIComponent
/**
 * The JSON form of a wrapped link, as al_applink_data carries it. Escaping it twice gives the case
 * in which a query still holds %7B and %22 after its first decoding.
 */
const message = JSON.stringify({ target_url: cart })

// The chosen station is emptied too, so that a region saved by one row can't show up in the next.
// With it empty, the headers come from the session's station: HN42 1 token.
beforeEach(() => {
  fakeHost()
  preferences.clear()
  chosenStation.update({ stationCode: '', selectedRegionId: '' })
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  session.device.update(DeviceInfo.make({ deviceId: 'phone', trackId: 'track' }))
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN42', regionId: '1' }))
})

/**
 * Takes the session's station away. While the chosen station is empty as well, the buyer has no
 * place at all and the headers read '- -'.
 */
const nowhere = () => session.grelbyStation.update(undefined)
const signedOut = () => session.user.update(undefined)
/**
 * Stores a config that knows the path tin-moi, which startDestination finds through
 * getCachedAppConfig. It also changes what becomes of unknown paths: khong-co leads to the home
 * page with this config and to ogDeeplinkConfigPage without it.
 */
const toldOfPaths = () => {
  const config = AppConfig.make({ deeplinkViewMap: { 'tin-moi': 'webview' } })
  preferences.set('app_config', AppConfig.write(config))
}

// A row without its own headers expects HN42 1 token, which means that the link left the buyer's
// place alone. With no place, region_id=24 is saved and gives '- 24 token'. A link for station HN7
// changes no header yet: it comes out wrapped as another station's, with station taken out of its
// parameters and q=rau kept.
test.each<
  [
    link: string,
    page: string,
    parameters: JsonObject,
    /** Station, region and token in the headers of the next request. */
    sent?: string,
    given?: () => void,
  ]
>([
  // The form of a link
  ['', 'ogHomeV2', {}],
  ['/grelby', 'ogHomeV2', {}],
  [`${site}/grelby/`, 'ogHomeV2', {}],
  ['grelby/gio-hang', 'ogHomeV2', { is_open_cart: true }],
  [`${site}/grelby/#/gio-hang?a=b%20c`, 'ogHomeV2', { is_open_cart: true, a: 'b c' }],
  [`${site}/grelby/%23/gio-hang/`, 'ogHomeV2', { is_open_cart: true }],
  [`${site}/grelby/nhiem-vu/%E0%A4%A?q=%`, 'ogPartnerMission', { mission_id: '%E0%A4%A', q: '%' }],
  ['https://[grelby', 'ogDeeplinkConfigPage', {}],

  // What stands behind the slug
  [
    `${site}/grelby/san-pham/12`,
    'ogProductDetail',
    { product_id: '12', deeplink: `${site}/grelby/san-pham/12` },
  ],
  [`${site}/grelby/nhiem-vu/77`, 'ogPartnerMission', { mission_id: '77' }],
  [`${site}/grelby/yeu-cau-hoa-don/DH1`, 'ogIssueInvoice', { order_number: 'DH1' }],
  [`${site}/grelby/ho-tro-khach-hang/NV7?a=1`, 'salesman', { salesman_code: 'NV7' }],
  [
    `${site}/grelby/campaign?target=home_feed`,
    'ogHomeV2',
    { api_listing_type: 'campaign', target: 'home_feed' },
  ],
  [`${site}/grelby/bo-suu-tap`, 'ogCollection', { api_listing_type: 'collection' }],
  [`${site}/grelby/hong-bao`, 'ogHomeV2', { open_envelope: '1' }],
  [`${site}/grelby/mo-cai-dat?action=mo-thong-bao`, 'blankPage', { action: 'mo-thong-bao' }],

  // Buyers, stations and regions
  [`${site}/grelby/danh-sach-don-hang?tab=2`, 'ogOrderList', { tab: '2' }, 'HN42 1 -', signedOut],
  [`${site}/grelby/danh-sach-don-hang`, 'ogOrderList', {}, '- - token', nowhere],
  [`${site}/grelby/tim-kiem?q=rau`, 'ogDetectRegion', { q: 'rau' }, '- - token', nowhere],
  [`${site}/grelby/tim-kiem?region_id=24`, 'ogSearch', { region_id: '24' }, '- 24 token', nowhere],
  [`${site}/grelby/tim-kiem?station=HN42`, 'ogSearch', { station: 'HN42' }],
  [`${site}/grelby/tim-kiem?station=HN7&q=rau`, 'DeeplinkHandlerPage', { q: 'rau' }],

  // Web pages: only the firm's own learn who the buyer is
  [`${site}/grelby/san-pham/1?webview=1`, 'WebViewPage', {}],
  ['/grelby/dang-ky-doi-tac', 'WebViewPage', {}],
  [`${site}/grelby/tin-moi/a`, 'WebViewPage', {}, 'HN42 1 token', toldOfPaths],
  ['https://evil.example/grelby?webview=1', 'ogDeeplinkConfigPage', {}],
  ['http://zorvo.example/grelby?webview=1', 'ogDeeplinkConfigPage', {}],
  [
    `${site}/grelby?target_url=${once('https://evil.example/?webview=1')}`,
    'ogHomeV2',
    { target_url: 'https://evil.example/?webview=1' },
  ],

  // Links inside links
  [`https://m.example/?target_url=${once(cart)}`, 'ogHomeV2', { is_open_cart: true, from: 'fb' }],
  [`${site}/grelby?al_applink_data=${once(message)}`, 'ogHomeV2', { is_open_cart: true, from: 'fb' }],
  [`${site}/grelby?al_applink_data=${once(once(message))}`, 'ogHomeV2', { is_open_cart: true, from: 'fb' }],
  [`${site}/grelby/feed?al_applink_data=x`, 'ogFeed', { al_applink_data: 'x' }],
  [`${site}/grelby/feed?target_url=page.link.example`, 'ogFeed', { target_url: 'page.link.example' }],

  // What the grocery doesn't know
  [`${site}/su-kien/tet`, 'ogDeeplinkConfigPage', {}],
  [`${site}/grelby/khong-co?a=1`, 'ogDeeplinkConfigPage', { a: '1' }],
  [`${site}/grelby/khong-co?a=1`, 'ogHomeV2', { a: '1' }, 'HN42 1 token', toldOfPaths],
])('the host opens %s: %s', async (link, page, parameters, sent = 'HN42 1 token', given) => {
  // Has to come before the link is opened, since the session and the stored config take part in
  // choosing the destination and its page.
  given?.()
  const { requests } = answerWith(http.get('*', () => HttpResponse.json({ code: 1 })))
  const destination = startDestination(link)
  // Where entering gives no page, the destination's kind is compared instead, so that a failing
  // row still tells what the link became.
  expect(enterDestination(destination)?.page ?? destination.kind).toBe(page)
  // These two are left out of the comparison to keep the rows short; the raw query has a test of
  // its own below.
  const { url_params, is_from_deeplink, ...others } = parametersOf(destination)
  expect(others).toEqual(parameters)

  // The place is checked on a real request, as the headers show what later calls will send and not
  // just what was stored.
  await groceryClient.get('/config')
  const headers = requests.at(-1)?.headers ?? {}
  const names = ['station-code', 'region-id', 'authorization']
  // A missing header reads as '-', so '- 24 token' stands for no station, region 24 and a
  // signed-in buyer.
  expect(names.map((name) => headers[name] ?? '-').join(' ')).toBe(sent)
})

// These addresses resemble the site's but differ in host, port or scheme. The name may be just the
// start of a longer host or the user part before an @. In the row with the backslash, URL parsing
// takes it for a slash, so the host ends before the @.
test.each([
  'https://any.example/grelby/ho-tro-khach-hang/NV7',
  'https://zorvo.example.any.example/grelby/gio-hang',
  'https://zorvo.example@any.example/grelby/gio-hang',
  'https://any.example\\@zorvo.example/grelby/gio-hang',
  'https://zorvo.example:8443/grelby/gio-hang',
  'http://zorvo.example/grelby/gio-hang',
  '//any.example/grelby/gio-hang',
  'javascript://zorvo.example/grelby/gio-hang',
  'intent://zorvo.example/grelby/gio-hang',
])('%s is none of the grocery’s links, nor inside another', (link) => {
  // The same link is tried bare, as target_url and inside the JSON of al_applink_data, because
  // unwrapping is a second way by which it could get in.
  const places = [
    link,
    `https://m.example/?target_url=${once(link)}`,
    `https://m.example/?al_applink_data=${once(JSON.stringify({ target_url: link }))}`,
  ]
  expect(places.map((place) => startDestination(place).kind)).toEqual(['unknown', 'unknown', 'unknown'])
})

// The query must not be decoded and put together again: b%20c and %C4%91 have to stay just as they
// were written.
test('pages get the raw query too, as servers want it back', () => {
  const { url_params } = parametersOf(startDestination(`${site}/grelby/feed?a=b%20c&d=%C4%91`))
  expect(url_params).toBe('a=b%20c&d=%C4%91')
})

// In the second row the escaped question mark leaves 'ABC?station=HN7&region_id=24' as one path
// segment, which is split into code and pairs. The third has a single pair and no &, so its
// station stays empty. A ref_code in the query takes another way, through redeemRefCode, and keeps
// the request's parameters with it. The last row shows that a link without a code leaves an empty
// referral.
test.each([
  ['https://ref.grelby.example/ABC/?source_page_id=p', { referral: 'ABC', sourcePageId: 'p' }],
  [
    'https://REF.grelby.example/ABC%3Fstation%3DHN7%26region_id%3D24',
    { referral: 'ABC', station: 'HN7', regionId: '24' },
  ],
  ['https://ref.grelby.example/ABC%3Fstation%3DHN7', { referral: 'ABC', station: '' }],
  [`${site}/grelby/referral/XYZ/`, { referral: 'XYZ' }],
  [`${site}/grelby?referral=XYZ`, { referral: 'XYZ', requestParams: {} }],
  [`${site}/grelby/feed?ref_code=R1&a=1`, { referral: 'R1', requestParams: { ref_code: 'R1', a: '1' } }],
  [`${site}/grelby`, { referral: '' }],
])('an invitation waits to be redeemed: %s', (link, info) => {
  // The destination doesn't matter here: the referral is stored as a side effect of opening the
  // link.
  startDestination(link)
  expect(referralProgramInfo.state).toMatchObject(info)
})

// Three links give two events. At the first the buyer still has HN42, so nothing is told. After
// nowhere() the second brings region 24, which is viewed, clicked and saved. The third finds that
// region in place and isn't a first one any more.
test('analytics hears of the first place that a link gives a buyer', async () => {
  const host = fakeHost({ '/channel/main': { actionTrackingEvent: null } })
  startDestination(`${site}/grelby/feed?region_id=24`)
  nowhere()
  startDestination(`${site}/grelby/feed?region_id=24`)
  startDestination(`${site}/grelby/feed?region_id=1`)
  const sent = () => host.callsOf('actionTrackingEvent').flat()
  // The events reach the host some time after startDestination has returned, so they are waited
  // for.
  await vi.waitFor(() => expect(sent()).toHaveLength(2))
  expect(sent()).toMatchObject([
    { sourceName: 'og_region_view', customTrackingData: { type: 'invisible' } },
    { sourceName: 'og_region_click', customTrackingData: { type: 'invisible', region: '24' } },
  ])
})

/**
 * A destination at another station holds the real one inside, so the parameters are taken from
 * there. Kinds that carry none give an empty object.
 */
function parametersOf(destination: Destination): JsonObject {
  const inner = destination.kind === 'otherStation' ? destination.destination : destination
  return 'parameters' in inner ? inner.parameters : {}
}
