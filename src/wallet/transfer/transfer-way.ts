import type { Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import type { Detail } from '../base/kit/receipt'
import type { Terms } from '../base/results/confirm-money'
import type { MoneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import type { Receiver } from './receiver'

export interface Transfer {
  receiver: Receiver
  amount: number
  message: string
}

export interface TransferTerms extends Terms {
  /** The amounts on both sides. */
  rows: readonly Detail[]
  /** What arrives. */
  received: number
}

/** How money gets into one kind of wallet. */
export interface TransferWay {
  fetchTerms: (transfer: Transfer) => Promise<Result<TransferTerms, WalletFailure>>
  /** Lets the buyer confirm it, and sends the money. Nothing comes when none was sent: see `ConfirmMoney`. */
  send: (transfer: Transfer, flow: MoneyFlow<MoneyEnd>) => Promise<MoneyEnd | undefined>
}
