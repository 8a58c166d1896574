import type { AppRoutes } from '@/app/app-routes'
import { addressWings, routeWings } from '@/app/wings'
import { tryParseJson, writeJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { paymentParameters } from './answers/wallet/sample-order'
import type { HostState } from './host-state'

/** A route that the native app may open the module with. */
export interface HostRoute {
  name: string
  /** Without one, the route is called as its wing. */
  label?: string
  /** What stands before the payload. */
  start: keyof AppRoutes | 'lending/' | 'cash-loan/' | 'tirsel' | ''
  /** The members of the payload that travel as JSON inside a text. */
  texts?: readonly string[]
  /** The member of the payload that holds a deep link. */
  link?: string
  payload?: (host: HostState) => object | string
  /** Only for broken routes: what is to be seen. */
  expected?: string
}

export const hostRoutes: readonly HostRoute[] = [
  {
    name: 'online_grocery',
    start: 'online_grocery*',
    link: 'deeplink',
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
    start: 'checkout/',
    texts: ['station_info'],
    payload: ({ user, environment, device, station }) => ({
      checkoutInfo: {
        shop_id: '5001',
        item_hash: '',
        product_hashes: ['sandbox-product', 'sandbox-product-2'],
        shipping_voucher: 'FREESHIP15',
        shop_voucher: 'SHOP20K',
      },
      userInfo: user ?? {},
      configInfo: { environment, automation_flag: false, is_deploy: false, is_log_sentry: false },
      deviceInfo: device,
      installationAppsInfo,
      station_info: station,
    }),
  },
  {
    name: 'repayment',
    label: 'Thanh toán lại',
    start: 'checkout/',
    payload: ({ user, environment, device }) => ({
      checkoutInfo: { is_repayment: true, increment_id: '100000002' },
      userInfo: user ?? {},
      configInfo: { environment },
      deviceInfo: device,
      installationAppsInfo,
    }),
  },
  {
    name: 'payment_result',
    start: 'payment_result/',
    link: 'deeplink',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deeplink: `${web}payment/success?order=100000001` }),
  },
  {
    name: 'bilvo',
    start: 'bilvo/',
    link: 'url',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), url: `${web}tien-ich` }),
  },
  {
    name: 'tirsel',
    start: 'tirsel*',
    link: 'deeplink',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({
      flavor: environment,
      tokenTirsel: user?.tirsel_token ?? '',
      deeplink: '',
      userInfo: user,
      // For links to a payment.
      ...paymentParameters(),
    }),
  },
  {
    name: 'lending',
    label: 'Lending',
    start: 'lending/',
    link: 'url',
    payload: ({ environment, device }) => ({
      deviceInfo: device,
      flavor: environment,
      url: `${web}vay-tieu-dung`,
    }),
  },
  {
    name: 'claim',
    start: 'claim/',
    link: 'deep_link_claim',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deep_link_claim: `${web}tra-hang-hoan-tien/danh-sach` }),
  },
  { name: 'cash-loan', label: 'Cash loan', start: 'cash-loan/', payload: common, texts: ['userInfo'] },
  {
    name: 'deactive_account',
    start: 'deactive_account*',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({ userInfo: user ?? {}, flavor: environment }),
  },
  {
    name: 'shop-tavix',
    start: 'shop-tavix*',
    link: 'deeplink',
    texts: ['userInfo'],
    payload: (host) => ({ ...common(host), deeplink: '' }),
  },
  {
    name: 'brevix',
    start: 'brevix/',
    link: 'deeplink',
    texts: ['userInfo'],
    payload: ({ user, environment }) => ({
      deeplink: 'https://help.zorvo.example/requests/new',
      flavor: environment,
      userInfo: user,
    }),
  },
  {
    name: 'event',
    label: 'Any address',
    start: 'event/',
    link: 'url',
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

/** A wing's route is called as in the table of wings: "online_grocery" is "onlineGrocery" there. */
export function labelOf({ name, label }: HostRoute): string {
  const kind = name.replace(/[-_](.)/g, (_, letter: string) => letter.toUpperCase())
  const wing =
    routeWings.find(({ opens }) => opens === kind) ?? addressWings.find(({ route }) => route === name)
  return label ?? wing?.name ?? name
}

/** The payload as one edits it: what travels as a text is shown as the object it holds. */
export function payloadOf(route: HostRoute, host: HostState, link?: string): string {
  const value = route.payload?.(host) ?? ''
  const payload = typeof value === 'string' ? value : JSON.stringify(value, null, 2)
  return link === undefined ? payload : withLink(route, payload, link)
}

/** The deep link in a payload; nothing where there is no place for one. */
export function linkIn({ link }: HostRoute, payload: string): string | undefined {
  const value = tryParseJson(payload)
  return link && isJsonObject(value) ? String(value[link] ?? '') : undefined
}

/** The payload with another deep link, else as it was written. */
export function withLink({ link }: HostRoute, payload: string, address: string): string {
  const member = new RegExp(`("${link}"\\s*:\\s*)"(?:[^"\\\\]|\\\\.)*"`)
  return payload.replace(member, (_, start: string) => start + JSON.stringify(address))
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
