import { groceryStatusClient, wholeGroceryClient } from '@/grocery/base/core/grocery-client'
import { segment } from '@/platform/http/address'
import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { AccountInfoEntity, inResults } from '../online/online-api'
import { PartnerInfoEntity } from './partner-info-entity'

export const TopupHistoryEntity = record({
  buyerPhoneNumber: text('buyer_phone_number'),
  totalAmount: int('total_amount'),
  transactionStatus: text('transaction_status'),
  /** Seconds since 1970. */
  transactionDate: maybe.int('transaction_date'),
  /** The heading under which it stands. */
  groupDate: text('group_date'),
  orderCode: text('order_code'),
})
export type TopupHistoryEntity = Of<typeof TopupHistoryEntity>

const ListTopupHistoryEntity = record({
  transactions: list(TopupHistoryEntity, 'top_up_transactions'),
  /** How many there are on all pages. */
  total: int(),
})

export interface TopupFilter {
  month?: Month | undefined
  /** The code of a `TransactionStatus`. */
  status?: string | undefined
}

export interface Month {
  month: number
  year: number
}

/** Pages are counted from 1. */
export const getListTopupHistory = (page: number, { month, status }: TopupFilter) =>
  groceryStatusClient.get('/grelby-wallet/transaction-history', {
    query: { page, size: 10, month: month?.month, year: month?.year, transaction_status: status },
    as: inResults(ListTopupHistoryEntity),
  })

export const TransactionDetailInfoEntity = record({
  transactionId: text('transaction_id'),
  buyerPhoneNumber: text('buyer_phone_number'),
  buyerName: text('buyer_name'),
  commissionAmount: int('commission_amount'),
  topUpAmount: int('top_up_amount'),
  topUpFee: int('top_up_fee'),
  transactionStatus: text('transaction_status'),
  /** Seconds since 1970. */
  transactionDate: maybe.int('transaction_date'),
  totalAmount: int('total_amount'),
  paymentTypeName: text('payment_type_name'),
  paymentLogo: text('payment_logo'),
  /** Whoever has paid earns a commission. */
  isPartner: bool('is_partner'),
})
export type TransactionDetailInfoEntity = Of<typeof TransactionDetailInfoEntity>

export const getTransactionDetailInfo = (orderCode: string) =>
  groceryStatusClient.get('/grelby-wallet/transaction-detail', {
    query: { order_code: orderCode },
    as: inResults(TransactionDetailInfoEntity),
  })

const PhoneBook = record({
  phoneBook: list(AccountInfoEntity, 'phone_book'),
  buyers: list(AccountInfoEntity),
})

/** Those whose wallets were topped up before, and who were kept. */
export async function getListStationPhoneBook() {
  const answer = await groceryStatusClient.get('/grelby-wallet/station-phone-book', {
    as: inResults(PhoneBook),
  })
  if (!answer.ok) return answer
  const { phoneBook, buyers } = answer.value
  return ok(phoneBook.length > 0 ? phoneBook : buyers)
}

/** Says whether the number is gone from the phone book. */
export async function removeStationPhoneBook(phone: string): Promise<boolean> {
  const answer = await wholeGroceryClient.put(
    `/grelby-wallet/remove-buyer-phone/${segment(phone)}`,
    undefined,
    {
      as: record({ data: one(record({ results: bool() })) }),
    },
  )
  return answer.ok && answer.value.data.results
}

export const getPartnerInfo = () =>
  groceryStatusClient.get('/partner-user/info', { as: inResults(PartnerInfoEntity) })
