import { useMemo } from 'react'
import { reportError } from '@/platform/report/report-error'
import type { OrderDetail } from '../../base/orders/order-detail'
import { BusTicket } from '../bus-tickets'
import { BookingCode } from './booking-code'
import { BusTicketCard } from './bus-ticket-card'
import { TicketNotes } from './ticket-notes'

/** The ticket of a paid order, as far as it is there already. */
export function BusResult({ order }: { order: OrderDetail }) {
  const ticket = useMemo(() => ticketIn(order), [order])
  if (!ticket) return null
  return (
    <div className="border-line border-t bg-line">
      {order.status === 'success' && <BookingCode code={ticket.ticketCode} />}
      <div className="flex flex-col gap-16 p-16">
        <BusTicketCard ticket={ticket} />
        <TicketNotes ticket={ticket} />
      </div>
    </div>
  )
}

/** The result of a payment stands, whatever is wrong with its ticket. */
export function ticketIn({ metadata }: OrderDetail): BusTicket | undefined {
  if (!metadata) return undefined
  try {
    return BusTicket.read(metadata.details)
  } catch (error) {
    reportError(error)
    return undefined
  }
}
