/*
 * Carries a chosen product through the session check, the gift sheet and the order to its
 * confirmation. buyChosen takes address and quantity from the home's state, while orderProduct
 * works from a ready wish. The gift has to be settled before the order is built, because the
 * order's discount depends on it.
 */
import { checkAndDo } from '@/common/session/check-and-do'
import type { Category } from '../../base/catalogue/category'
import { confirm } from '../../base/frame/checkout'
import { fetchProduct } from '../delivery-api'
import type { DeliveryAddress, Gift, Product } from '../delivery-records'
import { deliveryCheckout } from '../order/delivery-checkout'
import { deliveryOrder } from '../order/delivery-order'
import { chooseGift } from '../order/gift-sheet'
import { trackOrder } from '../track-deliveries'
import type { DeliveryHome } from './delivery-home'

interface Wish {
  product: Product
  address: DeliveryAddress
  quantity: number
  /** Whether the buyer chooses a gift; where there are any, if absent. */
  hasGifts?: boolean
}

/** The buyer wants what they have chosen. */
export async function buyChosen(home: DeliveryHome, category: Category, product: Product): Promise<void> {
  const { address, quantity } = home.state
  if (!address) return
  let isLinked = false
  // The callback only sets a flag: orderProduct starts after checkAndDo has settled, and its
  // failure reaches the caller of buyChosen.
  await checkAndDo(() => {
    isLinked = true
  }, category.id)
  if (isLinked) await orderProduct(home, category, { product, address, quantity })
}

/** Leads by the gift to the payment. */
export async function orderProduct(home: DeliveryHome, category: Category, wish: Wish): Promise<void> {
  const { sort } = home
  const { config } = home.state
  const { product, address, quantity, hasGifts = product.hasGifts } = wish
  let gift: Gift | undefined
  if (hasGifts) {
    const { latitude = 0, longitude = 0 } = address
    gift = await chooseGift({
      product,
      quantity: sort.hasQuantity ? quantity : 1,
      note: config?.texts?.giftNote ?? '',
      before: home.state.gift,
      load: () => fetchProduct(sort, product.sku, { latitude, longitude }),
    })
    // Turning back from the sheet ends here, before a gift is stored or an order tracked.
    if (!gift) return
    home.chooseGift(gift)
  } else if (!product.hasGifts && product.discount > 0) gift = product.discountDetail
  const order = deliveryOrder({ sort, category, config, product, address, quantity, gift })
  trackOrder(order)
  await confirm(deliveryCheckout(order))
  // Runs once confirm has resolved, and isn't awaited, so the caller doesn't wait for the refresh.
  void home.refresh()
}
