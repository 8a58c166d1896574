import type { Pages } from '../../../base/wallet-pages'
import { TransactionView } from './transaction-view'

/** A withdrawal of the station's history. */
export default function StationTransactionPage({ transaction }: Pages['station_transaction']['arguments']) {
  return <TransactionView transaction={transaction} />
}
