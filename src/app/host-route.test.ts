import { beforeEach, expect, test } from 'vitest'
import { session } from '@/common/session/session'
import { flavor } from '@/platform/settings/environment'
import { bringsAnotherBuyer, readHostRoute } from './host-route'

const userInfo = JSON.stringify({ access_token: 'token', phone: '0901234567' })
const deviceInfo = { udid: 'phone-1' }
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
      flavor: 'test',
      deepLink: 'topup',
      parameters: { tokenTirsel: 'wallet', deeplink: 'topup', amount: 5 },
    },
  ],
  ['wallet without a payload', 'tirsel*', { kind: 'tirsel', token: '', flavor: 'production', deepLink: '' }],
  ['loan', `lending/${payload({ url: 'x' })}`, { kind: 'none' }],
  ['cash loan', 'cash-loan/', { kind: 'none' }],
  [
    'claim',
    `claim/${payload({ deep_link_claim: 'claim://1' })}`,
    { kind: 'claim', deepLink: 'claim://1', accessToken: 'token', flavor: 'test' },
  ],
  [
    'grocery',
    `online_grocery*${payload({ deeplink: '/gio-hang' })}`,
    { kind: 'onlineGrocery', deepLink: '/gio-hang' },
  ],
  ['grocery with a broken payload', 'online_grocery*{"deeplink":', { kind: 'onlineGrocery', deepLink: '' }],
  [
    'account',
    `deactive_account*${payload({})}`,
    { kind: 'deactiveAccount', accessToken: 'token', phone: '0901234567', flavor: 'test' },
  ],
  [
    'storefront',
    `shop-tavix*${payload({ deeplink: 'nganh-hang' })}`,
    { kind: 'shopTavix', deepLink: 'nganh-hang' },
  ],
  [
    'feedback',
    'brevix/{"deeplink":"feedback://","flavor":"test"}',
    { kind: 'brevix', deepLink: 'feedback://', accessToken: undefined },
  ],
  ['utilities', `bilvo/${payload({ url: '/tien-ich' })}`, { kind: 'address' }],
  ['event', `event/${payload({ url: '/su-kien' })}`, { kind: 'address' }],
  ['checkout whose payload is broken', 'checkout/{', { kind: 'checkout' }],
])('reads the route of: %s', (_, route, expected) => {
  expect(readHostRoute(route)).toMatchObject(expected)
})

test('a payload may hold links with any marker in them', () => {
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
  expect(session.user.state?.accessToken).toBe('token')
  expect(session.device.state?.udid).toBe('phone-1')
  expect(session.installedApps.state?.zaloAppIsInstalled).toBe('ZALOPAY')
  expect(session.grelbyStation.state).toMatchObject({ regionId: '24', lat: 10.5 })
  expect(session.config.state).toMatchObject({
    environment: 'test',
    isLogSentry: false,
    timeConfigSentry: 3000,
    timeConfigSentryPriorityHigh: 500,
  })
  expect(session.station.state?.stationCode).toBe('S1')
  expect(flavor.state).toBe('test')
})

test.each(['brevix/', 'deactive_account*'])('%s without a user leaves nobody’s token behind', (route) => {
  readHostRoute(`claim/${payload({})}`)
  readHostRoute(route + JSON.stringify({ flavor: 'staging' }))
  expect(session.user.state).toBeUndefined()
  expect(flavor.state).toBe('staging')
})

test.each(['checkout/', 'payment_result/', 'tirsel*', 'claim/', 'online_grocery*', 'shop-tavix*'])(
  '%s signs the buyer in, whether the user comes as an object or as a text',
  (start) => {
    for (const user of [userInfo, JSON.parse(userInfo)]) {
      session.user.update(undefined)
      readHostRoute(start + payload({ userInfo: user }))
      expect(session.user.state?.accessToken).toBe('token')
    }
  },
)

test('a payload that is needed and broken opens nothing', () => {
  expect(() => readHostRoute('claim/{')).toThrow(SyntaxError)
  expect(() => readHostRoute('tirsel')).toThrow(SyntaxError)
})

test('a later route tells when the app has signed somebody else in', () => {
  const user = (user_id: string) => payload({ userInfo: JSON.stringify({ user_id, access_token: user_id }) })
  readHostRoute(`online_grocery*${user('1')}`)
  const routes = [user('1'), payload({ userInfo: undefined }), '{', user('2'), payload({ userInfo: '{}' })]
  expect(routes.map((sent) => bringsAnotherBuyer(`online_grocery*${sent}`))).toEqual([
    false,
    false,
    false,
    true,
    true,
  ])
})
