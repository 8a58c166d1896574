import { list, one, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'

/** Which products a tab of a sale event shows. */
export const TabParamResponse = record({ categoryId: text('category_id'), slotId: text('slot_id') })

const tab = { name: text(), param: one(TabParamResponse, 'params') }
export const CampaignTabResponse = withOtherKeys(
  record(tab),
  record({ ...tab, param: one(TabParamResponse) }),
)

const banner = {
  app: text(),
  web: text(),
  // The service leaves a letter out.
  appWidth: text('app_with'),
  appHeight: text('app_height'),
  webWidth: text('web_with'),
  webHeight: text('web_height'),
}
export const BannerResponse = withOtherKeys(
  record(banner),
  record({ ...banner, appWidth: text('app_width'), webWidth: text('web_width') }),
)

/** One of the campaigns that a sale event lists. */
export const CampaignResponse = record({
  startAt: text('start_at'),
  endAt: text('end_at'),
  campaignId: text('campaign_id'),
  campaignName: text('campaign_name'),
  layoutType: text('layout_type'),
  productCardType: text('product_card_type'),
  campaignGroupKey: text('campaign_group_key'),
  landingBackgroundColor: text('landing_background_color'),
  landingTextColor: text('landing_text_color'),
  bannerLanding: one(BannerResponse, 'banner_landing'),
  tabs: list(CampaignTabResponse),
})
export type CampaignResponse = Of<typeof CampaignResponse>

/** For what is written in another form than it comes in. */
function withOtherKeys<T>({ read }: Codec<T>, { write }: Codec<T>): Codec<T> {
  return { read, write }
}
