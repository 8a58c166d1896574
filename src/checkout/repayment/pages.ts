import type { CheckoutError } from '@/checkout/base/checkout-error'
import type { PageEntries } from '@/checkout/base/checkout-pages'

declare module '@/checkout/base/checkout-pages' {
  interface Pages {
    /** Why an order can't be paid again. */
    repaymentEnd: {
      arguments: { error: CheckoutError; orderNumber: string; shopIds: readonly string[] }
      result: undefined
    }
  }
}

export default {
  repayment: { load: () => import('./repayment-page') },
  repaymentEnd: { load: () => import('./repayment-end-page') },
} satisfies PageEntries
