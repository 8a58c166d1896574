import { buyerPreferences } from '@/common/session/buyer'
import { bool, int, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { GroceryEnvelope, wholeGroceryClient } from '../core/grocery-client'

const members = { label: text(), total: int(), value: text(), icon: text() }
const StoredTab = record(members)

export const OrderListTabData = record({
  ...members,
  /** The server's choice. */
  isSelected: bool('is_selected'),
})
export type OrderListTabData = Of<typeof OrderListTabData>

const OrderListTab = record({ data: maybe.list(OrderListTabData) })

/**
 * The tabs of the buyer's orders, or what to tell the buyer instead. They are kept for the profile, which shows them
 * before they have loaded.
 */
export async function fetchOrderListTab(): Promise<Result<readonly OrderListTabData[], string>> {
  const answer = await wholeGroceryClient.get('/order/list/tab', {
    query: { platform: 'android' },
    as: GroceryEnvelope,
  })
  if (!answer.ok) return fail('Server Failure')
  const { code, message, data } = answer.value
  if (code !== 1) return fail(message)
  const { data: tabs } = OrderListTab.read(data)
  buyerPreferences.set(key, (tabs ?? []).map(StoredTab.write))
  return tabs ? ok(tabs) : fail(message || 'Có lỗi xảy ra. Vui lòng thử  lại.')
}

/** The tabs of last time; undefined when there are none. */
export function getOrderListTabLocal(): readonly OrderListTabData[] | undefined {
  const stored = buyerPreferences.json(key)
  return Array.isArray(stored) ? stored.map(OrderListTabData.read) : undefined
}

const key = 'order_list_tab'
