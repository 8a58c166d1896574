import { groceryClient } from '@/grocery/base/core/grocery-client'
import { OrderListData } from './order-list'

export interface FetchOrderListParams {
  /** The tab's value. */
  tab: string
  skip: number
  startAt: number
  isProblem: boolean
  /** Is to stand among the answer. */
  orderNumber?: string | undefined
}

/** One page of the orders in a tab. */
export const fetchOrderList = ({ tab, skip, startAt, isProblem, orderNumber }: FetchOrderListParams) =>
  groceryClient.get('/order/list', {
    query: {
      tab,
      platform: 'android',
      skip,
      start_at: startAt,
      is_problem: isProblem,
      version: 6,
      order_number: orderNumber || undefined,
    },
    as: OrderListData,
  })
