import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/*
 * What the wallet's services answer. Amounts are shown as the server writes them.
 */

/** Something the buyer should know about the wallet or a transaction: a warning, or else information. */
export const TypeMessageEntity = record({
  type: text(),
  /** HTML. */
  message: text(),
  /** What can be done about it; `value` tells what. */
  action: maybe.one(record({ label: text(), value: text() })),
})
export type TypeMessageEntity = Of<typeof TypeMessageEntity>

export const GrelbyWalletInfoEntity = record({
  /** All that is in the wallet: the main balance and that of promotions. */
  amount: text(),
  mainAmount: text('main_amount'),
  labelGrelbyWallet: text('label_grelby_wallet'),
  extraAmount: text('extra_amount'),
  labelExtraGrelbyWallet: text('label_extra_grelby_wallet'),
  /** HTML, what the two balances are. */
  description: text(),
  typeMessage: maybe.one(TypeMessageEntity, 'type_message'),
})
export type GrelbyWalletInfoEntity = Of<typeof GrelbyWalletInfoEntity>

/** How the buyer is asked to allow the phone's position. */
export const LocationTopUpEntity = record({ title: text(), message: text() })
export type LocationTopUpEntity = Of<typeof LocationTopUpEntity>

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

/** What the service says to a request for money to be collected at the buyer's home, or to the question whether it could be. */
export const TopupEntity = record({
  isValidateError: bool('is_validate_error'),
  title: text(),
  /** HTML, as is the hotline. */
  message: text(),
  hotline: text(),
  image: text(),
  actions: list(record({ label: text(), value: text(), position: int() }), 'action'),
  /** The most characters that the note may have. */
  limitNote: int('limit_note'),
  minAmount: int('min_amount'),
  maxAmount: int('max_amount'),
})
export type TopupEntity = Of<typeof TopupEntity>
