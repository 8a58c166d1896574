import { makeTransactionBaseV4, makeTransactionV1 } from '@/common/payment/make-transaction'
import { getPaymentFees } from '@/common/payment/payment-api'
import { getPaymentSourceType } from '@/common/payment/payment-method'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import type { JsonObject } from '@/platform/json/json-object'
import { fail } from '@/platform/result/result'
import type { Checkout, Choice } from '../frame/checkout'
import { amountOf } from './amount-of'
import { isNewCheckout } from './confirm/method-rules'
import { lastOrdered } from './track-goods-purchase'

type Order = Pick<Checkout, 'category' | 'price' | 'product'>
type Fees = Partial<Parameters<typeof getPaymentFees>[0]>

/** What most services answer as `quote`; `more` is what theirs wants to know beside it. */
export const quoteFees = ({ category, price, product }: Order, { method }: Choice, more?: Fees) =>
  getPaymentFees({
    paymentMethod: method && getPaymentSourceType(method),
    category: category.id ?? '',
    categoryGroupId: category.groupId,
    totalAmount: price.total,
    originalAmount: price.original,
    supplierFee: price.supplierFee,
    voucherValue: redeemPayment.state.voucherValue,
    productAliasId: product?.aliasId,
    ...more,
  })

/**
 * What services of tickets answer as `quote`. The first time it also asks what codes know the tickets by, and notes it in
 * the order's `product`.
 */
export async function quoteTickets(
  order: Order & { product: { id?: string } },
  choice: Choice,
  fetchProductId: () => Promise<string | undefined>,
  more?: Fees,
): ReturnType<Checkout['quote']> {
  const { category, product } = order
  const [answer, productId] = await Promise.all([
    quoteFees(order, choice, { categoryGroupId: category.rootGroupId, ...more }),
    // Without it the order can be paid all the same.
    product.id ?? fetchProductId(),
  ])
  if (productId) product.id = productId
  // Without a total nobody knows what the order would cost.
  if (answer.ok && answer.value.totalAmount === undefined)
    return fail({ kind: 'unreadable', error: new TypeError('The total is missing') })
  return answer
}

/**
 * What services answer as `pay`: makes the order at the service's path, by the method and for the amount shown.
 * Categories that are still in the older checkout use `olderPath`, where the service has one.
 */
export async function makeOrder(
  path: string,
  body: JsonObject,
  order: Order,
  choice: Choice,
  olderPath?: string,
): ReturnType<Checkout['pay']> {
  const { category } = order
  const payment = { category, paymentMethod: choice.method, amount: amountOf(choice, order) }
  const priced = { ...body, ...newPricesFor(body, choice) }
  const answer = await (olderPath === undefined || isNewCheckout(category)
    ? makeTransactionBaseV4(path, priced, payment)
    : makeTransactionV1(olderPath, priced, payment))
  if (answer.ok) lastOrdered.update({ orderId: answer.value.orderId, choice })
  return answer
}

/** With the hash of the old fee, a service would refuse its own new prices again. */
const newPricesFor = (
  body: JsonObject,
  { newPrices: { feeHash, totalMarkup } = {} }: Choice,
): JsonObject => ({
  ...(feeHash !== undefined && 'feeHash' in body && { feeHash }),
  ...(totalMarkup !== undefined && 'totalMarkup' in body && { totalMarkup: Math.trunc(totalMarkup) }),
})
