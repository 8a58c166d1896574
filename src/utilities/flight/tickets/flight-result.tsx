import { useMemo } from 'react'
import { reportError } from '@/platform/report/report-error'
import type { OrderDetail } from '../../base/orders/order-detail'
import { FlightMetadata } from '../flight-metadata'
import { GuaranteeBanner } from '../views/guarantee-banner'
import { BookingCode } from './booking-code'
import { ImportantNotes } from './important-notes'
import { ItineraryCard } from './itinerary-card'

/** What a paid order tells of its flights: the airline's code, the flights, what to mind. */
export function FlightResult({ order }: { order: OrderDetail }) {
  const { ticket, extraInfo, ticketInfo } = useMemo(() => flightsIn(order), [order])
  const pnr = ticket?.pnr || extraInfo?.pnr
  const hasCode = order.status === 'success' && !!pnr
  if (!hasCode && !ticket) return null
  return (
    <div className="border-line border-t bg-line">
      {hasCode && <BookingCode pnr={pnr} isIssued />}
      {ticket && (
        <div className="flex flex-col gap-16 px-16 pt-16">
          <div className="-mb-16">
            {ticket.itineraries.map((itinerary) => (
              <ItineraryCard key={itinerary.id} itinerary={itinerary} />
            ))}
          </div>
          <GuaranteeBanner event={ticket.event} categoryId={order.category ?? 'air-ticket'} isOnTicket />
          <ImportantNotes notes={ticketInfo?.departure?.warnings} />
        </div>
      )}
    </div>
  )
}

/** The result of a payment stands, whatever is wrong with what it tells of the flights. */
export function flightsIn({ metadata }: OrderDetail): FlightMetadata {
  try {
    return FlightMetadata.read(metadata?.details)
  } catch (error) {
    reportError(error)
    return FlightMetadata.make()
  }
}
