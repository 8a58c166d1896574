import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import { logEvent, shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'
import type { SaleProduct } from './sale-api'

/* What analytics hear of the sale. */

export const trackSaleHome = (category: string, link: string) => trackingDigitalCategory(category, link)

export const trackProduct = (product: SaleProduct) => logEvent('digital_product1k_detail', factsOf(product))

export const trackBuying = (product: SaleProduct) =>
  logEvent('digital_product1k_detail_buynow', factsOf(product))

const factsOf = ({ id, originalPrice, price }: SaleProduct) => ({
  sku: id,
  original_price: originalPrice,
  price,
  user_id: shopUserId() ?? '',
  source: deepLinkBloc.state.queryParams.ref ?? '',
})
