import { formFields } from '@/common/services/shell-client'
import { session } from '@/common/session/session'
import { bool, int, list, maybe, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { soldOf } from '../../../base/products/event-product'
import { wheelClient } from '../../base/wheel-api'

/** A product that costs less in a time slot of the sales' wheel. */
export const WheelProduct = record({
  /** Of the offer, which is another one in each slot. */
  id: maybe.int('lucky_sale_id'),
  productId: int('product_id'),
  name: text(),
  image: text(),
  /** Its page in the marketplace. */
  urlKey: text('url_key'),
  finalPrice: real('final_price'),
  promotionPercent: int('promotion_percent'),
  /** How many there were in the slot, and are left. */
  quantity: int(),
  remain: int(),
  hasVideo: bool('has_video'),
})
export type WheelProduct = Of<typeof WheelProduct>

const ProductPage = record({ products: list(WheelProduct) })

/** The products of a time slot, which is the list's filter; 0 where there is no slot, and nothing for sale. */
export const createProductList = (trackId: string | undefined) =>
  new PagedList({
    fetch: async (page, slotId: number) =>
      slotId > 0 ? fetchPage(page, slotId, trackId) : ok({ products: [] }),
    itemsOf: ({ products }: Of<typeof ProductPage>) => products,
    hasMore: ({ products }) => products.length >= pageSize,
    idOf: ({ id }) => id,
    filter: 0,
  })
export type ProductList = ReturnType<typeof createProductList>

function fetchPage(page: number, slotId: number, trackId: string | undefined) {
  const wanted = {
    page,
    limit: pageSize,
    time_slot_id: slotId,
    ...(trackId !== undefined && { track_id: trackId }),
  }
  // The service reads JSON only from buyers whom it knows.
  const body = session.user.state ? wanted : formFields(wanted)
  return wheelClient.post('lucky-sale/product/buyer/get-list-product', body, { as: ProductPage })
}

const pageSize = 10

/** How an offer sells. */
export function stockText(product: Pick<WheelProduct, 'quantity' | 'remain'>): string {
  const { count, share } = soldOf(product)
  if (product.remain <= 0) return 'Hết hàng'
  if (share === 0) return 'Mở bán'
  return share < 0.8 ? `Đã bán ${count}` : 'Sắp hết hàng'
}
