import { PagedList } from '@/platform/state/paged-list'
import { fetchListTransaction } from '../wallet-api'
import type { TransactionEntity, TransactionItemEntity } from '../wallet-records'
import { defaultTime, type TimeFilter, type TimeWindow, windowOf } from './time-filter'

interface ChosenTime {
  readonly time: TimeFilter
  readonly window: TimeWindow
}

/** What came into the wallet and left it in a window of time, in the server's order. */
export class TransactionHistory extends PagedList<TransactionItemEntity, TransactionEntity, ChosenTime> {
  constructor() {
    super({
      // The server says which time it has looked at: later transactions mustn't shift the pages.
      fetch: (_, { window }, before) => fetchListTransaction(before ?? { ...window, skip: 0 }),
      itemsOf: ({ listTransaction }) => listTransaction,
      hasMore: ({ skip }) => skip !== 0,
      filter: { time: defaultTime, window: windowOf(defaultTime) },
    })
  }

  async choose(time: TimeFilter, window = windowOf(time)): Promise<void> {
    await this.load({ time, window })
  }
}
