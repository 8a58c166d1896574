import { nested, rows } from '@/grocery/base/goods/product-fields'
import { LocationTopUp } from '@/grocery/base/grelby-wallet/locate-buyer'
import { GrelbyWalletInfo, TypeMessage } from '@/grocery/base/grelby-wallet/wallet-balance'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/*
 * What the wallet's services answer. Amounts are shown as the server writes them.
 */

export const GrelbyWalletDetail = record({
  walletInfo: nested(GrelbyWalletInfo, 'wallet_info'),
  config: nested(record({ faqUrl: text('faq_url'), tcUrl: text('tc_url') })),
  locationTopUp: nested(LocationTopUp, 'location_top_up'),
})
export type GrelbyWalletDetail = Of<typeof GrelbyWalletDetail>

export const TransactionItemEntity = record({
  /** The month under which it is listed. */
  groupMonthYear: text('group_month_year'),
  transactionName: text('transaction_name'),
  transactionValue: text('transaction_value'),
  transactionResult: text('transaction_result'),
  transactionTime: text('transaction_time'),
  isTransactionSuccess: bool('is_transaction_success'),
  /** It concerns the balance of promotions. */
  isExtraWallet: bool('is_extra_wallet'),
  typeMessage: maybe.one(TypeMessage, 'type_message'),
})
export type TransactionItemEntity = Of<typeof TransactionItemEntity>

/** A page of the history, and the time that it is about. */
export const TransactionEntity = record({
  listTransaction: rows(TransactionItemEntity, 'data'),
  start: int(),
  end: int(),
  /** Where the next page begins; 0 after the last one. */
  skip: int(),
})
export type TransactionEntity = Of<typeof TransactionEntity>
