import { int, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'
import type { CachedParams } from '../core/cached-answers'
import { colors } from './colors'
import { HomeItemTitleEntity } from './home-item-title-entity'
import { nested } from './product-fields'
import { TrackingInternalEntity } from './tracking-internal-entity'

/** The kinds of blocks by the server's names. One of them is misspelt there, and feeds have two. */
const blockTypes = {
  SlideInfoWidget: 'slideInfo',
  CategoryWigdet: 'categoryWidget',
  GoodPriceDailyWidget: 'goodPriceDailyWidget',
  BannerWidget: 'bannerWidget',
  ProductSliderWidget: 'productSliderWidget',
  ProductListWidget: 'productListWidget',
  FeedListWidget: 'recommendationsFeed',
  RecommendationsFeed: 'recommendationsFeed',
  RecommendedDishWidget: 'recommendedDishWidget',
  MembershipPackageWidget: 'membershipPackageWidget',
  ProductSliderBasicWidget: 'productSliderBasicWidget',
  ProductCardsWidget: 'productCardsWidget',
  VoucherSlideWidget: 'voucherSlideWidget',
  LiveStreamWidget: 'liveStreamWidget',
  C2CDealWidget: 'c2cFlashSaleWidget',
} as const

/** Blocks of a kind that this version doesn't know are "empty". */
export type HomeItemType = (typeof blockTypes)[keyof typeof blockTypes] | 'empty'

/** One block of the home, in the server's words. Its content has a request of its own: `getBlock`. */
export const HomeItemEntity = record({
  type: blockType(),
  title: nested(HomeItemTitleEntity),
  header: nested(record({ iconImage: text('icon_image'), titleText: text('text_name') })),
  /** From top to bottom: none, or at least two. */
  backgroundColor: colors('background_color'),
  backgroundImage: text('background_image'),
  /** The request's query, as the server wrote it. */
  params: text(),
  path: text(),
  trackingInternal: nested(TrackingInternalEntity, 'tracking_internal'),
  /** Seconds until the block's offer ends; 0 for one that doesn't. */
  remainingTime: int('remaining_time'),
  cachedParams: notFromWire<CachedParams>({ index: -1, isCache: false, isCachedConfig: false }),
})
export type HomeItemEntity = Of<typeof HomeItemEntity>

/** The page that a block stands for in the service's own terms. */
export function pageIdOf({ params }: Pick<HomeItemEntity, 'params'>): string {
  const pairs = params.split('&').map((pair) => pair.split('='))
  return pairs.findLast(([key, , ...rest]) => key === 'page_id' && rest.length === 0)?.[1] ?? ''
}

function blockType(): Field<HomeItemType> {
  const types = new Map<string, HomeItemType>(Object.entries(blockTypes))
  const names = new Map(Object.entries(blockTypes).map(([name, type]) => [type as string, name]))
  return {
    read: (value) => types.get(readText(value)) ?? 'empty',
    write: (type) => names.get(type) ?? '',
  }
}

/** A member that the home adds: the server neither sends nor gets it. */
function notFromWire<T>(value: T): Field<T> {
  return { read: () => value, write: () => undefined }
}
