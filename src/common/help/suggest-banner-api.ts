/*
 * Asks the goods service which promotions suit a place and a category, and reads the answer into a
 * titled list of banners.
 */
import { goodsClient } from '@/common/services/goods-client'
import { bool, maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { SuggestBannerModel } from './suggest-banner-model'

/** The promotions of one place. */
export const SuggestBannerListModel = record({
  title: maybe.text(),
  banners: maybe.list(SuggestBannerModel),
  isActive: bool(),
})
export type SuggestBannerListModel = Of<typeof SuggestBannerListModel>

/**
 * Both arguments are plain strings, so the compiler does not notice when they are swapped: the
 * position comes first.
 */
export const getSuggestBannerList = (position: string, category: string) =>
  goodsClient.get('product/v2/program/suggestions', {
    query: { position, category },
    as: SuggestBannerListModel,
  })
