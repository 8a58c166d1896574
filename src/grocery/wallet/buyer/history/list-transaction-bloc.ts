import { Cubit } from '@/platform/state/cubit'
import { fetchListTransaction, type ListTransactionParams } from '../wallet-api'
import type { TransactionItemEntity } from '../wallet-records'
import { defaultTime, type TimeFilter, windowOf } from './time-filter'

interface ListTransactionState {
  readonly status: 'loading' | 'loaded' | 'failed'
  readonly filter: TimeFilter
  /** All that has been fetched, in the server's order. */
  readonly items: readonly TransactionItemEntity[]
  readonly hasMore: boolean
}

/** The wallet's history in a window of time, fetched page by page. */
export class ListTransactionBloc extends Cubit<ListTransactionState> {
  #window = windowOf(defaultTime)
  #next: ListTransactionParams = { ...this.#window, skip: 0 }
  /** Counts the beginnings: answers to what was asked before are late. */
  #round = 0

  constructor() {
    super({ status: 'loading', filter: defaultTime, items: [], hasMore: false })
  }

  choose(filter: TimeFilter, window = windowOf(filter)): Promise<void> {
    this.#window = window
    this.emit({ ...this.state, filter })
    return this.load()
  }

  /** Fetches from the beginning. */
  async load(): Promise<void> {
    const round = ++this.#round
    this.#next = { ...this.#window, skip: 0 }
    this.emit({ ...this.state, status: 'loading', items: [], hasMore: false })
    const answer = await this.loadMore()
    if (!answer.ok && round === this.#round) this.emit({ ...this.state, status: 'failed' })
  }

  async loadMore() {
    const round = this.#round
    const answer = await fetchListTransaction(this.#next)
    if (!answer.ok || round !== this.#round) return answer
    // The server says which time it has looked at: later transactions mustn't shift the pages.
    const { listTransaction, start, end, skip } = answer.value
    this.#next = { start, end, skip }
    const items = [...this.state.items, ...listTransaction]
    this.emit({ ...this.state, status: 'loaded', items, hasMore: skip !== 0 })
    return answer
  }
}
