import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ProductLabel } from '../goods/card-records'
import { nested } from '../goods/product-fields'

export const SourcingInfoProduct = record({
  id: text('product_id'),
  productName: text('product_name'),
  quantity: int(),
  price: text(),
  originPrice: text('origin_price'),
  cabinetTypeText: text('cabinet_type_text'),
  labels: list(nested(ProductLabel), 'list_label'),
})
export type SourcingInfoProduct = Of<typeof SourcingInfoProduct>

/** The products that a combo is made of. */
export const ClientSourcingInfo = record({
  title: text(),
  products: list(nested(SourcingInfoProduct)),
  messageBottomNote: text('message_bottom_note'),
})
export type ClientSourcingInfo = Of<typeof ClientSourcingInfo>
