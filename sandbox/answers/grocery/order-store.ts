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
  /** Until then the buyer can cancel it. */
  cancellableUntil: number
  isCancelled?: boolean
  isDelivered?: boolean
  isRated?: boolean
  receiver: JsonObject
  station: JsonObject
  isD2d: boolean
  deliveryText: string
  note: JsonObject
  /** The saving pack that was bought, and the days of its deliveries in seconds. */
  pack?: { id: string; days: readonly number[] }
}

/** The newest first. They stay until the page is loaded anew. */
export const orders: Order[] = []

export const orderOf = (number: unknown): Order | undefined =>
  orders.find((order) => order.number === String(number))

type NewOrder = Omit<Order, 'number' | 'payableUntil' | 'cancellableUntil'>

/** The times to pay and to cancel are in seconds. */
export function addOrder(order: NewOrder, { toPay = 15 * 60, toCancel = 30 * 60 } = {}): Order {
  const now = Date.now()
  const added = {
    ...order,
    number: String(240_700_101 + orders.length),
    payableUntil: now + toPay * 1000,
    cancellableUntil: now + toCancel * 1000,
  }
  orders.unshift(added)
  return added
}

export type OrderStage = 'unpaid' | 'preparing' | 'delivered' | 'cancelled'

/** Who doesn't pay in time loses the order. */
export function stageOf({ isCancelled, isDelivered, isPaid, payableUntil }: Order): OrderStage {
  if (isCancelled || (!isPaid && payableUntil <= Date.now())) return 'cancelled'
  if (isDelivered) return 'delivered'
  return isPaid ? 'preparing' : 'unpaid'
}
