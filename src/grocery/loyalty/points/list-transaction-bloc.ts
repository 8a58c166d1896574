import { Cubit } from '@/platform/state/cubit'
import { fetchListTransactionInfo, type TransactionItemEntity } from './transactions-api'

interface ListTransactionState {
  readonly status: 'loading' | 'loaded' | 'failed'
  /** Those of all pages so far. */
  readonly transactions: readonly TransactionItemEntity[]
  readonly hasMore: boolean
}

/** The history of the buyer's points, page by page. */
export class ListTransactionBloc extends Cubit<ListTransactionState> {
  #page = 0
  #isLoading = false

  constructor() {
    super({ status: 'loading', transactions: [], hasMore: true })
  }

  /** Loads the next page; after a failure, the same one again. */
  async loadMore(): Promise<void> {
    if (this.#isLoading || !this.state.hasMore) return
    this.#isLoading = true
    this.update((state) => ({ ...state, status: 'loading' }))
    const answer = await fetchListTransactionInfo(this.#page + 1)
    this.#isLoading = false
    if (!answer.ok) return this.update((state) => ({ ...state, status: 'failed' }))
    this.#page++
    const { transactions: added, total } = answer.value
    const transactions = [...this.state.transactions, ...added]
    this.update({
      status: 'loaded',
      transactions,
      // Without an end of its own, an empty page would be asked for again and again.
      hasMore: added.length > 0 && transactions.length < total,
    })
  }
}
