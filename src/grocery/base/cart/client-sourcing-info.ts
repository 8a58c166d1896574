/*
 * Reads the same combo JSON as `client-sourcing-info-entity.ts`, key for key, but declares the
 * lists of products and labels with `rows`; a key that the server renames has to change in both
 * files.
 */
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ProductLabel } from '../goods/card-records'
import { rows } from '../goods/product-fields'

export const SourcingInfoProduct = record({
  id: text('product_id'),
  productName: text('product_name'),
  quantity: int(),
  price: text(),
  originPrice: text('origin_price'),
  cabinetTypeText: text('cabinet_type_text'),
  labels: rows(ProductLabel, 'list_label'),
})
export type SourcingInfoProduct = Of<typeof SourcingInfoProduct>

/** The products that a combo is made of. */
export const ClientSourcingInfo = record({
  title: text(),
  products: rows(SourcingInfoProduct),
  messageBottomNote: text('message_bottom_note'),
})
export type ClientSourcingInfo = Of<typeof ClientSourcingInfo>
