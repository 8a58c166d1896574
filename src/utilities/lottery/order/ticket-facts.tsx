import { maybe, one } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { OrderDetail } from '../../base/orders/order-detail'
import { TicketDetail } from '../lottery-api'

/** What the server keeps of an order of tickets. */
export const BoughtTickets = record({
  supplier: maybe.text(),
  /** The partner's number of the order. */
  partnerOrderId: maybe.text(),
  billCode: maybe.text('billcode'),
  payment: one(record({ transactionId: maybe.text() })),
  ticketDetail: one(TicketDetail),
  /** The order's state, and its colours as hexadecimal digits. */
  text: maybe.text(),
  color: maybe.text(),
  background: maybe.text(),
  /** The partner's page with all that the buyer has booked. */
  link: maybe.text(),
})
export type BoughtTickets = Of<typeof BoughtTickets>

type Row = readonly [name: string, value: string | number | undefined]

export const FactRows = ({ rows }: { rows: readonly Row[] }) => (
  <dl className="flex flex-col gap-12 px-12 pb-12 text-14">
    {rows.map(([name, value]) => (
      <div key={name} className="flex justify-between gap-16">
        <dt className="shrink-0 text-utility-muted">{name}</dt>
        <dd className="min-w-0 text-right font-medium text-utility-ink wrap-anywhere">{value}</dd>
      </div>
    ))}
  </dl>
)

export const factsOf = ({ supplier, partnerOrderId, billCode, ticketDetail }: BoughtTickets): Row[] => [
  ['Nhà cung cấp', supplier],
  ['Mã đơn hàng', partnerOrderId],
  ['Mã hóa đơn', billCode],
  ['Tên sản phẩm', ticketDetail.productName],
  ['Số kỳ quay', ticketDetail.drawNumber],
]

/** Stands below an order's result. */
export function ResultFacts({ order: { metadata } }: { order: OrderDetail }) {
  if (!metadata) return
  const tickets = BoughtTickets.read(metadata.details)
  return (
    <div className="mt-8 bg-white pt-12">
      <FactRows rows={[['Mã giao dịch', tickets.payment.transactionId], ...factsOf(tickets)]} />
    </div>
  )
}
