import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Pays the order that the wallet was opened for: `walletLaunch.state.payment`. */
    authorized: { arguments: object; result: undefined }
  }
}

export default {
  authorized: { load: () => import('./payment-page') },
} satisfies PageEntries
