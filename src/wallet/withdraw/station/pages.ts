import type { PageEntries } from '../../base/wallet-pages'
import type { BankToAdd } from '../link/linking-api'
import type { Account } from '../withdrawal'
import type { HistoryType } from './history/history-type'
import type { StationTransaction } from './history/transaction'
import type { RequestEnd, WithdrawalRequest } from './request/withdrawal-request'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** The wallet of who runs a pickup station. Without `types`, transactions have neither names nor tabs. */
    station_withdraw: { arguments: { types?: readonly HistoryType[] }; result: undefined }
    /** Closes with the account that the money is to go to. */
    station_accounts: { arguments: { accounts: readonly Account[]; chosen?: Account }; result: Account }
    /** Both true once there is a new account. */
    station_choose_bank: { arguments: object; result: boolean }
    station_add_account: { arguments: { bank: BankToAdd }; result: boolean }
    station_confirm: { arguments: { request: WithdrawalRequest }; result: undefined }
    station_result: { arguments: { end: RequestEnd }; result: undefined }
    station_history: { arguments: { types?: readonly HistoryType[] }; result: undefined }
    station_transaction: { arguments: { transaction: StationTransaction }; result: undefined }
  }
}

export default {
  station_withdraw: { load: () => import('./station-page') },
  station_accounts: { load: () => import('./accounts-page') },
  station_choose_bank: { load: () => import('./choose-bank-page') },
  station_add_account: { load: () => import('./add-account-page') },
  station_confirm: { load: () => import('./request/confirm-page') },
  station_result: { load: () => import('./request/result-page') },
  station_history: { load: () => import('./history/history-page') },
  station_transaction: { load: () => import('./history/transaction-page') },
} satisfies PageEntries
