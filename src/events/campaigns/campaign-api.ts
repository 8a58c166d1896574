import { Domain } from '@/common/services/domain'
import { bool, list, one, real, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok } from '@/platform/result/result'
import { createEventClient } from '../base/services/event-client'

/** A sale with its own banner and tabs. Some of its keys are misspelt by the service. */
export const Campaign = record({
  id: text('campaign_id'),
  name: text('campaign_name'),
  backgroundColor: text('landing_background_color'),
  textColor: text('landing_text_color'),
  banner: one(
    record({ picture: text('app'), width: real('app_with'), height: real('app_height') }),
    'banner_landing',
  ),
  tabs: list(
    record({
      name: text(),
      place: one(record({ categoryId: text('category_id'), slotId: text('slot_id') }), 'params'),
    }),
  ),
})
export type Campaign = Of<typeof Campaign>

export const CampaignProduct = record({
  id: text(),
  image: text(),
  name: text(),
  price: real(),
  finalPrice: real('final_price'),
  promotionPercent: text('promotion_percent'),
  remain: real(),
  quantity: real(),
  hasVideo: bool('has_video'),
  shopTypeIcon: text('shop_type_icon'),
  region: text('warehouse_region_name'),
  urlKey: text('url_key'),
})
export type CampaignProduct = Of<typeof CampaignProduct>

/** The campaigns of a group, or one of them. */
export async function fetchCampaigns(group: string, id: string) {
  const query = { platform: 'app', campaign_group_key: group, campaign_id: id || undefined }
  const answer = await client.get('buyer/campaign/list', { query, as: CampaignList })
  return mapResult(answer, ({ campaigns }) => campaigns)
}

/** Twelve products of a campaign, or of one of its time slots. */
export const fetchCampaignProducts = (campaign: string, slot: string, page: number) =>
  client.post(
    'buyer/v1/products/',
    { campaign_id: campaign, slot_id: slot, page, limit: 12 },
    { as: ProductPage },
  )

const CampaignList = record({ campaigns: list(Campaign) })
const ProductPage = record({ products: list(CampaignProduct), hasMore: bool('next_page') })

/** Its refusals have the status 0; what went well may have any other. */
const client = createEventClient({
  base: Domain.SALE_EVENT_URL,
  open(answer) {
    const envelope = isJsonObject(answer) ? answer : {}
    const [code, message] = [readText(envelope.status), readText(envelope.message)]
    if (code === '0') return fail({ kind: 'refused' as const, code, message, answer })
    return ok(envelope.data ?? envelope)
  },
})
