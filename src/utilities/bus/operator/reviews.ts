import { Cubit } from '@/platform/state/cubit'
import { PagedList } from '@/platform/state/paged-list'
import { fetchReviews, type Review, type ReviewPage } from './operator-api'

/** How many stars a review must have; all are shown for nothing. */
export type Stars = 1 | 2 | 3 | 4 | 5 | undefined

interface ReviewsState {
  stars: Stars
  /** Those with these stars. */
  list: ReviewList
  /** Those with any stars, as they came last: they know best how many there are. */
  all: ReviewList
  /** What was chosen last, until its reviews have come. */
  coming?: { stars: Stars }
}

export type ReviewList = PagedList<Review, ReviewPage>

/** What buyers say of an operator. The reviews on show are always those of the choice on show. */
export class Reviews extends Cubit<ReviewsState> {
  readonly #companyId: number

  constructor(companyId: number) {
    const all = reviewList(companyId, undefined)
    super({ stars: undefined, list: all, all })
    this.#companyId = companyId
  }

  /** Answers false when they couldn't be loaded: then the last choice stays. */
  async show(stars: Stars): Promise<boolean> {
    const shown = this.state.coming ?? this.state
    if (shown.stars === stars) return true
    const coming = { stars }
    this.update((state) => ({ ...state, coming }))
    const list = reviewList(this.#companyId, stars)
    const answer = await list.load()
    if (this.isDisposed || this.state.coming !== coming) return true
    this.update(({ coming: _, ...state }) =>
      answer.ok ? { stars, list, all: stars === undefined ? list : state.all } : state,
    )
    return answer.ok
  }
}

const reviewList = (companyId: number, stars: Stars): ReviewList =>
  new PagedList({
    fetch: (page) => fetchReviews(companyId, stars, page),
    itemsOf: ({ reviews }) => reviews,
    hasMore: ({ page, pages }) => page < pages,
    idOf: ({ id }) => id,
  })
