import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { groceryClient } from '../core/grocery-client'
import { LostAndFound } from '../core/lost-and-found'

/** The buyer's orders in progress, of which new ones are. */
export const lostOrders = new LostAndFound('grocery/orders', async () => {
  const platform = 'android'
  const tabs = await groceryClient.get('/order/list/tab', { query: { platform }, as: OrderTabs })
  const [tab] = tabs.ok ? tabs.value.tabs : []
  if (!tab) return undefined
  const query = { tab: tab.value, platform, skip: 0, start_at: 0, is_problem: false, version: 6 }
  const page = await groceryClient.get('/order/list', { query, as: Orders })
  return page.ok ? page.value.orders.map(({ orderNumber }) => orderNumber) : undefined
})

const OrderTabs = record({ tabs: list(record({ value: text() }), 'data') })
const Orders = record({ orders: list(record({ orderNumber: text('order_number') }), 'list_order') })
