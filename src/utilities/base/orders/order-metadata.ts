import { object, strict } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** A card that was bought, with the code to scratch free. */
export const MobileCard = record({
  telcoCode: strict.text(),
  price: strict.int(),
  serial: strict.text(),
  pin: strict.text(),
  expiredDate: strict.text(),
})
export type MobileCard = Of<typeof MobileCard>

/** How the page of an order is decorated. */
export const Background = record({ web: strict.text(), wap: strict.text(), color: strict.text() })
export type Background = Of<typeof Background>

const part = () => strict.one(object())
const parts = () => strict.list(part())

const Members = record({
  cards: strict.list(MobileCard),
  film: part(),
  cinema: part(),
  sessionDate: strict.text(),
  sessionTime: strict.text(),
  tickets: parts(),
  room: strict.text(),
  /** Snacks at the cinema. */
  concessions: parts(),
  ticketCode: strict.text(),
  qrCode: strict.text(),
  stringTicketTypes: strict.text(),
  stringSeats: strict.text(),
  bookingCode: strict.text(),
  isRoundTrip: strict.int(),
  totalAmount: strict.int(),
  description: strict.text(),
  taxCode: strict.text(),
  departureLocation: strict.text(),
  arrivalLocation: strict.text(),
  itineraries: parts(),
  customerCode: strict.text(),
  serviceFee: strict.int(),
  billRefs: parts(),
})

// Where the services that have details of their own find them.
const ownDetails = {
  course: 'courseData',
  'sodo-1k': 'event1kData',
  'air-ticket': 'flightData',
  'air-ticket-intl': 'flightData',
  gas: 'gasData',
  'water-online': 'waterData',
  'flower-online': 'flowerData',
  'bus-ticket': 'busData',
  lottery: 'lotteryData',
} as const
const detailsOf: ReadonlyMap<string, OwnDetails> = new Map(Object.entries(ownDetails))
type OwnDetails = (typeof ownDetails)[keyof typeof ownDetails]

/** What was bought. Services with details of their own find the whole object under their name. */
export type Metadata = Of<typeof Members> & { readonly [name in OwnDetails]?: JsonObject }

export function readMetadata(value: unknown, categoryId?: string): Metadata {
  const metadata = Members.read(value)
  const own = detailsOf.get(categoryId ?? '')
  return own ? { ...metadata, [own]: readMap(value) } : metadata
}
