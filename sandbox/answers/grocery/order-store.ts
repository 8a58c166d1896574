import type { JsonObject } from '@/platform/json/json-object'
import type { Good } from './goods'

/** An order of the sample buyer's. */
export interface Order {
  number: string
  lines: readonly { good: Good; quantity: number }[]
  grandTotal: number
  /** In the form of the services. */
  paymentMethod: JsonObject
  isPaid: boolean
  /** Until then an order can be paid, in milliseconds since 1970. */
  payableUntil: number
  receiver: JsonObject
  station: JsonObject
  isD2d: boolean
  deliveryText: string
  note: JsonObject
}

/** The newest first. They stay until the page is loaded anew. */
export const orders: Order[] = []

export const orderOf = (number: unknown): Order | undefined =>
  orders.find((order) => order.number === String(number))

export function addOrder(order: Omit<Order, 'number' | 'payableUntil'>): Order {
  const added = {
    ...order,
    number: String(240_700_101 + orders.length),
    payableUntil: Date.now() + 15 * 60_000,
  }
  orders.unshift(added)
  return added
}
