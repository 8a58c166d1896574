import { underWay } from '@/common/payment/under-way'
import { maybe, text } from '@/platform/json/fields'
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
    /** The buyer has heard how it ended, or that nobody knows. */
    isTold: maybe.bool(),
    /** The application that takes its payment says itself that nothing was paid. */
    isUnpaid: maybe.bool(),
  }),
)

/** The buyer sees what becomes of an order: a module that is loaded anew needn't tell them. */
export function noteTold(id: string): void {
  for (const order of openOrders.open(({ orderId }) => orderId === id)) order.add({ isTold: true })
}

interface SeenOrder {
  id: string
  categoryId?: string | undefined
  /** By `Date.now()`. */
  madeAt?: number | undefined
  /** The service may not have heard yet that it is paid. */
  mayBePaid?: boolean
}

/**
 * The buyer knows what has become of an order. One whose number was never told to this module may be the order whose
 * answer got lost: the latest that was sent before it was made.
 */
export function settleOrder({ id, categoryId, madeAt = 0, mayBePaid = false }: SeenOrder): void {
  const own = openOrders.open(({ orderId }) => orderId === id)
  if (!mayBePaid) for (const order of own) order.settle()
  if (own.length > 0) told.add(id)
  if (told.has(id)) return
  openOrders
    .open((sent) => sent.orderId === '' && sent.categoryId === categoryId)
    .find(({ at }) => madeAt >= at && madeAt - at < longestRequest)
    ?.settle()
}

/** Orders whose numbers came with their own answers. */
const told = new Set<string>()

/** In milliseconds, with what the phone's clock may be off. */
const longestRequest = 180_000
