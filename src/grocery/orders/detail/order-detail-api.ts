import { groceryClient } from '@/grocery/base/core/grocery-client'
import { segment } from '@/platform/http/address'
import { bool, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { OrderDetail } from './order-detail'

/** Whether the server has done it, or why not. */
const OrderAction = record({ isSuccess: bool('is_success'), errorMessage: text('error_message') })

export const fetchOrderDetail = (orderNumber: string) =>
  groceryClient.get(`/order/detail/${segment(orderNumber)}`, { query: { version: 6 }, as: OrderDetail })

export const cancelOrder = (orderNumber: string, cancelReason: string) =>
  groceryClient.post(
    '/order/cancel',
    { order_number: orderNumber, cancel_reason: cancelReason },
    { as: OrderAction },
  )

/** The buyer has the order in hand. */
export const confirmReceived = (orderNumber: string) =>
  groceryClient.post('/order/confirm-received', { order_number: orderNumber }, { as: OrderAction })

/** Tells the buyer of a "no" that came without words. */
export const unexplained = 'Có lỗi xảy ra. Vui lòng thử lại.'
