/*
 * Turns what happens in the cart into tracking calls. One function reports a cart that was read,
 * with all its rows, and the other a changed quantity in a single row.
 */
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { totalCartPrice, totalItems } from '@/grocery/base/cart/saved-cart-totals'
import { trackViewCart, trackViewCartInternal } from '@/grocery/base/tracking/cart-events'
import { trackAddToCart } from '@/grocery/base/tracking/ecommerce-events'
import { trackAdjust } from '@/grocery/base/tracking/product-events'
import { formatCurrencyD } from '@/platform/format/money'
import type { CartState } from './cart-state'

/** The cart has been read. */
export function trackCartLoaded({ loads, products }: CartState, sourcePageId: string): void {
  // Comes from the saved cart's totals, as the amount does, and not from the rows, among which
  // titles stand too.
  const quantity = totalItems()
  // Sent for the first read only, while the internal event below goes out for each: a third read
  // sends just that one.
  if (loads === 1) trackViewCart({ quantity, sourcePageId })
  trackViewCartInternal({
    quantity,
    sourcePageId,
    totalAmount: totalCartPrice(),
    products: products.map((row) => ({
      product_id: row.id,
      price: formatCurrencyD(row.price),
      final_price: row.finalPrice,
      quantity: row.quantityInCart,
      product_url: row.shareLink,
      product_weight: row.weight,
      product_name: row.name,
      product_cate: row.productCate,
      tag: row.tagName,
    })),
  })
}

interface Adjustment {
  isIncrease: boolean
  quantity: number
  /** Of the row in the list, titles counted. */
  position: number
}

export function trackRowAdjust(row: CartProduct, { isIncrease, quantity, position }: Adjustment): void {
  const { id, name, price, finalPrice, trackingInternal } = row
  if (isIncrease) {
    // Only an increase counts as adding to the cart; the adjustment further down is reported in
    // both directions. The discount is per unit: a price of 30.000 and a final price of 25.000
    // give 5.000.
    const item = {
      itemId: id,
      itemName: name,
      itemVariant: trackingInternal?.itemVariant,
      discount: price - finalPrice,
      index: position,
      sourcePageId: 'og_cart',
      price,
      quantity,
    }
    trackAddToCart({ value: finalPrice, items: [item] })
  }
  trackAdjust({ productId: id, pageId: 'og_cart', price, finalPrice, position, quantity, isIncrease })
}
