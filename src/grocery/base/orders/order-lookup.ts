import { buyerChanged } from '@/common/session/buyer'
import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { after } from '@/platform/time/timer'
import { groceryClient } from '../core/grocery-client'

/*
 * Whether the server has made an order although its answer got lost: the buyer's list then holds one that wasn't there
 * when the checkout was opened.
 */

/** Notes which orders there are. */
export function rememberOrders(): void {
  known = newestOrders()
}

/** Notes an order whose answer has come. */
export function rememberOrder(orderNumber: string): void {
  known = known?.then((numbers) => numbers && [...numbers, orderNumber])
}

/** The number of an order that has appeared since. Without one it may still be on its way. */
export async function findNewOrder(): Promise<string | undefined> {
  const before = await known
  if (!before) return undefined
  for (const pause of [0, 2000, 3000]) {
    await new Promise<void>((resolve) => after(pause, resolve))
    const found = (await newestOrders())?.find((number) => !before.includes(number))
    if (found) return found
  }
  return undefined
}

let known: Promise<readonly string[] | undefined> | undefined
buyerChanged.listen(() => {
  known = undefined
})

/** The orders in progress, of which new ones are; nothing when the server doesn't tell. */
async function newestOrders(): Promise<readonly string[] | undefined> {
  const platform = 'android'
  const tabs = await groceryClient.get('/order/list/tab', { query: { platform }, as: OrderTabs })
  const [tab] = tabs.ok ? tabs.value.tabs : []
  if (!tab) return undefined
  const query = { tab: tab.value, platform, skip: 0, start_at: 0, is_problem: false, version: 6 }
  const page = await groceryClient.get('/order/list', { query, as: Orders })
  return page.ok ? page.value.orders.map(({ orderNumber }) => orderNumber) : undefined
}

const OrderTabs = record({ tabs: list(record({ value: text() }), 'data') })
const Orders = record({ orders: list(record({ orderNumber: text('order_number') }), 'list_order') })
