/*
 * Turns a tap on more or less into a change of the cart. `validateUpdateQuantity` decides first: a
 * step with a quantity is sent to the cart and tracked, an exceeded limit gives a notice, and a
 * needed choice opens a sheet. `detail` is read once, at the tap, and its `quantityInCart` serves
 * as the quantity before the change until the end.
 */
import { cartNotices } from '@/grocery/base/cart/cart-notices'
import { toCartProduct } from '@/grocery/base/cart/cart-product-mappers'
import {
  showApplyPromotionBottomSheet,
  showSelectProductBottomSheet,
} from '@/grocery/base/cart/new-buyer-sheets'
import { canShowPromotionApplierBottomSheet } from '@/grocery/base/cart/saved-cart'
import { quantityInCart } from '@/grocery/base/cart/saved-cart-totals'
import { updateQuantity } from '@/grocery/base/cart/update-quantity'
import { getTrackingOrderSourceMap } from '@/grocery/base/core/grocery-channel'
import { isActiveNewBuyerPromotion } from '@/grocery/base/goods/new-buyer-promotion'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { toProductNewBuyer } from '@/grocery/base/goods/product-new-buyer'
import { toUpdatedQuantityProduct } from '@/grocery/base/goods/updated-quantity-product'
import { validateUpdateQuantity } from '@/grocery/base/goods/validate-update-quantity'
import { overLimitMessage } from '@/grocery/base/listing/over-limit-message'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import type { PDBloc } from './pd-bloc'
import { pageId, trackFirstUnit, trackStep } from './pd-tracking'

interface Tap {
  isIncrease: boolean
  /** Tells the buyer that the promotion holds for fewer units. */
  onOverLimit: (message: string) => void
}

/** What the product's own buttons do: the first unit, one more, one less. */
export async function changeDetailQuantity(page: PDBloc, { isIncrease, onOverLimit }: Tap): Promise<void> {
  const { detail } = page.state
  if (!detail) return
  const step = validateUpdateQuantity(detail, isIncrease, canShowPromotionApplierBottomSheet)
  if ('quantity' in step) {
    const { quantity } = step
    // A copy, because `track` below still needs the old quantity in `detail`: going from 0 to 1 is
    // a first unit, from 1 to 2 a further step.
    const changed = { ...detail, quantityInCart: quantity }
    const product = { ...toUpdatedQuantityProduct(changed, quantity, page.source.sourceInfo), pageId }
    // Not awaited, so tracking and the notice about the promotion don't wait for the cart.
    void updateQuantity(product, { urlParams: detail.urlParams })
    track(page, detail, quantity)
    // For one unit less this is `false`, so taking units away never brings up the notice.
    const message = isIncrease && overLimitMessage(detail, quantity)
    if (message) onOverLimit(message)
  } else if (step.kind === 'exceededLimit') {
    if (detail.quantity > 0) cartNotices.send({ type: 'error', ...detail.exceededLimitSnackBar })
    else showSnackBar({ type: 'error', message: soldOut, bottomPadding: 66 })
  } else if (step.kind === 'selectProduct') {
    await letChooseProduct(detail)
    // The sheet hands back no quantity, so it is read from the cart. If it equals the old one,
    // nothing was changed for this product and nothing is tracked.
    const quantity = quantityInCart(detail.id)
    if (quantity !== detail.quantityInCart) track(page, detail, quantity)
  }
}

const soldOut = 'Sản phẩm này vừa mới hết hàng bạn nhé.'

/** A new buyer says which product gets the special price. The sheet changes the cart itself. */
async function letChooseProduct(detail: ProductDetail): Promise<void> {
  const candidate = toProductNewBuyer(detail)
  if (isActiveNewBuyerPromotion()) await showApplyPromotionBottomSheet(candidate)
  else await showSelectProductBottomSheet({ currentProduct: toCartProduct(candidate) })
}

function track(page: PDBloc, detail: ProductDetail, quantity: number): void {
  // The old quantity decides, so going from 1 to 0 is a step too. A first unit is reported later,
  // once the source map has come.
  if (detail.quantityInCart > 0) trackStep(page, detail, quantity)
  else void getTrackingOrderSourceMap().then((source) => trackFirstUnit(page, detail, source))
}
