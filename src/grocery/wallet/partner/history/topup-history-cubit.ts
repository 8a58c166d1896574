import { Cubit } from '@/platform/state/cubit'
import { getListTopupHistory, type TopupFilter, type TopupHistoryEntity } from '../partner-api'

interface TopupHistoryState {
  readonly status: 'loading' | 'loaded' | 'failed'
  readonly filter: TopupFilter
  /** All that has been fetched, in the server's order. */
  readonly transactions: readonly TopupHistoryEntity[]
  readonly page: number
  /** How many there are on the server. */
  readonly total: number
}

const nothing = { transactions: [], page: 0, total: 0 }

/** The top-ups that match a filter, fetched page by page. */
export class TopupHistoryCubit extends Cubit<TopupHistoryState> {
  /** Counts the beginnings: answers to what was asked before are late. */
  #round = 0

  constructor() {
    super({ status: 'loading', filter: {}, ...nothing })
  }

  load(filter = this.state.filter): Promise<void> {
    this.emit({ status: 'loading', filter, ...nothing })
    return this.refresh(filter)
  }

  /** Fetches from the beginning, while what is there stays. */
  async refresh(filter: TopupFilter = {}): Promise<void> {
    const round = ++this.#round
    const answer = await getListTopupHistory(1, filter)
    if (round !== this.#round) return
    this.emit(
      answer.ok
        ? { status: 'loaded', filter, page: 1, ...answer.value }
        : { status: 'failed', filter, ...nothing },
    )
  }

  async loadMore() {
    const { filter, page, transactions } = this.state
    const round = this.#round
    const answer = await getListTopupHistory(page + 1, filter)
    if (!answer.ok || round !== this.#round) return answer
    const { total } = answer.value
    const all = [...transactions, ...answer.value.transactions]
    this.emit({ status: 'loaded', filter, page: page + 1, total, transactions: all })
    return answer
  }
}
