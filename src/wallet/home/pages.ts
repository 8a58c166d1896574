import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    app_in_app_home: { arguments: object; result: undefined }
    /** For an account that is locked, or not ready yet. */
    home_controller_block: { arguments: object; result: undefined }
    wallet_info: { arguments: object; result: undefined }
    notifications: { arguments: object; result: undefined }
    promotions: { arguments: object; result: undefined }
    devices: { arguments: object; result: undefined }
    /** Links the buyer's account to a wallet; true when it is linked. */
    aia_create_wallet_link: { arguments: object; result: boolean }
    /** Lets the wallet be used on this device; true when it may. */
    trust_device: { arguments: object; result: boolean }
  }
}

export default {
  app_in_app_home: { load: () => import('./home-page') },
  home_controller_block: { load: () => import('./blocked-home-page') },
  wallet_info: { load: () => import('./wallet-info-page') },
  notifications: { load: () => import('./notifications/notifications-page') },
  promotions: { load: () => import('./promotions-page') },
  devices: { load: () => import('./devices-page') },
  aia_create_wallet_link: { load: () => import('./link/link-wallet-page') },
  trust_device: { load: () => import('./link/trust-device-page') },
} satisfies PageEntries
