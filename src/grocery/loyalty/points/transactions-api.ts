import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { nested, rows } from '@/grocery/base/goods/product-fields'
import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A page of what the buyer's points came from and went to, the latest first; pages are counted from 1. */
export const fetchListTransactionInfo = (page: number) =>
  groceryStatusClient.get('/loyalty/trans-history-list', { query: { page }, as: ListTransaction })

const InfoEntity = record({
  label: text(),
  value: text(),
  /** The value leads to the order. */
  isOrderDetail: bool('is_order_detail'),
})
export type InfoEntity = Of<typeof InfoEntity>

export const TransactionItemEntity = record({
  /** "10/2026" */
  groupMonthYear: text('group_month_year'),
  transactionImage: text('transaction_image'),
  transactionName: text('transaction_name'),
  transactionDate: text('transaction_date'),
  transactionTime: text('transaction_time'),
  transactionResult: text('transaction_result'),
  glimroAmount: int('glimro_amount'),
  /** "received" or "used" */
  glimroType: text('glimro_type'),
  informations: rows(nested(InfoEntity)),
  /** A link to the order. */
  orderDetails: text('order_details'),
})
export type TransactionItemEntity = Of<typeof TransactionItemEntity>

const ListTransaction = record({
  transactions: rows(nested(TransactionItemEntity), 'list'),
  /** Of all pages. */
  total: int(),
})
