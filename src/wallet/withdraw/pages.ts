import type { PageEntries } from '../base/wallet-pages'
import type { WithdrawalEnd } from './end/withdrawal-end'
import type { BankToAdd } from './link/linking-api'
import type { Withdrawal } from './withdrawal'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Asks how much is withdrawn, and to which account; after one that failed with what was typed before. */
    withdraw: { arguments: { amount?: number; accountId?: number | undefined }; result: undefined }
    /** Both true once there is a new account. `linked` are the banks that can't be linked directly once more. */
    withdraw_choose_bank: { arguments: { linked?: readonly number[] }; result: boolean }
    withdraw_add_account: { arguments: { bank: BankToAdd }; result: boolean }
    withdraw_confirm: { arguments: { withdrawal: Withdrawal }; result: undefined }
    withdraw_result: { arguments: { end: WithdrawalEnd }; result: undefined }
    withdraw_detail: { arguments: { end: WithdrawalEnd }; result: undefined }
  }
}

export default {
  withdraw: { load: () => import('./withdraw-page') },
  withdraw_choose_bank: { load: () => import('./link/choose-bank-page') },
  withdraw_add_account: { load: () => import('./link/add-account-page') },
  withdraw_confirm: { load: () => import('./confirm-page') },
  withdraw_result: { load: () => import('./end/result-page') },
  withdraw_detail: { load: () => import('./end/detail-page') },
} satisfies PageEntries
