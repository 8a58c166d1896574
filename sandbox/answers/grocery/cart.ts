/*
 * Answers the grocery's cart requests with msw handlers over one shared map, quantitiesInCart,
 * from product id to quantity. Writing goes mostly through change(), which either updates the map
 * and returns the new amounts or returns a refusal text. Reading goes through lines(), which joins
 * the map with the goods and feeds the cart, its total and the removal of sold-out lines. The new
 * buyer's choice, the decided campaigns and the flag for the unpaid order live in module
 * variables, so a request sees what earlier ones left behind.
 */
import { http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readBool, readInt, readList, readMap } from '@/platform/json/readers'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { rewardsFor } from './cart-rewards'
import { ogAnswer, ogRefusal } from './core'
import { findGoods, type Good, goodOf, quantitiesInCart } from './goods'
import { type Order, orders, stageOf } from './order-store'
import { addUnpaidOrder } from './sample-orders'

/** The product for which the buyer gets the new buyer's price. */
let newBuyerChoice = ''

/** What the sample buyer has put into the account's cart on another phone: it comes with the first login. */
const onOtherPhone = new Map([[idOf('Trứng gà'), 1]])

// Sold out since the buyer chose it.
quantitiesInCart.set(idOf('Nấm rơm'), 1)

export default [
  http.get('*/api/v1/cart', () => ogAnswer(cart())),

  http.post('*/api/v1/cart', async ({ request }) => {
    const { item } = readMap(await request.json())
    const update = change(readMap(item))
    return typeof update === 'string' ? ogRefusal(update) : ogAnswer(update)
  }),

  http.post('*/api/v1/cart/multi', async ({ request }) => {
    const { items } = readMap(await request.json())
    // Items are applied one after the other, and an accepted one is in the cart at once: if the
    // second of three is refused, the first and third stay changed. The answer then lists those
    // two and carries the text of the first refusal alone.
    const updates = readList(items).map((item) => change(readMap(item)))
    return ogAnswer({
      items: updates.filter((update) => typeof update !== 'string'),
      warning_message: updates.find((update) => typeof update === 'string') ?? '',
    })
  }),

  http.post('*/api/v1/cart/merge', () => {
    // Adds to what is already there: with 2 in the cart and 1 from the other phone, the line ends
    // at 3. The map is emptied afterwards, or a second merge would add the same again.
    for (const [id, quantity] of onOtherPhone)
      quantitiesInCart.set(id, (quantitiesInCart.get(id) ?? 0) + quantity)
    onOtherPhone.clear()
    return ogAnswer({})
  }),

  http.post('*/api/v1/cart/verify-products-checkout', async ({ request }) =>
    ogAnswer(verification(readMap(await request.json()))),
  ),

  http.get('*/api/v1/cart/action/:key', ({ params: { key } }) => {
    // The key is the value of the button in the sold-out popup of verification(), so the two texts
    // have to stay the same.
    if (key !== 'remove-unavailable') return ogRefusal('Thao tác này không còn hiệu lực')
    for (const { id } of lines().filter(({ good }) => inStock(good) === 0)) quantitiesInCart.delete(id)
    return ogAnswer({ is_load_cart: true, is_load_cart_total: true, is_to_checkout: false })
  }),

  http.post('*/api/v1/reward-cart-new', async ({ request }) => {
    const asked = readMap(await request.json())
    // Runs before withSuggestion(), so that a campaign named in this very request already counts
    // as decided and gets no suggestion.
    for (const choice of readList(asked.promotion_product_selected))
      decided.add(readInt(readMap(choice).campaign_id))
    return ogAnswer(withSuggestion(rewardsFor(asked)))
  }),

  http.get('*/api/v1/lucky-wheel/cart-info', () =>
    ogAnswer({
      type: 'lucky_wheel',
      image: emoji('ferris-wheel'),
      remind_message: 'Mua thêm <b>remind_money</b> để nhận 1 lượt quay may mắn',
      success_message: 'Bạn có <b>1 lượt quay may mắn</b> sau khi đặt hàng',
      need_nmv_order_amount: '200000',
    }),
  ),

  http.get('*/api/v1/cart/awaiting-payment-orders', () => {
    // Returns before the flag is touched, so a visit without a login doesn't use up the sample
    // order.
    if (!hostState.state.user) return ogAnswer({ awaiting_payment_orders: [] })
    if (!isOrderForgotten) addUnpaidOrder({ toPay: 15 * 60 })
    isOrderForgotten = true
    const unpaid = orders.filter((order) => stageOf(order) === 'unpaid')
    return ogAnswer({ awaiting_payment_orders: unpaid.map(awaitingPayment) })
  }),
]

/** The sample buyer hasn't paid an order, and finds it in the first cart. */
let isOrderForgotten = false

