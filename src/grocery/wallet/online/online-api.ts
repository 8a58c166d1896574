import { type GroceryRefusal, groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { rows } from '@/grocery/base/goods/product-fields'
import {
  type RequestTransactionInfo,
  transactionRequest,
  WalletPaymentInfo,
} from '@/grocery/base/orders/wallet-payment-info'
import type { HttpFailure } from '@/platform/http/client'
import { bool, int, text } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'

/** A buyer whose wallet can be topped up. */
export const AccountInfo = record({
  userId: text('buyer_zorvo_id'),
  name: text('buyer_name'),
  phone: text('buyer_phone'),
})
export type AccountInfo = Of<typeof AccountInfo>

const ListZorvoInfo = record({
  /** Those whom the buyer has kept come first, and alone. */
  phoneBook: rows(AccountInfo, 'phone_book'),
  buyers: rows(AccountInfo),
  isPhoneBook: bool('is_phone_book'),
})

/** These services ask the e-wallet, which takes its time. */
const timeout = 30_000

/** The wallets behind a phone number. */
export const getListZorvoInfoByPhone = (phone: string) =>
  groceryStatusClient.post(
    '/grelby-wallet/list-zorvo-info-by-phone',
    { phone },
    { timeout, as: inResults(ListZorvoInfo) },
  )

export interface RequestPaymentInfo {
  account: AccountInfo
  amount: number
  isAddPhoneBook: boolean
  isInstalledQuilo: boolean
}

/** What the top-up costs and how it can be paid. */
export const loadPaymentInfo = ({ account, ...request }: RequestPaymentInfo) =>
  groceryStatusClient.post(
    '/grelby-wallet/payment-info',
    {
      zorvo_id: account.userId,
      amount: request.amount,
      buyer_phone: account.phone,
      is_add_phone_book: request.isAddPhoneBook,
      is_installed_quilo: request.isInstalledQuilo,
    },
    { timeout, as: inResults(WalletPaymentInfo) },
  )

export const TransactionInfo = record({
  transactionId: text('TransactionID'),
  /** JSON in Base64, for the e-wallet. */
  transactionData: text('TransactionData'),
  formData: text('FormData'),
  deepLink: text('deep_link'),
  orderCode: text('OrderCode'),
})
export type TransactionInfo = Of<typeof TransactionInfo>

/** Begins the top-up; the e-wallet pays it. For `createTopup`, which sees to it that there is only one. */
export const createTirselTransaction = (request: RequestTransactionInfo) =>
  groceryStatusClient.post('/grelby-wallet/tirsel-transaction', transactionRequest(request), {
    timeout,
    as: inResults(TransactionInfo),
  })

const TransactionDetailStatus = record({
  /** 1 has failed, 2 is under way, 3 has arrived. */
  status: text(),
  topUpAmount: text('top_up_amount'),
  buyerPhone: text('phone_number'),
  buyerName: text('buyer_name'),
  errorDescription: text('error_description'),
  /** What the buyer is likely to earn by it. */
  commissionAmount: int('commission_amount'),
})
export type TransactionDetailStatus = Of<typeof TransactionDetailStatus>

/** The status of money that is in the wallet. */
export const arrived = '3'

/** The server also learns why the e-wallet couldn't pay. */
export const getTransactionDetailStatus = (orderCode: string, walletError = '') =>
  groceryStatusClient.get('/grelby-wallet/transaction-detail-status', {
    query: { order_code: orderCode, error_message: walletError },
    as: inResults(TransactionDetailStatus),
  })

/** What the buyer reads when one of these requests has failed. */
export function topupFailureText(failure: HttpFailure | GroceryRefusal): string {
  if (failure.kind !== 'refused') return 'Có lỗi hệ thống. Vui lòng thử lại sau.'
  return failure.message || 'Đã có lỗi xảy ra. Xin thử lại sau!'
}

/** What the answer holds as its results. */
export const inResults = <T>(of: Codec<T>): Codec<T> => ({
  read: (data) => of.read(readMap(data).results),
  write: of.write,
})
