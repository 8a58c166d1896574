/*
 * Fetches the voucher or reward that a link names and reads it into an `Offer`.
 */
import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { nested } from '@/grocery/base/goods/product-fields'
import { Voucher } from '@/grocery/base/vouchers/voucher'
import { text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

/** A voucher or a reward, as the page about its products introduces it. */
export const Offer = record({
  title: nested(record({ text: text(), color: text() })),
  labelEndDate: text('label_end_date'),
  /** HTML. */
  valueEndDate: text('value_end_date'),
  labels: { ...Voucher.fields.voucherLabels, key: 'labels' },
  imageUrl: text('image_url'),
})
export type Offer = Of<typeof Offer>

/**
 * The answer wraps the offer in `promotional_offer`; callers find it as `offer`.
 */
const PromotionalOffers = record({ offer: nested(Offer, 'promotional_offer') })

/**
 * The link's parameters go out as the query just as they came, so whatever the link adds reaches
 * the server. The address is looked up at each call.
 */
export const fetchPromotionalOffers = (parameters: JsonObject) =>
  catalogueClient.get('/promotional-offers', {
    base: groceryAddresses.OG_URL(),
    query: parameters,
    as: PromotionalOffers,
  })
