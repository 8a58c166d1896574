import { isLastSectionProduct } from '@/grocery/base/orders/checkout-info-entity'
import type { CheckoutProduct } from '@/grocery/base/orders/checkout-product'
import { getProductDetail } from '../../delivery/get-product-detail'
import { showProductDetailBottomSheet } from '../../delivery/show-product-detail-bottom-sheet'
import type { CheckoutBloc } from '../checkout-bloc'
import { trackQuantityAdjust } from '../checkout-tracking'

/** Shows a product of the order, and changes its quantity. */
export async function editProduct(checkout: CheckoutBloc, line: CheckoutProduct): Promise<void> {
  const answer = await checkout.busy.during(getProductDetail(line.id))
  // Without it there is nothing to decide about.
  if (!answer.ok || checkout.isDisposed) return
  const { checkoutInfo: info = {} } = checkout.state
  const isLastProduct = isLastSectionProduct(info)
  const productDetail = { ...answer.value, quantityInCart: line.quantity }
  const quantity = await showProductDetailBottomSheet({ productDetail, isLastProduct })
  if (quantity === undefined) return
  const { productHash: hash, price, finalPrice, cartType, isSupportColdStorage } = productDetail
  trackQuantityAdjust({
    productId: line.id,
    quantity,
    action: quantity > 0 ? 'confirm' : isLastProduct ? 'remove_all' : 'remove',
    price,
    finalPrice,
    stationCode: info.stationInfo?.stationCode ?? '',
  })
  await checkout.updateProductQuantity(
    {
      id: line.id,
      hash,
      quantityInCart: quantity,
      cartType,
      finalPrice,
      prices: [],
      isFridgeProduct: isSupportColdStorage,
      isPreOrder: cartType === 'pre_order',
      productType: 0,
    },
    { isLast: isLastProduct },
  )
}
