import { underWay } from '@/common/payment/under-way'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

/** Orders that may have been made, and whose result the buyer hasn't seen. */
export const openOrders = underWay(
  'utilities/open_orders',
  record({
    categoryId: text(),
    /** `Checkout.goods` */
    goods: text(),
    /** Empty until the server tells it. */
    orderId: text(),
    /** What an application that takes its payment would name it by, as long as it hasn't answered. */
    payment: text(),
  }),
)

interface SeenOrder {
  id: string
  categoryId?: string | undefined
  /** By `Date.now()`. */
  madeAt?: number | undefined
}

/** The buyer knows what has become of an order: that may be one whose number never came. */
export function settleOrder({ id, categoryId, madeAt = 0 }: SeenOrder): void {
  for (const { what, at, settle } of openOrders.open()) {
    const isMeant = what.orderId ? what.orderId === id : what.categoryId === categoryId && madeAt >= at
    if (isMeant) settle()
  }
}
