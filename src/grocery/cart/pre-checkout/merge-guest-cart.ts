import { buyerChanged } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { mergeCart } from '@/grocery/base/cart/cart-api'
import {
  initProductsSelected,
  savedCart,
  updateProductSelectedQuantity,
} from '@/grocery/base/cart/saved-cart'
import { type SelectedProducts, setProductsSelected } from '@/grocery/base/cart/selected-products'
import { isLogin } from '@/grocery/base/core/buyer'

/** What the buyer had ticked as a guest, until the account has taken the cart over. */
let guestSelection: SelectedProducts | undefined
buyerChanged.listen(() => {
  guestSelection = undefined
})

// Wherever a guest signs in, their cart is to become the account's, with the same products ticked.
let isGuest = !isLogin()
session.user.subscribe(() => {
  const hasSignedIn = isGuest && isLogin()
  isGuest = !isLogin()
  if (!hasSignedIn) return
  guestSelection = savedCart.state.selected
  // Another start of the module reads the account's own selection.
  if (guestSelection.size > 0) setProductsSelected(guestSelection)
  else initProductsSelected()
})

export const hasGuestCart = (): boolean => guestSelection !== undefined

/** False when the account doesn't have the guest's products yet: the next call tries again. */
export function mergeGuestCart(): Promise<boolean> {
  merging ??= merge().finally(() => {
    merging = undefined
  })
  return merging
}

let merging: Promise<boolean> | undefined

async function merge(): Promise<boolean> {
  if (!guestSelection) return true
  if (!(await withSpinner(mergeCart()))) return false
  // A page may have asked for the account's cart meanwhile, in which these were missing.
  for (const [id, entry] of guestSelection)
    if (!savedCart.state.products.has(id)) updateProductSelectedQuantity(id, entry)
  guestSelection = undefined
  return true
}
