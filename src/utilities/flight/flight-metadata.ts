import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { BoughtFlight } from './bought-flight'

const AirportCall = record({
  date: strict.date(),
  terminal: strict.text(),
  city: strict.text(),
  code: strict.text('airportCode'),
})

const TicketWay = record({
  departure: strict.one(AirportCall, 'departureTime'),
  arrival: strict.one(AirportCall, 'arrivalTime'),
  flight: strict.one(record({ airlineName: strict.text(), serviceClass: strict.text() })),
  /** What to mind before the flight. */
  warnings: strict.list(strict.text()),
})

/** What a paid order tells of its flights. */
export const FlightMetadata = record({
  bookingID: strict.text(),
  extraInfo: strict.one(
    record({
      pnr: strict.text('PNR'),
      totalSSR: strict.real(),
      totalAdult: strict.real(),
      totalChild: strict.real(),
      totalInfant: strict.real(),
    }),
  ),
  ticket: strict.one(BoughtFlight, 'extraInfoV2'),
  ticketInfo: strict.one(record({ departure: strict.one(TicketWay), return: strict.one(TicketWay) })),
})
export type FlightMetadata = Of<typeof FlightMetadata>
