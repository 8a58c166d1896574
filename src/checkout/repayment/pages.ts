/*
 * Registers the two pages of repayment, their argument types and how each is loaded.
 */
import type { CheckoutError } from '@/checkout/base/checkout-error'
import type { PageEntries } from '@/checkout/base/checkout-pages'
import { fetchRepayment } from './repayment-api'

/**
 * Merges into the `Pages` interface of the base module, from which `ArgumentsOf` gives the page
 * components their props.
 */
declare module '@/checkout/base/checkout-pages' {
  interface Pages {
    /** Pays an older order. */
    repayment: {
      arguments: { orderNumber: string; answer?: ReturnType<typeof fetchRepayment> }
      result: undefined
    }
    /** Why an order can't be paid again. */
    repaymentEnd: {
      arguments: { error: CheckoutError; orderNumber: string; shopIds: readonly string[] }
      result: undefined
    }
  }
}

export default {
  repayment: {
    // Hands over the promise without awaiting it, so the request needn't wait for the page's code.
    // The page passes it to its first `load`.
    prepare: ({ orderNumber }) => ({ answer: fetchRepayment(orderNumber) }),
    load: () => import('./repayment-page'),
  },
  repaymentEnd: { load: () => import('./repayment-end-page') },
} satisfies PageEntries
