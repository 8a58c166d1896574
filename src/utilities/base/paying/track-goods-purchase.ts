import type { ProductFee } from '@/common/payment/fees'
import { ofBuyer } from '@/common/session/buyer'
import { trackingProductPurchase } from '@/common/tracking/digital-goods/net-core-tracking'
import type { EventParameters } from '@/common/tracking/digital-goods/tracking-delegate'
import { Cubit } from '@/platform/state/cubit'
import type { OrderDetail } from '../orders/order-detail'

interface QuotedOrder {
  orderId: string | undefined
  fee: ProductFee | undefined
}

/** The order that was made last, with the fees that nobody tells of afterwards. */
export const lastQuoted = ofBuyer(new Cubit<QuotedOrder | undefined>(undefined))

/** Goods were paid. A service adds what only it knows of them. */
export function trackGoodsPurchase(order: OrderDetail, more: EventParameters = {}): void {
  const { categoryName = '', providerName = '' } = order
  const { pricePerItem = 0, quantities = 0, priceAfterPromo = 0 } = order
  const before = pricePerItem * quantities
  const name = `${categoryName} ${providerName}`
  trackingProductPurchase({ orderDetail: { ...order, createdTime: order.createdAt } }, 0, {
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
export function feesOf({ id }: OrderDetail): EventParameters {
  const fee = lastQuoted.state?.orderId === id ? lastQuoted.state?.fee : undefined
  return { payment_fee: wholeText(fee?.spFee), service_fee: wholeText(fee?.serviceFee) }
}

/** The form in which the event tells amounts. */
export const wholeText = (amount = 0): string => String(Math.trunc(amount))
