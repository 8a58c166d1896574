import type { PageEntries } from '@/checkout/base/checkout-pages'
import { fetchOrderResult, type OrderQuestion } from './order-result-api'

declare module '@/checkout/base/checkout-pages' {
  interface Pages {
    /** What became of an order. */
    orderResult: {
      arguments: OrderQuestion & { answer?: ReturnType<typeof fetchOrderResult> }
      result: undefined
    }
  }
}

export default {
  orderResult: {
    prepare: (order) => ({ answer: fetchOrderResult(order) }),
    load: () => import('./order-result-page'),
  },
} satisfies PageEntries
