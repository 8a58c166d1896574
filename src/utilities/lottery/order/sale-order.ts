import { maybe } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'

const SaleOrder = record({
  billCode: maybe.text('billcode'),
  orderId: maybe.text('order_id'),
  checkSum: maybe.text('check_sum'),
  /** To pay, in đồng: the tickets and what the partner takes for keeping them. */
  total: maybe.real('trans_amount'),
  ticketPrice: maybe.real('amount'),
  keepingFee: maybe.real('fee'),
})

/** Tickets that the buyer has chosen on the partner's page, and that wait for their payment. */
export type SaleOrder = Required<Of<typeof SaleOrder>>

/**
 * The order in what the app answers when the partner's page is done: the page's last address. Other pages than the sale
 * end the same way, without an order.
 */
export function orderIn(answer: unknown): SaleOrder | 'unreadable' | undefined {
  const { result } = readMap(answer)
  const address = typeof result === 'string' ? parseAddress(result) : undefined
  if (!address) return undefined
  const order = SaleOrder.read(Object.fromEntries(address.searchParams))
  if (isWhole(order)) return order
  return order.billCode || order.orderId ? 'unreadable' : undefined
}

function isWhole(order: Of<typeof SaleOrder>): order is SaleOrder {
  const { billCode, orderId, total = 0, ticketPrice = -1, keepingFee = -1 } = order
  return Boolean(billCode && orderId) && total > 0 && ticketPrice >= 0 && keepingFee >= 0
}
