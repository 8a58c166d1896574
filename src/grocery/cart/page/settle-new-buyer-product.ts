import { newUserProducts } from '@/grocery/base/cart/cart-entity'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { fromCartProduct } from '@/grocery/base/cart/cart-product-mappers'
import { showSelectProductBottomSheet } from '@/grocery/base/cart/new-buyer-sheets'
import { syncProductsTotalPrice } from '@/grocery/base/cart/saved-cart'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import {
  isActiveNewBuyerPromotion,
  isApplyNewBuyerPromotion,
  selectNewBuyerProduct,
} from '@/grocery/base/goods/new-buyer-promotion'

type Rows = readonly CartProduct[]

/** The products of which one has yet to be chosen for the new buyer's price; none when that is settled. */
export function unsettledNewBuyerProducts(rows: Rows): Rows {
  const products = newUserProducts(rows)
  if (!isActiveNewBuyerPromotion()) return products.length > 1 ? products : []
  const ticked = products.filter(({ isChecked }) => isChecked)
  return ticked.some(isApplyNewBuyerPromotion) ? [] : ticked
}

/** Lets the buyer choose among these; a single one needs no question. True when the cart has changed with it. */
export function settleNewBuyerProduct(rows: Rows): Promise<boolean> {
  settling ??= settle(rows).finally(() => {
    settling = undefined
  })
  return settling
}

/** Who asks meanwhile waits for the same choice. */
let settling: Promise<boolean> | undefined

async function settle(rows: Rows): Promise<boolean> {
  const [only, ...others] = rows
  if (!only) return false
  if (others.length > 0) {
    const changed = await showSelectProductBottomSheet({ newBuyerProducts: rows, isDismissible: false })
    return isActiveNewBuyerPromotion() ? rows.some(isApplyNewBuyerPromotion) : changed !== undefined
  }
  selectNewBuyerProduct(only.id)
  syncProductsTotalPrice()
  return (await updateQuantity(fromCartProduct(only), { isAtOnce: true }))?.ok ?? false
}
