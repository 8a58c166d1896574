import { checkoutClient } from '@/checkout/base/checkout-client'
import { paymentsOf } from '@/checkout/base/open-payments'
import { askPatiently } from '@/common/payment/ask-patiently'
import { buyerLeft, whileBuyerStays, whoseItIs } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { segment } from '@/platform/http/address'
import { createClient } from '@/platform/http/client'
import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail } from '@/platform/result/result'
import { baseAddress } from '@/platform/settings/environment'

/** Where a buyer who pays by transfer sends the money. Labels and values are HTML. */
export const BankTransfer = record({
  title: text('title_transfer'),
  bankLogo: text('bank_logo'),
  bankLabel: text('label_bank_name'),
  bank: text('bank_name'),
  ownerLabel: text('label_owner_account'),
  owner: text('owner_account_name'),
  accountLabel: text('label_bank_account'),
  account: text('bank_account'),
  totalLabel: text('label_grand_total'),
  total: text('value_grand_total'),
  contentLabel: text('label_transfer_content'),
  content: text('transfer_content'),
  guideLabel: text('label_guide_confirm'),
  guide: text('value_guide_confirm'),
})
export type BankTransfer = Of<typeof BankTransfer>

/** An order that becomes one when enough buyers have joined. */
export const GroupBuy = record({
  subTitle: text('subtitle'),
  /** In seconds, when the answer was given. */
  timeLeft: int('time_remain'),
  wanted: int('max_customer'),
  joined: int('current_customer'),
  inviteLink: text('link_invite'),
  inviteLabel: text('label_link_invite'),
})
export type GroupBuy = Of<typeof GroupBuy>

/** What the buyer reads about the order and its payment; nearly all of it is HTML. */
export const OrderSummary = record({
  title: text('title_payment'),
  message: text('message_payment'),
  picture: text('logo_order'),
  numberLabel: text('label_order_code'),
  number: text('value_order_code'),
  methodLabel: text('label_payment_method'),
  method: text('value_payment_method'),
  methodLogo: text('logo_payment_method'),
  methodInfo: text('info_payment_method'),
  totalLabel: text('label_grand_total'),
  total: text('value_grand_total'),
  transfer: maybe.one(BankTransfer, 'bank_transfer_info'),
  groupBuy: maybe.one(GroupBuy, 'order_group_buy'),
})
export type OrderSummary = Of<typeof OrderSummary>

/** What was ordered in one shop. */
export const OrderedShop = record({
  id: int('shop_id'),
  logo: text('shop_logo'),
  name: text('shop_name'),
  icons: list(text()),
  deliveryTime: text('delivery_duration'),
  products: list(
    record({
      id: int('product_id'),
      name: text('product_name'),
      image: text('product_image'),
      attributes: text('product_attribute'),
    }),
  ),
  isFollowed: bool('is_follow'),
})
export type OrderedShop = Of<typeof OrderedShop>

/** What became of an order, in the service's own words. */
export const OrderResult = record({
  orderNumber: text('increment_id'),
  /** The action "is_repayment" pays the order again; others are links. */
  actions: list(record({ label: text(), action: text() })),
  shops: list(OrderedShop, 'order_shop_product_info'),
  payment: one(OrderSummary, 'order_payment_info'),
  tracking: one(
    record({ ecommerce: one(record({ status: text('order_status') }), 'ecommerce_data') }),
    'tracking_data',
  ),
})
export type OrderResult = Of<typeof OrderResult>

/** An order; the rest is what a partner told of its payment. */
export interface OrderQuestion {
  orderNumber: string
  code?: string
  transactionId?: string
  token?: string
}

/** Asks how an order stands; the service may not have heard yet of a payment that the buyer comes from. */
export async function fetchOrderResult(order: OrderQuestion) {
  const payments = paymentsOf(order.orderNumber).filter(({ what }) => what.isBack)
  if (payments.length === 0) return ask(order)
  const isOwn = whoseItIs()
  const answer = await askPatiently(async () => (isOwn() ? ask(order) : buyerLeft), isUnpaid)
  // Nobody else tells how a payment on a web page has ended.
  if (isUnpaid(answer))
    for (const payment of payments) if (payment.what.isOnPage) payment.add({ isUnpaid: true })
  return answer
}

const isUnpaid = (answer: Awaited<ReturnType<typeof ask>>) => answer.ok && offersPayment(answer.value)

export const offersPayment = ({ actions }: OrderResult): boolean =>
  actions.some(({ action }) => action === 'is_repayment')

async function ask({ orderNumber, code, transactionId, token }: OrderQuestion) {
  const answer = await checkoutClient.get(`success/${segment(orderNumber)}`, {
    query: {
      code: code && code !== 'null' ? code : '0',
      ...(token && { token }),
      ...(transactionId && { partner_tx_id: transactionId }),
    },
    as: OrderResult,
  })
  return answer.ok && answer.value.orderNumber === '' ? fail({ kind: 'empty' as const }) : answer
}

/** From now on the buyer sees what the shop has to tell. */
export async function followShop(shopId: number): Promise<boolean> {
  const answer = await feedClient.post('follow', { follower_ids: String(shopId), source: 'app' })
  // The service may have nothing to say.
  return answer.ok || ['empty', 'unreadable'].includes(answer.failure.kind)
}

const feedClient = createClient({
  base: baseAddress('addresses.socialFeed', 'https://social.{env}zorvo.example'),
  headers: () => ({ Authorization: session.user.state?.accessToken }),
  accepts: (status) => status === 200,
  around: whileBuyerStays,
})
