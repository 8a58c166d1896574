import type { DateTime } from '@/platform/format/date-time'
import { list, maybe } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

/** A moment sent in UTC or with a zone, shown on Vietnam's clocks. */
const localDate: Field<DateTime | undefined> = {
  read: (value) => maybe.date().read(value)?.toLocal(),
  write: (date) => date?.toString(),
}

/** The trip of a bought ticket, with all that the passenger needs on the way. */
export const TicketTrip = record({
  departureCityName: maybe.text(),
  arrivalCityName: maybe.text(),
  departureDate: localDate,
  arrivalDate: localDate,
  /** In minutes. */
  duration: maybe.int(),
  companyName: maybe.text(),
  seatTypeName: maybe.text(),
  /** How many seats. */
  ticket: maybe.int(),
  seatPosition: maybe.text(),
  /** A stop of the coach, or one of its shuttle; the same where the passenger leaves. */
  pickup: maybe.text(),
  pickupTime: maybe.text(),
  transfer: maybe.text(),
  transferTime: maybe.text(),
  dropOffInfo: maybe.text(),
  dropOffPointTime: maybe.text(),
  dropOffTransferInfo: maybe.text(),
  arriveTransferTime: maybe.text(),
  description: maybe.text(),
  vehicleNumber: maybe.text(),
  driverName: maybe.text(),
  driverPhones: {
    key: 'driverPhoneNumber',
    read: (value) =>
      readText(value)
        .split(',')
        .map((part) => part.trim())
        .filter(Boolean),
    write: (phones: readonly string[]) => phones.join(', '),
  },
})
export type TicketTrip = Of<typeof TicketTrip>

/** A bought ticket. An odd value in it must not keep the passenger from the rest. */
export const BusTicket = record({
  id: maybe.int(),
  ticketCode: maybe.text(),
  contactLastName: maybe.text(),
  contactFirstName: maybe.text(),
  contactPhoneNumber: maybe.text(),
  contactEmail: maybe.text(),
  customerIdNumber: maybe.text(),
  note: maybe.text(),
  itineraries: list(TicketTrip),
  warnings: list(maybe.text()),
  policyWarning: maybe.text(),
  /** What cancelling costs up to some time before departure. They come some time after the ticket itself. */
  policies: list(record({ id: maybe.int(), title: maybe.text(), feeContent: maybe.text() })),
  paymentWarning: maybe.text(),
})
export type BusTicket = Of<typeof BusTicket>
