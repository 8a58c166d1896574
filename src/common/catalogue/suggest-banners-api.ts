import { goodsClient } from '@/common/services/goods-client'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Something that the utilities suggest to the buyer. */
export const SuggestBannerModel = record({
  appBanner: strict.text(),
  webBanner: strict.text(),
  title: strict.text(),
  timeText: strict.text(),
  deeplink: strict.text(),
  link: strict.text(),
  actionText: strict.text(),
  dueDate: strict.text(),
})
export type SuggestBannerModel = Of<typeof SuggestBannerModel>

export const SuggestBannerListModel = record({
  title: strict.text(),
  banners: strict.list(SuggestBannerModel),
  isActive: or(strict.bool(), false),
})
export type SuggestBannerListModel = Of<typeof SuggestBannerListModel>

/** The suggestions for a service's page ("category") or for the page after a payment ("checkout"). */
export const getSuggestBannerList = (position: string, category: string) =>
  goodsClient.get('product/v2/program/suggestions', {
    query: { position, category },
    as: SuggestBannerListModel,
  })
