import { catalogueClient } from '@/grocery/core/catalogue-client'
import { OGConfig } from '@/grocery/core/og-config'
import { nested } from '@/grocery/product/product-fields'
import { VoucherEntity } from '@/grocery/shared/vouchers/voucher-entity'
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
    base: OGConfig.OG_URL(),
    query: parameters,
    as: PromotionalOffersEntity,
  })
