import { nested } from '@/grocery/base/goods/product-fields'
import { LocationTopUpEntity } from '@/grocery/base/grelby-wallet/locate-buyer'
import { GrelbyWalletInfoEntity, TypeMessageEntity } from '@/grocery/base/grelby-wallet/wallet-balance'
import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/*
 * What the wallet's services answer. Amounts are shown as the server writes them.
 */

export const GrelbyWalletDetailEntity = record({
  walletInfo: nested(GrelbyWalletInfoEntity, 'wallet_info'),
  config: nested(record({ faqUrl: text('faq_url'), tcUrl: text('tc_url') })),
  locationTopUp: nested(LocationTopUpEntity, 'location_top_up'),
})
export type GrelbyWalletDetailEntity = Of<typeof GrelbyWalletDetailEntity>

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
  typeMessage: maybe.one(TypeMessageEntity, 'type_message'),
})
export type TransactionItemEntity = Of<typeof TransactionItemEntity>

/** A page of the history, and the time that it is about. */
export const TransactionEntity = record({
  listTransaction: list(TransactionItemEntity, 'data'),
  start: int(),
  end: int(),
  /** Where the next page begins; 0 after the last one. */
  skip: int(),
})
export type TransactionEntity = Of<typeof TransactionEntity>
