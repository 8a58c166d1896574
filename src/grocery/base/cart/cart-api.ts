/*
 * Sends the cart's requests to the grocery services and turns the answers into results that the
 * caller checks with `ok`. The check before the checkout is the heaviest: it waits until all
 * quantities are sent, then posts the products together with the station and any gifts.
 * `clientProduct` and `clientPromotion` rename the members of a line for that body. The other
 * calls send at most a key and a version, and `mergeCart` narrows its answer to a boolean.
 */
import { session } from '@/common/session/session'
import { segment } from '@/platform/http/address'
import { readBool } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { fail, mapResult } from '@/platform/result/result'
import {
  GroceryEnvelope,
  groceryDataClient,
  groceryStatusClient,
  wholeGroceryClient,
} from '../core/grocery-client'
import { rows } from '../goods/product-fields'
import type { CartProduct, CartPromotionInfo } from './cart-product'
import { CartAction, CartOrderPaymentEntity, CartVerifyCheckout, LWCartInfo } from './cart-records'
import { allQuantitiesSent } from './quantity-requests'
import { getClientSelectedProducts, isContainBothNormalAndPreOrderProduct } from './saved-cart-totals'

interface VerifyCheckout {
  /** What the buyer is about to order; the ticked products when absent. */
  products?: readonly CartProduct[]
  /** Chosen gifts, as the caller got them. */
  promotionBuyAGiveB?: readonly unknown[]
  urlParams?: string
}

/** Asks the server whether the products can be ordered like this. It has to know all quantities first. */
export async function verifyProductsCheckout({
  products,
  promotionBuyAGiveB = [],
  urlParams = '',
}: VerifyCheckout = {}) {
  // When the quantities can't all be sent, no check is posted, and the caller gets this failure
  // instead of an answer about an outdated cart.
  if (!(await allQuantitiesSent())) return fail({ kind: 'unreachable' as const })
  const station = session.grelbyStation.state
  // An empty `products` list is sent as it is; only leaving it out brings in the ticked products.
  // Without a station the cold storage flag is null and `stationCode` is left out.
  const body = {
    is_station_support_cold_storage: station ? readBool(station.isSupportColdStorage) : null,
    is_pre_order: isContainBothNormalAndPreOrderProduct(),
    products_client: (products ?? getClientSelectedProducts()).map(clientProduct),
    ...(station?.code && { stationCode: station.code }),
    version: 4,
    promotion_buy_a_give_b: promotionBuyAGiveB,
    ...(urlParams && { url_params: urlParams }),
  }
  // A result that is `ok` only means that the server answered. Whether the buyer must decide
  // something first is told by `popupType` of its `cartPopup`.
  return groceryDataClient.post('/cart/verify-products-checkout', body, {
    as: CartVerifyCheckout,
  })
}

/** Runs what stands behind a popup's button. */
export const fetchCartActions = (actionKey: string) =>
  groceryDataClient.get(`/cart/action/${segment(actionKey)}`, {
    query: { version: 1 },
    as: CartAction,
  })

export const fetchLWCartInfo = () => groceryStatusClient.get('/lucky-wheel/cart-info', { as: LWCartInfo })

/**
 * The orders sit under a key of the answer, so a record with one member reads them and `mapResult`
 * unwraps the list.
 */
export async function fetchWaitingForPaymentOrders() {
  const orders = record({ orders: rows(CartOrderPaymentEntity, 'awaiting_payment_orders') })
  const answer = await groceryStatusClient.get('/cart/awaiting-payment-orders', { as: orders })
  return mapResult(answer, ({ orders }) => orders)
}

/** Puts what the buyer chose before the login into the account's cart; false when that failed. */
export async function mergeCart(): Promise<boolean> {
  const answer = await wholeGroceryClient.post('/cart/merge', undefined, { as: GroceryEnvelope })
  // The request can succeed while the merge is refused: status '0' counts as a failure, too.
  return answer.ok && answer.value.status !== '0'
}

/**
 * `quantity` changes its meaning here: in a line that the server tells it is the stock, read into
 * `inStock`, while this body carries the units in the cart.
 */
const clientProduct = (line: CartProduct) => ({
  product_name: line.name,
  product_id: line.id,
  price: line.price,
  final_price: line.finalPrice,
  quantity: line.quantityInCart,
  product_hash: line.hash,
  is_support_cold_storage: line.isSupportColdStorage,
  is_pre_order: line.isPreOrder,
  product_type: line.productType,
  cart_type: line.cartType,
  ...(line.promotionInfo && { promotion_info: clientPromotion(line.promotionInfo) }),
})

const clientPromotion = (promotion: CartPromotionInfo) => ({
  buy_limit: promotion.buyLimit,
  buy_limit_remain: promotion.buyLimitRemain,
  end_at: promotion.endAt,
  label_image: promotion.labelImage,
  promotion_id: promotion.promotionId,
  slot_id: promotion.slotId,
  start_at: promotion.startAt,
  subsidy_amount: promotion.subsidyAmount,
  subsidy_code: promotion.subsidyCode,
})
