import type { ProductListingState } from './product-listing-bloc'

/**
 * Which of the store's feeds follows a list that has come to its end: each loading that does so begins a new one, also
 * where the server shows no products.
 */
export function followingFeed(state: ProductListingState): string | undefined {
  if (state.kind === 'FeedListingLoadFailure') return state.errorInfo && 'closed'
  if (state.kind !== 'FeedListingLoadSuccess') return undefined
  const { feeds, isReachedEnd, revision } = state
  return isReachedEnd || feeds.length === 0 ? `${revision}` : undefined
}
