/*
 * Reads a combo from JSON down through its products to their labels; a field takes its JSON key
 * from its string argument, or from its own name when there is none.
 */
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ProductLabelEntity } from '../goods/card-records'
import { nested } from '../goods/product-fields'

/**
 * Both prices are text, unlike `quantity`, so they need parsing before they are added up.
 */
export const SourcingInfoProductEntity = record({
  id: text('product_id'),
  productName: text('product_name'),
  quantity: int(),
  price: text(),
  originPrice: text('origin_price'),
  cabinetTypeText: text('cabinet_type_text'),
  labels: list(nested(ProductLabelEntity), 'list_label'),
})
export type SourcingInfoProductEntity = Of<typeof SourcingInfoProductEntity>

/** The products that a combo is made of. */
export const ClientSourcingInfoEntity = record({
  title: text(),
  products: list(nested(SourcingInfoProductEntity)),
  messageBottomNote: text('message_bottom_note'),
})
export type ClientSourcingInfoEntity = Of<typeof ClientSourcingInfoEntity>
