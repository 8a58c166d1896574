/*
 * Turns one tap on a stepper into a cart change, a notice, a dialog or a sheet. The age check
 * comes first, then validateUpdateQuantity says which of these follows. Accepted taps, and
 * confirmed ones for goods that are sold out for now, share the local change function, which
 * tracks, updates the cart and may tell of an offer's limit. Where the buyer chooses in a sheet,
 * only the tracking is left to do here.
 */
import { loadedHere } from '@/platform/navigation/loaded-here'
import { clearUnavailableCampaign } from '../cart/buy-together'
import { cartNotices } from '../cart/cart-notices'
import { toCartProduct } from '../cart/cart-product-mappers'
import { showApplyPromotionBottomSheet, showSelectProductBottomSheet } from '../cart/new-buyer-sheets'
import { canShowPromotionApplierBottomSheet } from '../cart/saved-cart'
import { updateQuantity } from '../cart/update-quantity'
import { checkOver18 } from '../dialogs/check-over-18'
import { isActiveNewBuyerPromotion } from '../goods/new-buyer-promotion'
import type { ProductEntity } from '../goods/product-entity'
import { toProductNewBuyer } from '../goods/product-new-buyer'
import { sourceInfoWithIndex } from '../goods/tracking-internal'
import { toUpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { validateUpdateQuantity } from '../goods/validate-update-quantity'
import { trackProductAdjust } from '../tracking/product-tracking'
import type { ListingPlace } from './listing-place'
import { openSimilarProducts } from './listing-sheets'
import { overLimitMessage } from './over-limit-message'

interface Tap {
  product: ProductEntity
  isIncrease: boolean
  /** Of the product in its list, from 0. */
  position: number
  place: ListingPlace
  /** Tells the buyer that a promotion holds for fewer units: `useOverLimitPromoDialog()`. */
  onOverLimit?: (message: string) => void
}

/**
 * What a tap on a stepper does, in every list: it asks what has to be asked, then changes the cart. Lists hear of the
 * new quantity by `syncQuantity`, this one like all others.
 */
export async function changeQuantity({
  product,
  isIncrease,
  position,
  place,
  onOverLimit,
}: Tap): Promise<void> {
  // Taking units away never waits for this check. When it isn't passed, the tap ends before
  // anything is tracked or changed.
  if (isIncrease && !(await checkOver18(product, { isAddToCart: true }))) return

  const track = (quantity: number) =>
    trackProductAdjust({ ...place, product, position, isIncrease, quantity })
  const change = (quantity: number) => {
    track(quantity)
    // A copy with the new quantity, because the limit message below has to judge the product as it
    // is after the tap.
    const changed = { ...product, quantityInCart: quantity }
    const sourceInfo = sourceInfoWithIndex(product.trackingInternal, position)
    const { pageId, tag } = place
    // Not awaited, so the limit message doesn't have to wait for the cart.
    void updateQuantity(
      { ...toUpdatedQuantityProduct(changed, quantity, sourceInfo), pageId, tag },
      { urlParams: product.urlParams },
    )
    clearUnavailableCampaign(product.offersInfo)
    // False when units are taken away, so only adding can bring up the message.
    const message = isIncrease && overLimitMessage(changed, quantity)
    if (message) onOverLimit?.(message)
  }

  const step = validateUpdateQuantity(product, isIncrease, canShowPromotionApplierBottomSheet)
  switch (step.kind) {
    case 'accepted':
      return change(step.quantity)
    case 'exceededLimit':
      return cartNotices.send({ type: 'error', ...product.exceededLimitSnackBar })
    case 'selectProduct': {
      const quantity = await quantityAfterChoice(product)
      // An unchanged quantity means that there is nothing to track. If 2 became 3 in the sheet,
      // track(3) runs, but not change(3), which would update the cart a second time.
      return quantity === product.quantityInCart ? undefined : track(quantity)
    }
    case 'tempSoldOut': {
      const action = await loadedHere(import('../dialogs/show-product-popup'), (dialog) =>
        dialog.showProductPopup(step.popup),
      )
      // Without an action neither comparison holds, and the cart stays as it was.
      if (action?.value === '') change(step.quantity)
      if (action?.value === 'choose-similar-product') await openSimilarProducts(action.metadata.params, place)
    }
  }
}

/** Lets a new buyer say which product gets the special price: the sheet changes the cart itself. */
async function quantityAfterChoice(product: ProductEntity): Promise<number> {
  const candidate = toProductNewBuyer(product)
  // The first sheet answers with a single product, the second with cart lines, among which this
  // product is found by its id. When a sheet gives nothing back, or the product isn't in the
  // lines, the old quantity is returned, which the caller reads as no change.
  if (isActiveNewBuyerPromotion())
    return (await showApplyPromotionBottomSheet(candidate))?.quantityInCart ?? product.quantityInCart
  const lines = await showSelectProductBottomSheet({ currentProduct: toCartProduct(candidate) })
  return lines?.find(({ id }) => id === product.id)?.quantity ?? product.quantityInCart
}
