/*
 * Feeds route texts to `readHostRoute` and `userIn`, and checks both what they return and what the
 * payload leaves in the shared session. The session outlives a test, so its records are emptied
 * before each one.
 */
import { beforeEach, expect, test } from 'vitest'
import { session } from '@/common/session/session'
import { flavor } from '@/platform/settings/environment'
import { readHostRoute, userIn } from './host-route'

/**
 * Already JSON as a text, so a payload built from it holds JSON inside JSON, one of the forms in
 * which the host may send a user.
 */
const userInfo = JSON.stringify({ access_token: 'token', phone: '0901234567' })
const deviceInfo = { udid: 'phone-1' }
/**
 * `more` is spread last and so wins over the defaults: `userInfo: undefined` drops the member from
 * the JSON, while null stays in it as null.
 */
const payload = (more: object) => JSON.stringify({ deviceInfo, userInfo, flavor: 'test', ...more })

beforeEach(() => {
  for (const record of Object.values(session)) record.update(undefined as never)
})

test.each([
  [
    'checkout',
    `checkout/${JSON.stringify({ userInfo: { access_token: 'token' }, deviceInfo, configInfo: { environment: 'test' }, checkoutInfo: { shop_id: 7 } })}`,
    { kind: 'checkout' },
  ],
  [
    'payment result',
    `payment_result/${payload({ deeplink: 'a?order=1' })}`,
    { kind: 'paymentResult', deepLink: 'a?order=1' },
  ],
  [
    'wallet',
    `tirsel*${JSON.stringify({ flavor: 'test', tokenTirsel: 'wallet', deeplink: 'topup', userInfo, amount: 5 })}`,
    {
      kind: 'tirsel',
      token: 'wallet',
      deepLink: 'topup',
      parameters: { tokenTirsel: 'wallet', deeplink: 'topup', amount: 5 },
    },
  ],
  ['wallet without a payload', 'tirsel*', { kind: 'tirsel', token: '', deepLink: '' }],
  ['loan', `lending/${payload({ url: 'x' })}`, { kind: 'none' }],
  ['cash loan', 'cash-loan/', { kind: 'none' }],
  ['claim', `claim/${payload({ deep_link_claim: 'claim://1' })}`, { kind: 'claim', deepLink: 'claim://1' }],
  [
    'grocery',
    `online_grocery*${payload({ deeplink: '/gio-hang' })}`,
    { kind: 'onlineGrocery', deepLink: '/gio-hang' },
  ],
  ['grocery with a broken payload', 'online_grocery*{"deeplink":', { kind: 'onlineGrocery', deepLink: '' }],
  ['account', `deactive_account*${payload({})}`, { kind: 'deactiveAccount' }],
  [
    'storefront',
    `shop-tavix*${payload({ deeplink: 'nganh-hang' })}`,
    { kind: 'shopTavix', deepLink: 'nganh-hang' },
  ],
  [
    'feedback',
    'brevix/{"deeplink":"feedback://","flavor":"test"}',
    { kind: 'brevix', deepLink: 'feedback://' },
  ],
  ['utilities', `bilvo/${payload({ url: '/tien-ich' })}`, { kind: 'address' }],
  ['event', `event/${payload({ url: '/su-kien' })}`, { kind: 'address' }],
  ['checkout whose payload is broken', 'checkout/{', { kind: 'checkout' }],
])('reads the route of: %s', (_, route, expected) => {
  // The broken checkout still opens: the SyntaxError is swallowed before the wing is chosen, and
  // the untouched route starts with "checkout". An event has no reader of its own and falls
  // through to the address.
  expect(readHostRoute(route)).toMatchObject(expected)
})

test('a payload may hold links with any marker in them', () => {
  // The link holds three markers, yet only the text before the first brace is searched, so none of
  // them can redirect the route.
  const deepLink = 'https://zorvo.example/checkout/event/online_grocery*1'
  expect(readHostRoute(`online_grocery*${payload({ deeplink: deepLink })}`)).toEqual({
    kind: 'onlineGrocery',
    deepLink,
  })
})

test('takes over the records of the payload and leaves the others', () => {
  session.station.update({ stationCode: 'S1', name: '', id: '', address: '' })
  readHostRoute(
    `online_grocery*${payload({
      zaloPay: '{"installationAppsInfo":{"zaloAppIsInstalled":"zalopay"}}',
      grelby_station_info: '{"region_id":24,"lat":"10.5"}',
      is_log_sentry: true,
      time_config_sentry: 'abc',
      time_config_sentry_priority_high: '500',
    })}`,
  )
  expect(session.device.state?.udid).toBe('phone-1')
  expect(session.installedApps.state?.zaloAppIsInstalled).toBe('ZALOPAY')
  expect(session.grelbyStation.state).toMatchObject({ regionId: '24', lat: 10.5 })
  // The flavor sets the config first, then the switches are laid over it. `true` is no text, so
  // the switch keeps its value; "abc" is no whole number and gives 3000; "500" gives 500.
  expect(session.config.state).toMatchObject({
    environment: 'test',
    isLogSentry: false,
    timeConfigSentry: 3000,
    timeConfigSentryPriorityHigh: 500,
  })
  expect(session.station.state?.stationCode).toBe('S1')
  expect(flavor.state).toBe('test')
})

test.each([
  'checkout/',
  'payment_result/',
  'bilvo/',
  'tirsel*',
  'claim/',
  'online_grocery*',
  'deactive_account*',
  'shop-tavix*',
  'brevix/',
  'event/',
])('%s names its user, or doesn’t tell', (start) => {
  // The user comes back as the same text, not parsed.
  expect(userIn(start + payload({}))).toBe(userInfo)
  expect(userIn(start + payload({ userInfo: null }))).toBeNull()
  // With nothing after the marker there is no brace, so `indexOf` gives -1 and the slice is the
  // last character, "/" or "*", which is no JSON either.
  for (const silent of ['', '{', payload({ userInfo: undefined })])
    expect(userIn(start + silent)).toBeUndefined()
})

test('a payload that is needed and broken opens nothing', () => {
  expect(() => readHostRoute('claim/{')).toThrow(SyntaxError)
  // Without its "*" the whole word is parsed as the payload and throws, whereas "tirsel*" has an
  // empty payload and opens the wallet.
  expect(() => readHostRoute('tirsel')).toThrow(SyntaxError)
})
