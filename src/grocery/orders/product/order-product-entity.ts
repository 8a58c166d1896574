/*
 * Describes a product line as it comes in JSON, and derives from it whether the line is a gift and
 * how its quantity reads. The combo's record takes over the fields of `ClientSourcingInfoEntity`
 * and adds an icon for the title. The quantity text comes from the attribute labelled "Số lượng",
 * not from `productQuantity`, and is "x0" when that attribute is missing.
 */
import { ClientSourcingInfoEntity } from '@/grocery/base/cart/client-sourcing-info-entity'
import { ProductLabelEntity } from '@/grocery/base/goods/card-records'
import { int, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A line of an order. */
export const OrderProductEntity = record({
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
    record({ ...ClientSourcingInfoEntity.fields, titleIcon: text('title_icon') }),
    'client_sourcing_info',
  ),
  labels: list(ProductLabelEntity, 'list_label'),
  promotionLabel: text('promotion_label'),
})
export type OrderProductEntity = Of<typeof OrderProductEntity>

/**
 * Prices are display texts, so only these two exact spellings count: "10đ" is no gift, and neither
 * is an empty price.
 */
export const isGift = ({ productPrice }: OrderProductEntity): boolean =>
  productPrice === '0đ' || productPrice === 'Miễn phí'

/** Such as "x2". */
export const quantityText = ({ productAttributes }: OrderProductEntity): string =>
  `x${productAttributes.find(({ label }) => label === 'Số lượng')?.value ?? 0}`
