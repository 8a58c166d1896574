/*
 * Builds from a telco order what the confirming page needs: the price, the summary, the discount
 * lines, the fee quote and the payment itself. Price and product are worked out once and shared by
 * the quote and the order request, so both speak of the same amount. For an offer on sale, a check
 * runs beside it and puts its reason into a Cubit, which the warning on the page watches and the
 * caller gets too. Nothing is requested for payment until pay is called with the buyer's choice.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import { getPaymentSourceType } from '@/common/payment/payment-method'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { BaseCard } from '@/common/ui/kit/base-card'
import { WarningText } from '@/common/ui/kit/warning-messages'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { backTo } from '../../base/frame/back-to'
import type { Checkout, Choice } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import type { BillingInfo } from '../../base/orders/billing-info'
import { isNewCheckout } from '../../base/paying/confirm/method-rules'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { finalPrice } from '../../base/price-list/price-list'
import { refusalOf } from '../flash-sale-api'
import { isOnSale } from '../offers'
import { trackCheckout } from '../track-telco'
import { homeWith, isOfCards, providerKey, type TelcoOrder } from './telco-order'

/** An order as it is confirmed and paid. */
export function telcoCheckout(order: TelcoOrder): Checkout {
  const { category, provider, offer, quantity = 1, isQuick = false } = order
  // Zero stands for an offer without a sale, here and in the request's product_alias_id.
  const saleId = offer.saleId ?? 0
  // Before any discount: two cards of 100,000 make 200,000.
  const original = offer.price * quantity
  const discount = discountOf(order)
  const toPay = {
    category,
    price: { total: original - discount, original, discount },
    product: { id: offer.productId, aliasId: saleId },
  }
  const service = isOfCards(category) ? 'scratch_card' : 'topup'
  // Starts without a reason, so the checkout can be returned before the sale has been checked; the
  // warning appears when the answer comes.
  const refusal = new Cubit<string | undefined>(undefined)
  if (isOnSale(offer)) void refusalOf(saleId).then((reason) => refusal.update(reason))
  return {
    ...toPay,
    goods: isOfCards(category) ? offer.productId : `${offer.productId} ${order.phone}`,
    Summary: withProps(Summary, { order }),
    Extras: withProps(RefusalWarning, { refusal }),
    lines: () => discountLines(order),
    refusal,
    // The fee is worked out from the price that the operator asks.
    quote: (choice) => quoteFees(toPay, choice, { totalAmount: finalPrice(offer) * quantity }),
    // Both paths go to makeOrder, v4 first and v2 last. The body follows the category: quantity is
    // there for cards only, and the older fields only where isNewCheckout says no. Spreading false
    // adds nothing.
    pay: (choice) =>
      makeOrder(
        `topup/v4/${service}`,
        {
          provider: providerKey(provider),
          ...(isOfCards(category) && { quantity }),
          card_id: offer.productId,
          phone: order.phone,
          receiver_name: order.receiverName,
          source: 'zorvo-buyer-android-app',
          feeHash: choice.quote?.feeHash,
          product_alias_id: saleId,
          ...extrasInfo(choice.code?.couponCode),
          ...(!isNewCheckout(category) && olderInfo(choice)),
        },
        toPay,
        choice,
        `topup/v2/${service}`,
      ),
    facts: { price: original, quantity, isQuick },
    trackMethod: (method) => trackCheckout(order, method),
  }
}

/** The older checkout wants to know the method by its name, and by which link the buyer came. */
function olderInfo({ method }: Choice): JsonObject {
  // Read when the buyer pays, not when the checkout is built.
  const { queryParams } = deepLinkBloc.state
  // Every source gets an entry, with an empty string for one that the link didn't carry.
  return {
    paymentMethod: method && getPaymentSourceType(method),
    meta_tracking: Object.fromEntries(sources.map((name) => [name, queryParams[name] ?? ''])),
  }
}

const sources = [
  'source_page_id',
  'source_block_id',
  'source_category_group_id',
  'source_slot_id',
  'source_info',
]

/** In đồng, for all pieces. Some prices tell their discount as a share alone. */
function discountOf({ offer, quantity = 1 }: TelcoOrder): number {
  // Compared with undefined, so a discountPrice of 0 counts as a price too. A price of 100,000
  // with a discountPrice of 97,000 gives 6,000 for two pieces.
  if (offer.discountPrice !== undefined) return (offer.price - offer.discountPrice) * quantity
  // promoRate is a fraction: 0.03 of 100,000 is 3,000 for one piece. Without a promoString there
  // is no discount, whatever the rate.
  return offer.promoString ? offer.price * quantity * offer.promoRate : 0
}

/**
 * Uses the same discountOf as the total, so the line shown and the amount taken off agree.
 */
function discountLines(order: TelcoOrder): readonly BillingInfo[] {
  const { offer } = order
  const discount = discountOf(order)
  if (discount <= 0) return []
  // The amount already has a minus sign, so the label drops its own: "-3%" becomes "Chiết khấu
  // 3%".
  const label = isOnSale(offer) ? 'Giảm giá Flash Sale' : `Chiết khấu ${offer.promoString.replace(/^-/, '')}`
  return [{ type: 'NoneTitle', title: '', details: new Map([[label, `-${formatCurrencyD(discount)}`]]) }]
}

function Summary({ order }: { order: TelcoOrder }) {
  const back = useBackOrExit()
  // A quick order opens the choosing page filled in with this order; any other goes back a step.
  const change = () => (order.isQuick ? void backTo(choiceOf(order)) : back())
  return (
    <BaseCard hasShadow={false} className="p-16 text-14 text-utility-ink">
      <div className="mb-16 flex items-center justify-between">
        <h2 className="font-extrabold text-16">{order.category.name}</h2>
        <button type="button" onClick={change} className="-m-8 p-8 text-info">
          Thay đổi
        </button>
      </div>
      <dl className="flex flex-col gap-12">
        {summaryOf(order).map(([name, value]) => (
          <div key={name} className="flex justify-between gap-16">
            <dt>{name}</dt>
            <dd className="text-right">{value}</dd>
          </div>
        ))}
      </dl>
    </BaseCard>
  )
}

/** Who came to pay at once hasn't seen the page where this is chosen. */
const choiceOf = ({ provider, offer, ...order }: TelcoOrder): string =>
  homeWith({ ...order, provider: provider.id, product: offer.productId, price: offer.price })

/**
 * Rows of name and value, in the order shown. The price is that of one piece before discount.
 * Cards show a quantity and no phone; data adds its capacity and how long it lasts.
 */
function summaryOf({ category, provider, offer, phone, quantity = 1 }: TelcoOrder) {
  const price = ['Mệnh giá', formatCurrencyD(offer.price)] as const
  const operator = ['Nhà mạng', provider.name] as const
  if (isOfCards(category)) return [operator, price, ['Số lượng', quantity]] as const
  const credit = [['Số điện thoại', phone], operator, price] as const
  if (category.id !== 'topup-data') return credit
  return [...credit, ['Dung lượng', offer.capacity], ['Hạn sử dụng', offer.package]] as const
}

/** The sale may be over, or the buyer has had their share. */
function RefusalWarning({ refusal }: { refusal: Cubit<string | undefined> }) {
  // Renders nothing as long as there is no reason. Tapping the warning leads back.
  const message = useBloc(refusal)
  const back = useBackOrExit()
  return message && <WarningText message={message} onTap={back} />
}
