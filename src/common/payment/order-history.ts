import { dateOrNothing } from '@/platform/json/field-kinds'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Order } from './order'

/** One page of the buyer's orders. */
export const OrderHistory = record({
  records: strict.rows(Order),
  numberOfPages: strict.int('number_of_pages'),
  numberOfRecords: strict.int('number_of_records'),
})
export type OrderHistory = Of<typeof OrderHistory>

/** What the list of orders shows of one when a buyer asks for help with it. */
export const ListedOrder = record({
  id: maybe.text('_id'),
  productName: maybe.text(),
  categoryName: maybe.text(),
  paymentId: maybe.text(),
  status: maybe.text(),
  createdAt: dateOrNothing(),
  amount: maybe.text(),
  icon: maybe.text(),
  color: maybe.text(),
  background: maybe.text(),
  orderStatus: maybe.text(),
})
export type ListedOrder = Of<typeof ListedOrder>
