import type { PageEntries } from '../base/wallet-pages'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    transactions: { arguments: object; result: undefined }
    /** A part of the home. */
    latest_transactions: { arguments: object; result: undefined }
    transaction_detail: { arguments: TransactionReference; result: undefined }
  }
}

/** How notifications and results name a transaction. A text is empty where there is none. */
export interface TransactionReference {
  /** The order of digital goods that was paid. */
  orderId: string
  transType: string
  transId: string
  /** "1" for the wallet's main balance, any other for the cashback. */
  paymentSourceType: string
  flowType: string
}

export default {
  transactions: { load: () => import('./transactions-page') },
  latest_transactions: { load: () => import('./latest-transactions') },
  transaction_detail: { load: () => import('./detail/transaction-detail-page') },
} satisfies PageEntries
