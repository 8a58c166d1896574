import type { PageEntries } from '@/checkout/base/checkout-pages'

declare module '@/checkout/base/checkout-pages' {
  interface Pages {
    /** The order as it will be placed. */
    checkout: { arguments: object; result: undefined }
  }
}

export default {
  checkout: { load: () => import('./checkout-page') },
} satisfies PageEntries
