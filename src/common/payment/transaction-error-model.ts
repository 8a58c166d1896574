import type { DataError } from './transaction'

/** Why a payment couldn't be prepared, as its screen tells the buyer. */
export interface TransactionErrorModel {
  message?: string | undefined
  /** The label of the action that leads back, such as "Chọn lại ghế". */
  title?: string | undefined
  /** The action returns to an earlier step, the one at `path`. */
  shouldPop?: boolean | undefined
  path?: string | undefined
  /** The server's code when it wants the buyer's identity verified. */
  kycCode?: string | undefined
  errorCode?: string | undefined
  dataError?: DataError | undefined
}
