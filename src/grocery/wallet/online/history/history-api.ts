/*
 * Reads the online top-ups of a buyer: a page of the history, and one transaction in detail. Both
 * requests go through the same client and unwrap their record from the results of the answer. The
 * order code links them: it comes with each entry of the list and is what the detail is asked by.
 * Creating a top-up also depends on the list, as its first page is searched for a transaction
 * whose answer got lost.
 */
import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { rows } from '@/grocery/base/goods/product-fields'
import type { HistoryFilter } from '@/grocery/base/history-filter/history-filter'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { inResults } from '../online-api'

export const TopupHistory = record({
  buyerPhoneNumber: text('buyer_phone_number'),
  totalAmount: int('total_amount'),
  transactionStatus: text('transaction_status'),
  /** Seconds since 1970. */
  transactionDate: maybe.int('transaction_date'),
  /** The heading under which it stands. */
  groupDate: text('group_date'),
  orderCode: text('order_code'),
})
export type TopupHistory = Of<typeof TopupHistory>

/**
 * With 10 entries to a page, a total of 23 means three pages, the last with 3.
 */
const ListTopupHistory = record({
  transactions: rows(TopupHistory, 'top_up_transactions'),
  /** How many there are on all pages. */
  total: int(),
})

/** Pages are counted from 1. */
export const getListTopupHistory = (page: number, { month, status }: HistoryFilter) =>
  groceryStatusClient.get('/grelby-wallet/transaction-history', {
    query: { page, size: 10, month: month?.month, year: month?.year, transaction_status: status },
    as: inResults(ListTopupHistory),
  })

export const TransactionDetailInfo = record({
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
export type TransactionDetailInfo = Of<typeof TransactionDetailInfo>

/**
 * Takes the order code of a list entry, not the transactionId that the detail carries.
 */
export const getTransactionDetailInfo = (orderCode: string) =>
  groceryStatusClient.get('/grelby-wallet/transaction-detail', {
    query: { order_code: orderCode },
    as: inResults(TransactionDetailInfo),
  })
