import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { trackCartRemoveButton, trackViewCartRemovePopup } from '@/grocery/base/tracking/cart-events'
import type { CartBloc } from '../cart-bloc'
import { lostOffer } from '../cart-rows'

/** Takes a product out of the cart, if the buyer means it. Rewards go without a question. */
export async function removeProduct(cart: CartBloc, product: CartProduct): Promise<void> {
  const { itemType, campaignId = -1 } = product
  if (itemType === 'promotion') return cart.add({ kind: 'DeleteProductPromotionEvent', campaignId })

  trackViewCartRemovePopup()
  const remove = () => cart.add({ kind: 'UpdateQuantityEvent', product, quantity: 0 })
  // The cart asks a question of its own then.
  if (lostOffer(cart.state.products, product, { quantityInCart: 0 })) return remove()
  const answer = await showActionDialog({
    title: 'Xác nhận',
    message: 'Xóa sản phẩm khỏi giỏ hàng?',
    labelNegative: 'Bỏ qua',
    labelPositive: 'Xóa',
  })
  if (answer === 'positive') void remove()
  trackCartRemoveButton({ buttonName: answer === 'positive' ? 'remove' : 'back' })
}
