import type { Flavor } from '@/platform/settings/environment'
import { Cubit } from '@/platform/state/cubit'
import { emoji } from './pictures'

/** What the native app knows: the answers in `host/` read and change it, and every route is filled from it. */
export const hostState = new Cubit<HostState>({
  environment: 'production',
  user: undefined,
  explainsNotifications: false,
  device: {
    appVersion: '7.4.2',
    brand: 'Google',
    model: 'Pixel 8',
    os: 'Android',
    osVersion: '15',
    udid: 'c0ffee00-5a4d-4b0c-9d3e-000000000001',
    deviceId: 'c0ffee0000000001',
    trackId: '1700000000000-100000001',
    versionCode: '740200',
  },
  station: { station_code: 'HN0042', name: 'Trạm Kim Mã', id: '42', address: '214 Kim Mã, Ba Đình, Hà Nội' },
  grelbyStation: {
    name: 'Trạm Kim Mã',
    address: '214 Kim Mã, Ba Đình, Hà Nội',
    code: 'HN0042',
    distance_text: '650 m',
    distance: '650',
    partner_id: '7',
    partner_code: 'KIMMA',
    partner_name: 'Tạp hoá Kim Mã',
    region_id: '1',
    lat: '21.0316',
    lng: '105.8229',
    is_support_cold_storage: '1',
    image_url: '',
    city_name: 'Hà Nội',
    district_name: 'Quận Ba Đình',
    ward_name: 'Phường Kim Mã',
  },
})

export interface HostState {
  environment: Flavor
  user: typeof buyer | undefined
  /** The next visit to the profile explains the settings of notifications. */
  explainsNotifications: boolean
  device: Readonly<Record<string, string>>
  station: Readonly<Record<string, string>>
  grelbyStation: Readonly<Record<string, string>>
}

export const buyer = {
  user_id: '100200',
  access_token: 'sandbox-access-token',
  tirsel_token: 'sandbox-wallet-token',
  chat_token: 'sandbox-chat-token',
  qelt_id: '300400',
  user_name: 'mai.nguyen',
  full_name: 'Nguyễn Thị Mai',
  first_name: 'Mai',
  last_name: 'Nguyễn Thị',
  phone: '0901234567',
  email: 'mai.nguyen@example.com',
  birthday: '1992-08-15',
  should_update_dob: 'true',
  gender: '2',
  gender_confirmed: 'true',
  avatar: '',
  avatar_url: emoji('woman', { background: '#FFE9D6' }),
  status: '1',
  created_time: '1577836800',
  verify_my_phone: '1',
  verify_my_email: '1',
  can_update_email: '1',
  can_update_phone: '1',
  loyalty_point_total: '1250',
  order_total: '18',
}

/** Whom the app can have signed in, by their names in the sandbox's address. */
export const users = {
  none: undefined,
  /** Hasn't verified the phone number yet; can do so on the app's account page. */
  new: { ...buyer, verify_my_phone: '0' },
  'signed-in': buyer,
  /** Somebody else with the same phone in their hands. */
  other: {
    ...buyer,
    user_id: '100300',
    access_token: 'other-access-token',
    tirsel_token: 'other-wallet-token',
    chat_token: 'other-chat-token',
    qelt_id: '300500',
    user_name: 'lan.tran',
    full_name: 'Trần Thị Lan',
    first_name: 'Lan',
    last_name: 'Trần Thị',
    phone: '0907654321',
    email: 'lan.tran@example.com',
    avatar_url: emoji('woman-cook', { background: '#E7F8E8' }),
  },
} satisfies Record<string, typeof buyer | undefined>

/** By which name a user is known; a change to their record makes nobody else of them. */
export const nameOf = (user: typeof buyer | undefined) =>
  (Object.keys(users) as (keyof typeof users)[]).find(
    (name) =>
      users[name]?.user_id === user?.user_id && users[name]?.verify_my_phone === user?.verify_my_phone,
  )

export function signIn(): true {
  hostState.update((state) => ({ ...state, user: buyer }))
  return true
}

/** What the phone shows in place of the module, or over it. */
export const phoneScreen = new Cubit<{ isClosed: boolean; opened?: { what: string; address: string } }>({
  isClosed: false,
})

export function closeModule(): void {
  phoneScreen.update((screen) => ({ ...screen, isClosed: true }))
}

/** Another screen of the app's, told by name and address. */
export function openNatively(what: string, address: unknown): void {
  phoneScreen.update((screen) => ({ ...screen, opened: { what, address: String(address ?? '') } }))
}

export function closeFor(link: string): void {
  closeModule()
  openNatively('Deep link', link)
}

/** What the buyer can do on the account page. */
export function verifyPhone(): void {
  hostState.update((state) => ({ ...state, user: state.user && { ...state.user, verify_my_phone: '1' } }))
}

/** Completes when the buyer has closed that screen. */
export const buyerIsBack = () =>
  new Promise<void>((resolve) => {
    const stop = phoneScreen.subscribe(({ opened }) => {
      if (opened) return
      stop()
      resolve()
    })
  })
