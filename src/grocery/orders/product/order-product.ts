/*
 * Reads a product line of an order from JSON and answers two questions about it for the views: is
 * it a gift, and what quantity is shown. Both answers rest on Vietnamese display texts, so a
 * change of wording in the data changes them. `quantityText` searches the attributes for "Số
 * lượng" and falls back to "x0", whatever `productQuantity` says.
 */
import { ClientSourcingInfo } from '@/grocery/base/cart/client-sourcing-info'
import { ProductLabel } from '@/grocery/base/goods/card-records'
import { int, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A line of an order. */
export const OrderProduct = record({
  productName: text('product_name'),
  productImage: text('product_image'),
  /** Both prices as they are shown. */
  productPrice: text('product_price'),
  productListPrice: text('product_list_price'),
  productQuantity: int('product_quantity'),
  /** What is wrong with it, if anything. */
  messageProductIncident: text('message_product_incident'),
  iconIncident: text('icon_incident'),
  productAttributes: list(record({ label: text(), value: text() }), 'product_attribute'),
  productDetailLink: text('product_detail_link'),
  clientSourcingInfo: one(
    record({ ...ClientSourcingInfo.fields, titleIcon: text('title_icon') }),
    'client_sourcing_info',
  ),
  labels: list(ProductLabel, 'list_label'),
  promotionLabel: text('promotion_label'),
})
/**
 * Derived from the record, so a field added there is in the type as well.
 */
export type OrderProduct = Of<typeof OrderProduct>

/**
 * Compares the whole text: "0đ" matches, "0 đ" with a space doesn't.
 */
export const isGift = ({ productPrice }: OrderProduct): boolean =>
  productPrice === '0đ' || productPrice === 'Miễn phí'

/** Such as "x2". */
export const quantityText = ({ productAttributes }: OrderProduct): string =>
  `x${productAttributes.find(({ label }) => label === 'Số lượng')?.value ?? 0}`
