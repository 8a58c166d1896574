import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import type { HttpFailure } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import type { OrderRatingPage } from './user-rating-api'

type Fetch<T> = (skip: number) => Promise<Result<OrderRatingPage<T>, HttpFailure | GroceryRefusal>>

export interface OrderRatingListState<T> {
  /** The buyer waits for the list. */
  isLoading: boolean
  /** Each with the key it was asked for by; none before the first answer. */
  pages: readonly (OrderRatingPage<T> & { key: number })[]
  /** Why there is no list. */
  error?: string
}

/** A list of orders that comes page by page. */
export class OrderRatingListCubit<T> extends Cubit<OrderRatingListState<T>> {
  readonly #fetch: Fetch<T>
  /** Answers to requests from before a list was loaded anew no longer count. */
  #round = 0

  constructor(fetch: Fetch<T>) {
    super({ isLoading: false, pages: [] })
    this.#fetch = fetch
  }

  /** Loads the list anew, in sight of the buyer. */
  load(): Promise<void> {
    this.emit({ ...this.state, isLoading: true })
    return this.refresh()
  }

  /** The same behind what is shown. The pages before the given one stay. */
  async refresh(key = 0): Promise<void> {
    const round = ++this.#round
    const answer = await this.#fetch(key)
    if (round !== this.#round) return
    const { pages } = this.state
    if (answer.ok) {
      const kept = pages.slice(
        0,
        Math.max(
          pages.findIndex((page) => page.key === key),
          0,
        ),
      )
      return this.emit({ isLoading: false, pages: [...kept, { key, ...answer.value }] })
    }
    const { failure } = answer
    const error = failure.kind === 'refused' ? failure.message : 'Unexpected error'
    this.emit({ isLoading: false, pages, error })
  }

  /** An order was rated: the list is loaded from its page on, once the rating has reached it. */
  async refreshSoon(order: T): Promise<void> {
    this.emit({ ...this.state, isLoading: true })
    await new Promise<void>((resolve) => void after(1000, resolve))
    if (this.isDisposed) return
    await this.refresh(this.state.pages.find(({ orders }) => orders.includes(order))?.key)
  }

  /** Answers the failure to those who let the buyer try again. */
  async loadMore(): Promise<unknown> {
    const key = this.state.pages.at(-1)?.skip
    if (!key) return undefined
    const round = this.#round
    const answer = await this.#fetch(key)
    if (answer.ok && round === this.#round)
      this.emit({ ...this.state, pages: [...this.state.pages, { key, ...answer.value }] })
    return answer
  }
}
