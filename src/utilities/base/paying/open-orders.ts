import { underWay } from '@/common/payment/under-way'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

/** Orders that may have been made, and whose result the buyer hasn't seen. The number is empty until the server tells it. */
export const openOrders = underWay('utilities/open_orders', record({ categoryId: text(), orderId: text() }))

/** The buyer knows what has become of it. */
export function settleOrder(id: string): void {
  for (const order of openOrders.open(({ orderId }) => orderId === id)) order.settle()
}