interface Line {
  id: string
  good: Good
  quantity: number
}

/**
 * Built anew from the map at each call. An id that goodOf() doesn't know is left out without an
 * error, and so is a quantity of zero or less.
 */
function lines(): readonly Line[] {
  return [...quantitiesInCart].flatMap(([id, quantity]) => {
    const good = goodOf(id)
    return good && quantity > 0 ? [{ id, good, quantity }] : []
  })
}

/**
 * A sold-out line adds 0 but stays in the cart. Goods that the station can't keep do count, as
 * they are in stock.
 */
const total = () =>
  lines().reduce((sum, { good, quantity }) => sum + (inStock(good) > 0 ? totalOf(good, quantity) : 0), 0)

function cart() {
  const all = lines()
  const sold = all.filter(({ good }) => inStock(good) > 0)
  const cold = sold.filter(({ good }) => !fitsStation(good))
  const ordinary = sold.filter(({ good }) => fitsStation(good))
  return {
    available_products: ordinary.map(inCart),
    unavailable_products_fridge: cold.map(inCart),
    unavailable_products: all.filter(({ good }) => inStock(good) === 0).map(inCart),
    total_price: String(total()),
    total_items: String(sold.reduce((sum, { quantity }) => sum + quantity, 0)),
    unavailable_products_message: 'Điểm nhận hàng này chưa có tủ phù hợp cho các sản phẩm dưới đây',
    unselected_products_message: 'Vui lòng chọn ít nhất 1 sản phẩm để đặt hàng',
    cart_title: '',
  }
}

/** A line in the form of the cart, which names some things otherwise than lists do. */
function inCart({ good, quantity }: Line): JsonObject {
  const { image, label_view, offers_info, ...same } = good
  // The spread comes first so that quantity below can replace the good's own: it becomes the stock
  // as a text, while the number of pieces chosen goes to quantity_in_cart.
  return {
    ...same,
    image_url: image,
    quantity: String(inStock(good)),
    quantity_in_cart: String(quantity),
    labels: readMap(label_view).list,
    is_pre_order: good.cart_type === 'pre_order',
    is_support_freezer: isFrozen(good),
    product_type: good.is_support_cold_storage ? '1' : '0',
    ...(offers_info !== undefined && { offers_info: withConstraint(readMap(offers_info), good) }),
  }
}

const withConstraint = (offer: JsonObject, good: Good) => ({
  ...offer,
  label: 'Chọn thêm 1 món <b>giảm 50%</b>',
  label_not_achieved: 'Mua từ 100.000đ để có ưu đãi',
  images: ['cookie', 'glass-of-milk', 'egg'].map((name) => emoji(name, { background: '#F5F5F5' })),
  limit_image: 2,
  constraint: { ...readMap(offer.constraint), product_constraint_ids: [good.product_id] },
})

/** Changes a line; a text says why that isn't possible. */
function change({ product_id, quantity, is_apply_priority_promotion }: JsonObject): JsonObject | string {
  const good = goodOf(product_id)
  if (!good) return 'Sản phẩm không còn được bán'
  const { product_id: id, product_hash: hash, cart_type, price, final_price } = good
  const wanted = readInt(quantity)
  const before = quantitiesInCart.get(id) ?? 0
  const most = inStock(good)
  // Only a rise is held against the stock. With 2 in stock and 4 in the cart, going down to 3 is
  // accepted although 3 is still too many, while going up to 5 is refused.
  if (wanted > before && wanted > most) return `Rất tiếc, ${good.product_name} chỉ còn ${most} sản phẩm`
  // No page knows of this limit.
  if (wanted > 5 && id === idOf('Miếng rửa chén')) return 'Mỗi khách được mua tối đa 5 bộ miếng rửa chén'

  // Stands after the refusals, so a refused change leaves the former choice, and before the
  // amounts below, because totalOf() reads it. One product holds the choice at a time.
  if (readBool(is_apply_priority_promotion)) newBuyerChoice = id
  if (wanted > 0) quantitiesInCart.set(id, wanted)
  else quantitiesInCart.delete(id)
  return {
    hash,
    product_id: id,
    quantity: String(wanted),
    previous_qty: String(before),
    total_amount: String(totalOf(good, wanted)),
    total_amount_change: String(totalOf(good, wanted) - totalOf(good, before)),
    product_type: good.is_support_cold_storage ? '1' : '0',
    cart_type,
    price,
    final_price,
    promotion_info: good.promotion_info,
  }
}

