import { ok } from '@/platform/result/result'
import { groceryClient } from '../core/grocery-client'
import { type Cart, CartAnswer, enableProducts, toCart } from './cart-entity'
import { syncQuantity } from './cart-topics'
import { allQuantitiesSent, unsentQuantities } from './quantity-requests'
import { clearProductsSelected, recheckSavedCart } from './saved-cart'
import { checkProductIsSelected, getAmountProductsSelected } from './saved-cart-totals'

interface Options {
  /** Takes the answer over into the saved cart. */
  isSyncSavedCart?: boolean
  sourcePage?: string
}

/** Asks for the buyer's cart. An empty one is an answer without rows. */
export async function fetchCart({ isSyncSavedCart = true, sourcePage = '' }: Options = {}) {
  // The answer doesn't know what the buyer taps from now on, nor what the server couldn't be told.
  const changed = new Set<string>()
  const stop = syncQuantity.listen((change) => change && changed.add(change.id))
  await allQuantitiesSent()
  const query = { version: '1', ...(sourcePage && { source_page: sourcePage }) }
  const answer = await groceryClient.get('/cart', { query, as: CartAnswer })
  stop()
  if (!answer.ok) return answer
  for (const { id } of unsentQuantities()) changed.add(id)

  const cart = toCart(answer.value)
  if (isSyncSavedCart) {
    recheckSavedCart(enableProducts(cart.products), changed)
    if (changed.size === 0 && cart.totalItems < getAmountProductsSelected()) clearProductsSelected()
  }
  return ok(withSelection(cart))
}

const withSelection = (cart: Cart): Cart => ({
  ...cart,
  products: cart.products.map((row) => ({
    ...row,
    isChecked: row.itemType === 'enable' && checkProductIsSelected(row.id),
  })),
})
