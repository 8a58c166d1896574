/*
 * Ties each page of a transfer to the arguments it is opened with and to a loader that imports its
 * module only when called.
 */
import type { MoneyEnd } from '../base/results/money-end'
import type { PageEntries } from '../base/wallet-pages'
import type { Transfer } from './transfer-way'

/**
 * Merges into the shared `Pages` interface, so the path must resolve to the same module as the
 * import above.
 */
declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Chooses to whom money goes. */
    transfer: { arguments: object; result: undefined }
    transfer_amount: {
      arguments: { contact: { phone: string; name: string }; isToGrelby?: boolean }
      result: undefined
    }
    transfer_confirm: { arguments: { transfer: Transfer; isToGrelby?: boolean }; result: undefined }
    transfer_result: {
      arguments: { end: MoneyEnd; amount: number; receiver: string; isToGrelby?: boolean }
      result: undefined
    }
  }
}

/**
 * `satisfies` checks the entries without widening their type to `PageEntries`.
 */
export default {
  transfer: { load: () => import('./receiver-page') },
  transfer_amount: { load: () => import('./amount-page') },
  transfer_confirm: { load: () => import('./confirm-page') },
  transfer_result: { load: () => import('./result-page') },
} satisfies PageEntries
