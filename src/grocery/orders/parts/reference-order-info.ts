import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Another order that this one belongs to. */
export const ReferenceOrderInfo = record({
  text: text(),
  deeplink: text(),
  productImages: list(text(), 'product_images'),
})
export type ReferenceOrderInfo = Of<typeof ReferenceOrderInfo>
