import { buyerChanged } from '@/common/session/buyer'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { mergeCart } from '@/grocery/base/cart/cart-api'
import { savedCart, updateProductSelectedQuantity } from '@/grocery/base/cart/saved-cart'
import { type SelectedProducts, setProductsSelected } from '@/grocery/base/cart/selected-products'

/** What the buyer had ticked as a guest, until the account has taken the cart over. */
let guestSelection: SelectedProducts | undefined
buyerChanged.listen(() => {
  guestSelection = undefined
})

/** The buyer has just signed in: the guest's cart is to become the account's, with the same products ticked. */
export function keepGuestCart(): void {
  guestSelection = savedCart.state.selected
  // Another start of the module reads the account's own selection.
  setProductsSelected(guestSelection)
}

export const hasGuestCart = (): boolean => guestSelection !== undefined

/** False when the account doesn't have the guest's products yet: the next call tries again. */
export async function mergeGuestCart(): Promise<boolean> {
  if (!guestSelection) return true
  if (!(await withSpinner(mergeCart()))) return false
  // A page may have asked for the account's cart meanwhile, in which these were missing.
  for (const [id, entry] of guestSelection)
    if (!savedCart.state.products.has(id)) updateProductSelectedQuantity(id, entry)
  guestSelection = undefined
  return true
}
