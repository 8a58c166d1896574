import { maybe, object } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

/** A card that was bought, with the code to scratch free. */
export const MobileCard = record({
  telcoCode: maybe.text(),
  price: maybe.int(),
  serial: maybe.text(),
  pin: maybe.text(),
  expiredDate: maybe.text(),
})
export type MobileCard = Of<typeof MobileCard>

/** How the page of an order is decorated. */
export const Background = record({ web: maybe.text(), wap: maybe.text(), color: maybe.text() })
export type Background = Of<typeof Background>

const part = () => maybe.one(object())
const parts = () => maybe.list(object())

const Members = record({
  cards: maybe.list(MobileCard),
  film: part(),
  cinema: part(),
  sessionDate: maybe.text(),
  sessionTime: maybe.text(),
  tickets: parts(),
  room: maybe.text(),
  /** Snacks at the cinema. */
  concessions: parts(),
  ticketCode: maybe.text(),
  qrCode: maybe.text(),
  stringTicketTypes: maybe.text(),
  stringSeats: maybe.text(),
  bookingCode: maybe.text(),
  isRoundTrip: maybe.int(),
  totalAmount: maybe.int(),
  description: maybe.text(),
  taxCode: maybe.text(),
  departureLocation: maybe.text(),
  arrivalLocation: maybe.text(),
  itineraries: parts(),
  customerCode: maybe.text(),
  serviceFee: maybe.int(),
  billRefs: parts(),
})

/** What was bought. */
export type Metadata = Of<typeof Members> & {
  /** All that is told of it, for the service that sold it. */
  readonly details: JsonObject
}

export const readMetadata = (value: JsonObject): Metadata => ({ ...Members.read(value), details: value })
