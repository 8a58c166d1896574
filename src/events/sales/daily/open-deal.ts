import { router } from '@/platform/navigation/router'
import { isSoldOut } from '../../base/products/event-product'
import { countDealClick } from '../../base/products/sale-api'
import type { SaleProduct } from '../sale-products'
import { trackDailySale } from './track-daily-sale'

/** What of a deal's card was tapped. */
export type TapPlace = 'to image' | 'to buy now' | 'to other area'

/** Opens a deal of the daily sale, and has it counted. `product_position` is its place in the list. */
export function openDeal(product: SaleProduct, product_position: number, position: TapPlace): void {
  const { id, productId, promotionPercent, quantity, remain, urlKey } = product
  // The sign over a sold-out picture only opens the product.
  if (position !== 'to image' || !isSoldOut(product))
    trackDailySale('product', {
      position,
      product_id: productId,
      percent_off: promotionPercent,
      sold_quantity: quantity - remain,
      product_position,
    })
  void countDealClick(id)
  if (urlKey !== '') router.showDelay(urlKey)
}
