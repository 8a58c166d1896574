import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** The first password to sign in with, for a wallet that the shop has linked; true when it is set. */
    create_login_password: { arguments: { phone: string }; result: boolean }
    /** The same for a user who has just proved their phone number; true when it is set. */
    first_login_password: { arguments: object; result: boolean }
    /** Answers the new password. With `isForced`, the wallet itself wants another, and doesn't ask for the old one. */
    change_login_password: { arguments: { phone?: string; isForced?: boolean }; result: string }
    /** Sets a new password to sign in with after a code by SMS, and answers it. */
    forgotten_password: { arguments: { phone: string }; result: string }
    /**
     * The password for transactions; answers it. For the session's user, unless an order names somebody else; with
     * `isMerchant` the shop's token speaks for them.
     */
    create_transaction_password: {
      arguments: { accountId?: number; phone?: string; isMerchant?: boolean }
      result: string
    }
    change_transaction_password: { arguments: object; result: undefined }
    biometric_setting: { arguments: object; result: undefined }
  }
}

export default {
  create_login_password: { load: () => import('./create-login-password-page') },
  first_login_password: { load: () => import('./first-login-password-page') },
  change_login_password: { load: () => import('./change-login-password-page') },
  forgotten_password: { load: () => import('./forgotten-password-page') },
  create_transaction_password: { load: () => import('./create-transaction-password-page') },
  change_transaction_password: { load: () => import('./change-transaction-password-page') },
  biometric_setting: { load: () => import('./biometric-setting-page') },
} satisfies PageEntries
