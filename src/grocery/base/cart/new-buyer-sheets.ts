import { openPage } from '@/grocery/base/grocery-pages'
import type { ProductNewBuyer } from '../goods/product-new-buyer'
import type { CartProduct } from './cart-product'
import type { AddMultiProductData } from './quantity-requests'

/*
 * The sheets in which a new buyer says which product gets the special price. They change the cart themselves.
 */

interface SelectProduct {
  /** Among these; the cart's own products for new buyers when absent. */
  newBuyerProducts?: readonly CartProduct[]
  /** The one that the buyer is about to take. */
  currentProduct?: CartProduct
  isDismissible?: boolean
}

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    BottomSheetPromotionApplier: { arguments: { product: ProductNewBuyer }; result: CartProduct }
    BottomSheetSelectProduct: { arguments: SelectProduct; result: readonly AddMultiProductData[] }
  }
}

/** Answers the product with its new quantity, or nothing when the buyer has turned back. */
export const showApplyPromotionBottomSheet = (product: ProductNewBuyer): Promise<CartProduct | undefined> =>
  openPage('BottomSheetPromotionApplier', { product })

/** Answers the lines that the choice has changed, if any. */
export const showSelectProductBottomSheet = (
  choice: SelectProduct = {},
): Promise<readonly AddMultiProductData[] | undefined> =>
  openPage('BottomSheetSelectProduct', choice, { dismissible: choice.isDismissible ?? true })
