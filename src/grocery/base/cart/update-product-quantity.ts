/*
 * Carries one tap from the stepper to the cart and to tracking. `validateUpdateQuantity` picks the
 * step: a notice once the limit is exceeded, a sheet in which the buyer chooses, or a new quantity
 * that goes to `updateQuantity`. The new quantity isn't returned, so a list has to listen to
 * `syncQuantity` to show it.
 */
import type { ProductEntity } from '../goods/product-entity'
import { toProductNewBuyerEntity } from '../goods/product-new-buyer-entity'
import { sourceInfoWithIndex } from '../goods/tracking-internal-entity'
import { toUpdatedQuantityProduct } from '../goods/updated-quantity-product'
import { validateUpdateQuantity } from '../goods/validate-update-quantity'
import { trackProductAdjust } from '../tracking/product-tracking'
import { cartNotices } from './cart-notices'
import { showApplyPromotionBottomSheet } from './new-buyer-sheets'
import { canShowPromotionApplierBottomSheet } from './saved-cart'
import { updateQuantity } from './update-quantity'

interface Tap {
  product: ProductEntity
  isIncrease: boolean
  /** In its list, from 0. */
  position: number
  pageId: string
  sourcePageId: string
}

/** What a tap on a stepper does, for lists that hear of the new quantity like all others, by `syncQuantity`. */
export async function updateProductQuantity({ isIncrease, ...place }: Tap): Promise<void> {
  const { product, position, pageId } = place
  const track = (quantity: number) => trackProductAdjust({ ...place, isIncrease, quantity })
  const step = validateUpdateQuantity(product, isIncrease, canShowPromotionApplierBottomSheet)

  if (step.kind === 'exceededLimit') cartNotices.send({ type: 'info', ...product.exceededLimitSnackBar })
  if (step.kind === 'selectProduct') {
    const chosen = await showApplyPromotionBottomSheet(toProductNewBuyerEntity(product))
    // A sheet that gives nothing back, or the same quantity as before, isn't tracked: going from 2
    // to 2 is no adjustment.
    if (chosen && chosen.quantityInCart !== product.quantityInCart) track(chosen.quantityInCart)
  }
  if ('quantity' in step) {
    const sourceInfo = sourceInfoWithIndex(product.trackingInternal, position)
    const update = toUpdatedQuantityProduct(product, step.quantity, sourceInfo)
    // Not awaited, since it completes only after the server's answer; the tap is tracked at once,
    // even if the quantity is refused later.
    void updateQuantity({ ...update, pageId, tag: 'saved_cart' })
    track(step.quantity)
  }
}