/** The price tiers, and the full price for what lies beyond them. */
function totalOf(good: Good, quantity: number): number {
  const tiers = readList(readMap(good.promotion_info).promotion_prices).map(readMap)
  const isOther = good.cart_type === 'first_shopper_type' && newBuyerChoice !== good.product_id
  let left = quantity
  let sum = 0
  // Tiers are used up in their order. With 2 pieces at 10,000, 3 at 12,000 and a price of 15,000,
  // 6 pieces cost 20,000 + 36,000 + 15,000 = 71,000. A first-shopper product that isn't the new
  // buyer's choice skips the first tier: 36,000 + 45,000 = 81,000.
  for (const { price, buy_limit } of isOther ? tiers.slice(1) : tiers) {
    const units = Math.min(left, readInt(buy_limit))
    sum += units * readInt(price)
    left -= units
  }
  // Asks the full list of tiers, not the shortened one: a product whose single tier was skipped is
  // charged at price, and final_price counts only where there are no tiers.
  return sum + left * readInt(tiers.length > 0 ? good.price : good.final_price)
}

/** Somebody else is just buying one of the last crabs: the list still offers it. */
const inStock = (good: Good) =>
  good.product_id === idOf('Cua thịt') ? readInt(good.quantity) - 1 : readInt(good.quantity)

const isFrozen = (good: Good) => good.product_name.startsWith('Kem ')

/** Few stations keep cold things, and none keeps ice cream. */
const fitsStation = (good: Good) =>
  !isFrozen(good) &&
  (!good.is_support_cold_storage || readBool(hostState.state.grelbyStation.is_support_cold_storage))

function verification({ is_pre_order, products_client }: JsonObject): JsonObject {
  const chosen = readList(products_client).flatMap((line) => goodOf(readMap(line).product_id) ?? [])
  // Ordering ahead comes first, so with it the sold-out popup doesn't appear even if a chosen
  // product is gone. When neither applies, popup is false.
  const popup = readBool(is_pre_order)
    ? {
        type: 'popup',
        title: 'Đơn hàng có sản phẩm đặt trước',
        message: 'Các sản phẩm <b>đặt trước</b> sẽ được giao sau. Bạn có muốn đặt chung không?',
        action: [
          { label: 'Đặt chung', value: 'go-to-checkout', position: '1' },
          { label: 'Xem lại giỏ', value: 'back-to-cart', position: '2' },
        ],
      }
    : chosen.some((good) => inStock(good) === 0) && {
        type: 'update',
        title: 'Một số sản phẩm đã hết hàng',
        message: 'Bạn có muốn xoá các sản phẩm này khỏi giỏ hàng không?',
        action: [{ label: 'Xoá sản phẩm', value: 'remove-unavailable', position: '1' }],
      }
  // Only a popup makes the check fail; a product with 4 left gets its message while is_success
  // stays '1'.
  return {
    is_success: popup ? '0' : '1',
    cart_popup: popup || {},
    cart_product_messages: chosen
      .filter((good) => inStock(good) < 5)
      .map((good) => ({ hash: good.product_hash, messages: [`Chỉ còn ${inStock(good)} sản phẩm`] })),
  }
}

/** As long as the buyer hasn't decided about a product for less, the cart suggests one. */
function withSuggestion<T extends ReturnType<typeof rewardsFor>>(answer: T): T {
  // Takes at most one offer, the first that fits. Marking it doesn't make it decided, so it is
  // suggested again until a request names its campaign.
  const offer = answer.rewards.find(
    ({ type, is_enabled, unreceived, campaign_id, products }) =>
      type === 3 &&
      is_enabled &&
      !unreceived &&
      !decided.has(campaign_id) &&
      !products.some(({ is_selected }) => is_selected),
  )
  if (!offer) return answer
  const products = offer.products.map((product, place) => ({ ...product, is_selected: place === 0 }))
  return {
    ...answer,
    rewards: answer.rewards.map((reward) => (reward === offer ? { ...reward, products } : reward)),
  }
}

/** The campaigns from which the buyer has taken something before. */
const decided = new Set<number>()

const awaitingPayment = ({ number, grandTotal, lines, payableUntil }: Order) => ({
  badge_order_status: { text: 'Chờ thanh toán', text_color: '#EE6C0E', background_color: '#FFF3E0' },
  remaining_time: String(Math.ceil((payableUntil - Date.now()) / 1000)),
  remaining_time_text: 'Thanh toán trong',
  order_payment_info: [
    { label: 'Mã đơn hàng', value: `<b>${number}</b>` },
    { label: 'Cần thanh toán', value: `<b>${formatCurrencyD(grandTotal)}</b>` },
  ],
  product_images: lines.map(({ good }) => good.image),
  button: { label: 'Thanh toán', deep_link: `/grelby/repayment?order_number=${number}` },
})

/**
 * Has to stay a function declaration: it is called while the module loads, above this place. A
 * name that finds several goods gives the first.
 */
function idOf(name: string): string {
  return findGoods(name)[0]?.product_id ?? ''
}
