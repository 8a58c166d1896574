import { buyerChanged } from '@/common/session/buyer'
import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { after } from '@/platform/time/timer'
import { groceryClient } from '../core/grocery-client'

/*
 * Whether the server has made an order although its answer got lost: the buyer's list then holds one that wasn't there
 * when the checkout was opened.
 */

/** Nobody knows whether there is an order now. Saving again could make a second one. */
export interface UnknownOrder {
  kind: 'unknown'
}

/** The orders of the time when the checkout was opened; while one is missed, of the time before that. */
let known: Promise<readonly string[] | undefined> | undefined

/** What was to be ordered when no answer came: the order may still appear. */
let missed: readonly string[] | undefined

buyerChanged.listen(() => {
  known = undefined
  missed = undefined
})

/** Notes which orders there are. */
export function rememberOrders(): void {
  if (!missed) known = newestOrders()
}

/** Notes an order of which the buyer hears now. */
export function rememberOrder(orderNumber: string): void {
  missed = undefined
  known = known?.then((numbers) => numbers && [...numbers, orderNumber])
}

/** The number of the order whose answer got lost. Without one it may still be on its way, and is missed from now on. */
export async function findLostOrder(goods: readonly string[]): Promise<string | undefined> {
  missed = goods
  const look = async () => {
    for (const pause of [0, 2000, 3000]) {
      await wait(pause)
      const order = await findNewOrder()
      if (order.ok && order.value) return order.value
    }
    return undefined
  }
  // The buyer looks at a spinner meanwhile.
  return Promise.race([look(), wait(8000)])
}

/** To be asked before goods are ordered: the number of an order that has some of them and was missed until now. */
export async function findMissedOrder(
  goods: readonly string[],
): Promise<Result<string | undefined, UnknownOrder>> {
  if (!missed) return ok(undefined)
  const isSame = goods.some((good) => missed?.includes(good))
  const order = (await Promise.race([findNewOrder(), wait(5000)])) ?? unknown
  if (isSame) return order
  if (order.ok && order.value) rememberOrder(order.value)
  return ok(undefined)
}

const unknown = fail<UnknownOrder>({ kind: 'unknown' })

const wait = (milliseconds: number) =>
  new Promise<undefined>((resolve) => after(milliseconds, () => resolve(undefined)))

async function findNewOrder(): Promise<Result<string | undefined, UnknownOrder>> {
  const before = await known
  // Nobody could say which of them is new.
  if (!before) return ok(undefined)
  const now = await newestOrders()
  return now ? ok(now.find((number) => !before.includes(number))) : unknown
}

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
