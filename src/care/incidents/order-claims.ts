import { bool, int, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { price } from '../base/price'

/* What an order tells of its claims: written by the claim service, and carried along by the order's. */

const Label = record({
  iconUrl: text('icon_url'),
  text: text(),
  backgroundColor: text('background_color'),
  textColor: text('text_color'),
})

const ComboProduct = record({
  name: text('product_name'),
  quantity: int(),
  price: text(),
  labels: list(Label, 'list_label'),
  isGrey: bool('is_gray_out'),
})

const Combo = record({ title: text(), products: list(ComboProduct) })

const Product = record({
  imageUrl: text('ProductImage'),
  name: text('ProductName'),
  quantity: int('Quantity'),
  labels: list(Label, 'list_label'),
  combo: one(Combo, 'client_sourcing_info'),
})
export type ClaimedProduct = Of<typeof Product>

const Claim = record({
  id: int('ClaimId'),
  code: text('ClaimNo'),
  status: int('ClaimStatus'),
  statusText: text('ClaimStatusValue'),
  /** 8 is an incident. */
  type: int('ClaimType'),
  judgement: int('JudgementType'),
  /** What was decided. */
  remedy: text('JudgementTypeValue'),
  denyReason: text('DenyReason'),
  products: list(Product, 'Products'),
  refundAmount: price('BuyerRefundAmount'),
  refundStatus: text('RefundStatus'),
  refundTime: text('RefundTime'),
  refundTo: one(record({ logo: text('Logo'), title: text('Title') }), 'RefundPaymentInfo'),
  /** The order that makes up for it, and when it comes. */
  makeUpOrder: text('SupplementalOrder'),
  makeUpDate: text('SupplementDate'),
})
export type CompactClaim = Of<typeof Claim>

export const OrderClaims = record({ message: text('Message'), claims: list(Claim, 'CompactClaims') })

/** What a claim's card has to tell: the refund, and how it was settled without one. */
export function partsOf({ status, judgement, refundAmount }: CompactClaim) {
  const isJudged = status === 11
  return {
    hasRefund: isJudged && refundAmount > 0,
    isSettled: (isJudged && judgement === 27) || status === 13,
  }
}
