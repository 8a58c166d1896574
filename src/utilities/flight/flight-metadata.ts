/*
 * Describes, for reading, the flights of a paid order: counts and the `pnr` under `extraInfo`, the
 * bought ticket under `extraInfoV2`, and a summary of each way.
 */
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { BoughtFlight } from './bought-flight'

/**
 * Sits under the keys `departureTime` and `arrivalTime`, which hold this whole object and not just
 * a time.
 */
const AirportCall = record({
  date: maybe.date(),
  terminal: maybe.text(),
  city: maybe.text(),
  code: maybe.text('airportCode'),
})

/**
 * Serves both ways of the trip; each end of a way may be absent by itself.
 */
const TicketWay = record({
  departure: maybe.one(AirportCall, 'departureTime'),
  arrival: maybe.one(AirportCall, 'arrivalTime'),
  flight: maybe.one(record({ airlineName: maybe.text(), serviceClass: maybe.text() })),
  /** What to mind before the flight. */
  warnings: maybe.list(text()),
})

/** What a paid order tells of its flights. */
export const FlightMetadata = record({
  bookingID: maybe.text(),
  extraInfo: maybe.one(
    record({
      pnr: maybe.text('PNR'),
      totalSSR: maybe.real(),
      totalAdult: maybe.real(),
      totalChild: maybe.real(),
      totalInfant: maybe.real(),
    }),
  ),
  ticket: maybe.one(BoughtFlight, 'extraInfoV2'),
  ticketInfo: maybe.one(record({ departure: maybe.one(TicketWay), return: maybe.one(TicketWay) })),
})
export type FlightMetadata = Of<typeof FlightMetadata>
