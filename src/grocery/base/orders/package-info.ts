import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** The saving package that a package checkout buys. */
export const PackageInfo = record({
  packageId: text('package_id'),
  packageTitle: text('package_title'),
  packageType: text('package_type'),
  productText: text('product_text'),
  productImages: list(text(), 'product_images'),
  percentDiscount: text('percent_discount'),
  finalPrice: int('total_final_price'),
  originPrice: int('total_origin_price'),
  packageDescriptions: list(nested(record({ icon: text(), text: text() })), 'package_description'),
})
export type PackageInfo = Of<typeof PackageInfo>
