/*
 * Wraps a page fetcher so that a listing bloc loads the products while the cubit itself holds only
 * the title and description. Every answer goes through the wrapper: failures pass unchanged, an
 * answer that carries a typed error becomes a failure with a button text, and the first page also
 * sets the state.
 */
import type { HttpFailure } from '@/platform/http/client'
import { fail, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { GroceryRefusal } from '../core/grocery-client'
import type { Campaign, CollectionInfo } from '../goods/campaign'
import { type PageRequest, ProductListingBloc } from '../listing/product-listing-bloc'

type ProductCollectionState = Pick<CollectionInfo, 'title' | 'description'>

interface ProductCollectionOptions {
  sourcePageId: string
  /** The page's name. */
  tag: string
  /** Asks for a page of the products. */
  fetch: (request: PageRequest) => Promise<Result<Campaign, HttpFailure | GroceryRefusal>>
}

/** Products that a server has put together, with what it calls them. */
export class ProductCollectionCubit extends Cubit<ProductCollectionState> {
  readonly listing: ProductListingBloc

  constructor({ fetch, ...place }: ProductCollectionOptions) {
    super({ title: '', description: '' })
    this.listing = new ProductListingBloc({
      ...place,
      pageId: '',
      fetch: async (request) => {
        const answer = await fetch(request)
        if (!answer.ok) return answer
        const { title, description, errorInfo } = answer.value.collectionInfo
        // A request can succeed and still carry an error: type 'default' gets “Thử lại”, any other
        // type that isn't empty gets “Trang chủ”.
        if (errorInfo.type !== '')
          return fail({
            kind: 'FeedListingLoadFailure',
            errorInfo,
            errorButtonText: isWorthRetrying(errorInfo) ? 'Thử lại' : 'Trang chủ',
          })
        // Later pages may come with an empty title, which would wipe the heading.
        if (request.page === 0) this.emit({ title, description })
        return answer
      },
    })
  }

  override dispose(): void {
    // The listing was created here, so it has to end together with the cubit.
    super.dispose()
    this.listing.dispose()
  }
}

/** With other types the server says that the collection is over. */
export const isWorthRetrying = ({ type }: { type: string }): boolean => type === 'default'
