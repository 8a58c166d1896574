import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Asks for the phone number's password, or for the number where there is none; true when signed in. */
    sign_in: {
      arguments: {
        phone?: string
        fullName?: string | undefined
        /** The number was typed just before: who wants another turns back. */
        isTyped?: boolean
      }
      result: boolean
    }
    /** Lets the user sign in with any phone number, or make a wallet for it; true when signed in. */
    user_registerPhoneNum: { arguments: object; result: boolean }
    /** Signs in with a code, on a device that the wallet doesn't know; false when the code is spent all the same. */
    sign_in_by_code: { arguments: PhoneOwnerArguments; result: boolean }
    /** Offers a wallet to who has none; true when they are signed in to it. */
    register_wallet: { arguments: PhoneOwnerArguments; result: boolean }
    /** Proves the phone number of the new wallet; false when it is made, but nobody is signed in. */
    create_wallet: { arguments: PhoneOwnerArguments; result: boolean }
    /** For a user without a name; closes when it is saved. */
    complete_details: { arguments: object; result: boolean }
    /** True once the wallet's terms are accepted. */
    accept_terms: { arguments: object; result: boolean }
    linked_merchants: { arguments: object; result: undefined }
    /** For testers, outside production: sign-ins by phone number and by an account of the shop's. */
    login: { arguments: object; result: undefined }
    zorvoLoginView: { arguments: object; result: undefined }
  }
}

interface PhoneOwnerArguments {
  phone: string
  fullName?: string | undefined
}

export default {
  sign_in: { load: () => import('./sign-in-page') },
  user_registerPhoneNum: { load: () => import('./phone-page') },
  sign_in_by_code: { load: () => import('./sign-in-by-code-page') },
  register_wallet: { load: () => import('./register-wallet-page') },
  create_wallet: { load: () => import('./create-wallet-page') },
  complete_details: { load: () => import('./details-page') },
  accept_terms: { load: () => import('./terms-page') },
  linked_merchants: { load: () => import('./linked-merchants-page') },
  login: { load: () => import('./testers/wallet-login-page') },
  zorvoLoginView: { load: () => import('./testers/shop-login-page') },
} satisfies PageEntries
