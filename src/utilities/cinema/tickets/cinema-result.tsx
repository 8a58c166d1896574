import { useMemo } from 'react'
import { reportError } from '@/platform/report/report-error'
import type { OrderDetail } from '../../base/orders/order-detail'
import { type CinemaTicket, ticketIn } from './cinema-ticket'
import { CinemaTicketCard } from './cinema-ticket-card'

/** The ticket of a paid order, as far as it is there already. */
export function CinemaResult({ order }: { order: OrderDetail }) {
  const ticket = useMemo(() => ticketOf(order), [order])
  return (
    ticket && (
      <div className="bg-line p-16">
        <CinemaTicketCard ticket={ticket} />
      </div>
    )
  )
}

/** The result of a payment stands, whatever is wrong with its ticket. */
function ticketOf({ status = '', metadata }: OrderDetail): CinemaTicket | undefined {
  try {
    return ticketIn(metadata?.details ?? {}, statuses.get(status) ?? 'fail')
  } catch (error) {
    reportError(error)
    return undefined
  }
}

/** What a ticket's status is called for each of its order's. */
const statuses: ReadonlyMap<string, string> = new Map([
  ['success', 'success'],
  ['inprogress', 'inprocess'],
])
