/*
 * Describes the answer that lists the ways of delivery, and posts the request for it. Each record
 * is both the reader of the JSON and the source of the type of the same name, so a field is added
 * in one place.
 */
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { exactly, rows } from '@/grocery/base/goods/product-fields'
import { or, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/**
 * Any type other than 'D2D' falls back to 'station', so callers have just two cases to handle.
 */
export const DeliveryMethodEntity = record({
  type: or<'D2D' | 'station'>(exactly(['D2D'], 'type'), 'station'),
  iconImage: text('icon_image'),
  nextImage: text('next_image'),
  upperText: text('upper_text'),
  lowerText: text('lower_text'),
  /** Goes with the requests of the chosen way, as a link's query. */
  params: text(),
})
export type DeliveryMethodEntity = Of<typeof DeliveryMethodEntity>

export const DeliveryData = record({
  title: text(),
  deliveryMethods: rows(DeliveryMethodEntity, 'delivery_methods'),
})
export type DeliveryData = Of<typeof DeliveryData>

/** How the products can reach a buyer who has no station yet. */
export const fetchDeliveryMethod = (productIds: readonly string[]) =>
  groceryClient.post(
    '/onboarding/delivery-method',
    { region_id: readInt(selectedRegionId()), product_ids: productIds },
    { base: groceryAddresses.OG_URL_V2(), as: DeliveryData },
  )
