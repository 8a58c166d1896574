import { int, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import type { CachedParams } from '../core/cached-answers'
import { colors } from './colors'
import { HomeItemTitle } from './home-item-title'
import { nested } from './product-fields'
import { TrackingInternal } from './tracking-internal'

/** One block of the home, in the server's words. Its content has a request of its own: `getBlock`. */
export const HomeItem = record({
  /** The server's name for this kind of block. */
  type: text(),
  title: nested(HomeItemTitle),
  header: nested(record({ iconImage: text('icon_image'), titleText: text('text_name') })),
  /** From top to bottom: none, or at least two. */
  backgroundColor: colors('background_color'),
  backgroundImage: text('background_image'),
  /** The request's query, as the server wrote it. */
  params: text(),
  path: text(),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
  /** Seconds until the block's offer ends; 0 for one that doesn't. */
  remainingTime: int('remaining_time'),
  cachedParams: notFromWire<CachedParams>({ index: -1, isCache: false, isCachedConfig: false }),
})
export type HomeItem = Of<typeof HomeItem>

/** The page that a block stands for in the service's own terms. */
export function pageIdOf({ params }: Pick<HomeItem, 'params'>): string {
  const pairs = params.split('&').map((pair) => pair.split('='))
  return pairs.findLast(([key, , ...rest]) => key === 'page_id' && rest.length === 0)?.[1] ?? ''
}

/** A member that the home adds: the server neither sends nor gets it. */
function notFromWire<T>(value: T): Field<T> {
  return { read: () => value, write: () => undefined }
}
