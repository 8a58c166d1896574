import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { nested } from '@/grocery/base/goods/product-fields'
import { VoucherEntity } from '@/grocery/base/vouchers/voucher-entity'
import { text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

/** A voucher or a reward, as the page about its products introduces it. */
export const OfferEntity = record({
  title: nested(record({ text: text(), color: text() })),
  labelEndDate: text('label_end_date'),
  /** HTML. */
  valueEndDate: text('value_end_date'),
  labels: { ...VoucherEntity.fields.voucherLabels, key: 'labels' },
  imageUrl: text('image_url'),
})
export type OfferEntity = Of<typeof OfferEntity>

const PromotionalOffersEntity = record({ offer: nested(OfferEntity, 'promotional_offer') })

export const fetchPromotionalOffers = (parameters: JsonObject) =>
  catalogueClient.get('/promotional-offers', {
    base: groceryAddresses.OG_URL(),
    query: parameters,
    as: PromotionalOffersEntity,
  })
