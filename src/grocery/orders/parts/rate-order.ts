import { openPage } from '@/grocery/base/grocery-pages'

/** What the buyer did on the page that rates an order; nothing when it was left as it was. */
export type RatingResult = 'did_taped_close' | 'back-to-my-rating' | undefined

/** Lets the buyer rate an order. After "back-to-my-rating" the caller goes on to `ogUserRatingPage`. */
export async function rateOrder(orderNumber: string, totalStars: number): Promise<RatingResult> {
  const result = await openPage('ogOrderRating', { orderNumber, totalStars })
  return result === 'did_taped_close' || result === 'back-to-my-rating' ? result : undefined
}
