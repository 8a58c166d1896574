import { tryParseJson, writeJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import type { HostState } from './host-state'

/** A route that the native app may open the module with. */
export interface HostRoute {
  name: string
  label: string
  /** What stands before the payload. */
  start: string
  /** The members of the payload that travel as JSON inside a text. */
  texts?: readonly string[]
  payload?: (host: HostState) => object | string
  /** Only for broken routes: what is to be seen. */
  expected?: string
}

export const hostRoutes: readonly HostRoute[] = [
  {
    name: 'online_grocery',
    label: 'Grocery',
    start: 'online_grocery*',
    texts: ['userInfo', 'zaloPay', 'grelby_station_info'],
    payload: (host) => ({
      ...common(host),
      deeplink: `${web}grelby`,
      zaloPay: { installationAppsInfo },
      grelby_station_info: host.grelbyStation,
      is_log_sentry: 'false',
      time_config_sentry: '3000',
      time_config_sentry_priority_high: '3000',
    }),
  },
  {
    name: 'checkout',
    label: 'Marketplace checkout',
    start: 'checkout/',
    texts: ['station_info'],
    payload: ({ user, environment, device, station }) => ({
      checkoutInfo: {
        shop_id: '5001',
        item_hash: '',
        product_hashes: ['sandbox-product'],
        is_new_buyer_check_out: true,
      },
      userInfo: user ?? {},
      configInfo: { environment, automation_flag: false, is_deploy: false, is_log_sentry: false },
      deviceInfo: device,
      installationAppsInfo,
      station_info: station,
    }),
  },
  {
    name: 'payment_result',
    label: 'Payment result',
    start: 'payment_result/',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deeplink: `${web}payment/success?order=100000001` }),
  },
  {
    name: 'bilvo',
    label: 'Utilities',
    start: 'bilvo/',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), url: `${web}tien-ich` }),
  },
  {
    name: 'tirsel',
    label: 'E-wallet',
    start: 'tirsel*',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({
      flavor: environment,
      tokenTirsel: user?.tirsel_token ?? '',
      deeplink: '',
      userInfo: user,
    }),
  },
  {
    name: 'lending',
    label: 'Lending',
    start: 'lending/',
    payload: ({ environment, device }) => ({
      deviceInfo: device,
      flavor: environment,
      url: `${web}vay-tieu-dung`,
    }),
  },
  {
    name: 'claim',
    label: 'Complaints',
    start: 'claim/',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deep_link_claim: `${web}tra-hang-hoan-tien` }),
  },
  { name: 'cash-loan', label: 'Cash loan', start: 'cash-loan/', payload: common, texts: ['userInfo'] },
  {
    name: 'deactive_account',
    label: 'Close the account',
    start: 'deactive_account*',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({ userInfo: user ?? {}, flavor: environment }),
  },
  {
    name: 'shop-tavix',
    label: 'Shops nearby',
    start: 'shop-tavix*',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deeplink: '' }),
  },
  {
    name: 'brevix',
    label: 'Feedback',
    start: 'brevix/',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({
      deeplink: `${web}requests/new`,
      flavor: environment,
      userInfo: user,
    }),
  },
  {
    name: 'event',
    label: 'Any address',
    start: 'event/',
    texts: ['station_info'],
    payload: ({ environment, device, station }) => ({
      deviceInfo: device,
      flavor: environment,
      url: `${web}su-kien/sieu-sale`,
      station_info: station,
    }),
  },
]

export const brokenRoutes: readonly HostRoute[] = [
  { name: 'no-route', label: 'No route at all', start: '', expected: 'The page stays empty.' },
  {
    name: 'unknown-address',
    label: 'Address that no wing knows',
    start: 'event/',
    payload: ({ environment, device }) => ({
      deviceInfo: device,
      flavor: environment,
      url: `${web}khong-co-trang-nay`,
    }),
    expected: 'The module closes and the app opens the address.',
  },
  {
    name: 'cut-off-grocery',
    label: 'Grocery, payload cut off',
    start: 'online_grocery*',
    payload: () => '{"flavor": "production", "deeplink": "',
    expected: 'The grocery opens without its deep link.',
  },
  {
    name: 'unreadable-claim',
    label: 'Complaints, payload isn’t JSON',
    start: 'claim/',
    payload: () => 'order=100000001',
    expected: 'The page stays white.',
  },
  {
    name: 'bare-wallet',
    label: 'E-wallet without separator',
    start: 'tirsel',
    expected: 'The page stays white.',
  },
]

/** The payload as one edits it: what travels as a text is shown as the object it holds. */
export function payloadOf({ payload }: HostRoute, host: HostState): string {
  const value = payload?.(host) ?? ''
  return typeof value === 'string' ? value : JSON.stringify(value, null, 2)
}

/** The route as the host sends it. A payload that isn't an object goes out as it stands. */
export function routeText({ start, texts = [] }: HostRoute, payload: string): string {
  const value = tryParseJson(payload)
  if (!isJsonObject(value)) return start + payload
  const sent = { ...value }
  for (const key of texts) if (isJsonObject(value[key])) sent[key] = writeJson(value[key])
  return start + writeJson(sent)
}

const web = 'https://zorvo.example/'

const installationAppsInfo = { zaloAppIsInstalled: 'BOTH', momoAppIsInstalled: true }

function common({ user, environment, device }: HostState): object {
  return { deviceInfo: device, flavor: environment, userInfo: user }
}
