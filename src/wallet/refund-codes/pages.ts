import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Closed with the code that was tapped. */
    refund_code_listing: { arguments: object; result: string }
  }
}

export default {
  refund_code_listing: { load: () => import('./refund-codes-page') },
} satisfies PageEntries
