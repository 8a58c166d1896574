import { formatMoneyNoPoint } from '@/common/redeem/code-values'
import { ofBuyer } from '@/common/session/buyer'
import { trackingProductPurchase } from '@/common/tracking/digital-goods/net-core-tracking'
import type { EventParameters } from '@/common/tracking/digital-goods/tracking-delegate'
import { Cubit } from '@/platform/state/cubit'
import type { Choice } from '../frame/checkout'
import type { OrderDetail } from '../orders/order-detail'

/** The order that was made last, with what nobody tells of afterwards: its fees, and what its code was worth. */
export const lastOrdered = ofBuyer(
  new Cubit<{ orderId: string | undefined; choice: Choice } | undefined>(undefined),
)

const choiceOf = ({ id }: OrderDetail): Choice =>
  lastOrdered.state?.orderId === id ? (lastOrdered.state?.choice ?? {}) : {}

/** Tells how a paid order stands; `facts` are what only its service knows of it. */
export function tellPurchase(order: OrderDetail, facts: EventParameters): void {
  const { code } = choiceOf(order)
  const orderDetail = { ...order, createdTime: order.createdAt }
  trackingProductPurchase({ orderDetail }, formatMoneyNoPoint(code?.amount ?? 0), facts)
}

/** The same for goods that come without a seat or a date. A service adds what only it knows of them. */
export function trackGoodsPurchase(order: OrderDetail, more: EventParameters = {}): void {
  const { categoryName = '', providerName = '' } = order
  const { pricePerItem = 0, quantities = 0, priceAfterPromo = 0 } = order
  const before = pricePerItem * quantities
  const name = `${categoryName} ${providerName}`
  tellPurchase(order, {
    ...feesOf(order),
    amount: wholeText(priceAfterPromo),
    total_amount: wholeText(order.totalAmount),
    item_name: name.length < 2 ? 'none' : name,
    prid: order.product ?? 'none',
    price_before_promo: wholeText(pricePerItem),
    prqt: wholeText(quantities),
    amount_before_promo: wholeText(before),
    direct_discount_amount: wholeText(Math.abs(priceAfterPromo - before)),
    direct_discount_rate: wholeText(order.promoRate),
    ...more,
  })
}

/** What the payment cost beside the goods. */
export function feesOf(order: OrderDetail): EventParameters {
  const { quote } = choiceOf(order)
  return { payment_fee: wholeText(quote?.spFee), service_fee: wholeText(quote?.serviceFee) }
}

/** The form in which the event tells amounts. */
export const wholeText = (amount = 0): string => String(Math.trunc(amount))
