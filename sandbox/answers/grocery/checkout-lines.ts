/*
 * Turns a checkout request into order lines, prices them and groups them for delivery. linesOf()
 * settles the goods and quantities, costOf() prices a single line, and sectionsOf() sorts the
 * lines into sections, each with delivery days of its own. Quantities come from the shared cart
 * map, so the outcome depends on the cart at the time of the call.
 */
import { toInCartPrices } from '@/grocery/base/goods/to-in-cart-prices'
import { type JsonObject, objectOf } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { deliveryDays } from './checkout-delivery'
import { type Good, goodOf, quantitiesInCart } from './goods'
import { savingPackOf } from './saving-packs'

/** What is ordered: the ticked products of the cart, those of a former order, or those of a saving package. */
export function linesOf({ product_hashes, is_package, req_package, is_from_repurchase }: JsonObject): Lines {
  if (is_package) return savingPackOf(readMap(req_package).package_id).lines
  // A hash is the product id behind a prefix, so 'hash-12' leads to product 12. Hashes without a
  // good are dropped.
  const chosen = readList(product_hashes).flatMap((hash) => goodOf(readText(hash).replace('hash-', '')) ?? [])
  // Only the cart knows how many, and what isn't there can't be ordered.
  const otherwise = is_from_repurchase ? 1 : 0
  // The cart's quantity wins even for a former order; 1 is used there only for goods that the cart
  // lacks.
  return chosen
    .map((good) => ({ good, quantity: quantitiesInCart.get(good.product_id) ?? otherwise }))
    .filter(({ quantity }) => quantity > 0)
}

export type Lines = readonly { good: Good; quantity: number }[]

/** As in the cart: the price tiers, and the full price for what lies beyond them. */
export function costOf(good: Good, quantity: number): number {
  const tiers = readList(readMap(good.promotion_info).promotion_prices).map((tier) => {
    const { price, buy_limit } = readMap(tier)
    return { price: readInt(price), buyLimit: readInt(buy_limit) }
  })
  const units = toInCartPrices(tiers, quantity)
  // If the tiers take 5 of 7 pieces, the other 2 are charged at the full price, which is
  // final_price for a good without tiers.
  const beyond = quantity - units.reduce((sum, tier) => sum + tier.quantity, 0)
  const full = readInt(tiers.length > 0 ? good.price : good.final_price)
  return units.reduce((sum, tier) => sum + tier.price * tier.quantity, beyond * full)
}

export const lineOf = ({ good, quantity }: Lines[number]) => ({
  product_id: good.product_id,
  product_name: good.product_name,
  product_image: good.image,
  hash: good.product_hash,
  price: good.price,
  final_price: good.final_price,
  qty: String(quantity),
  category_id: good.category_id,
  promotion_info: good.promotion_info,
  tracking_internal: good.tracking_internal,
})

/** What comes together: ordinary goods, cold ones, and those that are ordered ahead. */
export function sectionsOf(request: JsonObject, lines: Lines, gifts: readonly JsonObject[]): JsonObject {
  // The conditions exclude one another, so a line lands in exactly one section. Goods ordered
  // ahead are tested first: a cold one goes to '35', not to '3'.
  const groups = [
    { key: '20', daysAhead: 1, isIn: (good: Good) => !isAhead(good) && !good.is_support_cold_storage },
    { key: '3', daysAhead: 1, isIn: (good: Good) => !isAhead(good) && !!good.is_support_cold_storage },
    { key: '35', daysAhead: 7, isIn: isAhead },
  ]
  const sent = readMap(request.req_delivery_products)
  const sections = groups
    .map((group) => ({ ...group, products: lines.filter(({ good }) => group.isIn(good)).map(lineOf) }))
    .filter(({ products }) => products.length > 0)
    .map(({ key, daysAhead, products }, index) => {
      // The day chosen earlier comes back under the section's key, so changing one section leaves
      // the others alone. Gifts join the first section that has products; without lines there is
      // no section to carry them.
      const { chosen, text, times } = deliveryDays(readMap(sent[key]).delivery_timestamp_selected, daysAhead)
      const section = {
        delivery_text: `Nhận hàng <b>${text}</b>`,
        delivery_timestamp_selected: String(chosen),
        delivery_times: times,
        products: index === 0 ? [...products, ...gifts] : products,
        error: key === '3' ? { type: 'info', message: 'Hàng lạnh được giữ trong tủ mát tối đa 24 giờ.' } : {},
      }
      return [key, section] as const
    })
  return objectOf(sections)
}

const isAhead = ({ cart_type }: Good): boolean => cart_type === 'pre_order'
