import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import type { SaleProduct } from '../sale-products'

/** Tells analytics of something on the daily sale's page: "deal_page_" and its name. */
export const trackDailySale = (what: string, more: Readonly<Record<string, unknown>> = {}): void =>
  trackingFirebaseEvent(`deal_page_${what}`, { deal_type: '4', ...more })

/** What of a deal's card was tapped. */
export type TapPlace = 'to image' | 'to buy now' | 'to other area'

export const trackDealTap = (
  { productId, promotionPercent, quantity, remain }: SaleProduct,
  product_position: number,
  position: TapPlace,
): void =>
  trackDailySale('product', {
    position,
    product_id: productId,
    percent_off: Math.trunc(promotionPercent),
    sold_quantity: quantity - remain,
    product_position,
  })
