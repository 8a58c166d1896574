/**
 * The routes that "onReset" opens the module with: the start of the text, then the payload as JSON. What a payload
 * leaves out stays as it was; only a user who isn't named is asked for.
 */
export interface AppRoutes {
  /** The grocery, at the page of `deeplink`. */
  'online_grocery*': Common & {
    deeplink?: string
    zaloPay?: { installationAppsInfo: InstalledWallets }
    grelby_station_info?: object
  }
  /** The marketplace checkout of what lies in `checkoutInfo`, or the payment of an order that has been placed. */
  'checkout/': {
    checkoutInfo: { shop_id: string; product_hashes: string[] } | { is_repayment: true; increment_id: string }
    userInfo: SignedInUser
    configInfo: { environment: Environment }
    deviceInfo?: object
    installationAppsInfo?: InstalledWallets
  }
  /** How the payment of an order ended, which `deeplink` names. */
  'payment_result/': Common & { deeplink: string }
  /** The e-wallet. "actionGoToTirsel" asks for it: its `params` are members of the payload, `deep_link` is `deeplink`. */
  'tirsel*': {
    flavor: Environment
    tokenTirsel: string
    deeplink?: string
    userInfo?: SignedInUser
  }
  /** Complaints. */
  'claim/': Common & { deep_link_claim: string }
  /** The deletion of the buyer's account. */
  'deactive_account*': Common
  /** Shops near the buyer. */
  'shop-tavix*': Common & { deeplink?: string }
  /** Feedback and the help centre. */
  'brevix/': Common & { deeplink: string }
  /** Utilities and tickets. */
  'bilvo/': Common & { url: string }
  /** Any other address of the shop: events, shops, sales, brands. */
  'event/': Common & { url: string }
}

interface Common {
  flavor: Environment
  /** Nobody is signed in when it is `{}`, null or an empty text. It may be JSON inside a text. */
  userInfo?: SignedInUser | null | ''
  deviceInfo?: { deviceId: string; udid: string; appVersion: string; os: string; trackId: string }
}

type Environment = 'production' | 'staging' | 'pilot' | 'test'

interface InstalledWallets {
  zaloAppIsInstalled: 'BOTH' | 'ZALOPAY' | 'ZALO' | 'NONE'
  momoAppIsInstalled: boolean
}

/** The first two are needed; the others are shown or sent where they are known. */
interface SignedInUser {
  user_id: string
  access_token: string
  tirsel_token?: string
  chat_token?: string
  qelt_id?: string
  full_name?: string
  phone?: string
  email?: string
  /** "1" once the phone number is confirmed, without which some things can't be bought. */
  verify_my_phone?: string
}
