import type { DateTime } from '@/platform/format/date-time'
import { raw, strict } from '@/platform/json/fields'
import { parseJson, writeJson } from '@/platform/json/json'
import { readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'

/** A seat of a bought bus ticket. */
export const Seat = record({
  id: strict.int(),
  reservationId: strict.int(),
  itineraryId: strict.int(),
  ticketId: strict.int(),
  /** The seat's code on the coach. */
  seatCode: strict.text(),
  code: strict.text(),
  coach: strict.int(),
  row: strict.int(),
  column: strict.int(),
  fare: strict.int(),
})
export type Seat = Of<typeof Seat>

/** A moment sent in UTC or with a zone, shown on the phone's clock. */
const localDate = (pattern?: string): Field<DateTime | undefined> => ({
  read: (value) => strict.date().read(value)?.toLocal(),
  write: (date) => (pattern ? date?.format(pattern) : date?.toString()),
})

const trip = {
  id: strict.int(),
  reservationId: strict.int(),
  departureLocationId: strict.int(),
  departureLocationName: strict.text(),
  departureLocationAddress: strict.text(),
  arrivalLocationId: strict.int(),
  arrivalLocationName: strict.text(),
  arrivalLocationAddress: strict.text(),
  pickupId: strict.int(),
  pickupAddress: strict.text(),
  pickupText: strict.text(),
  dropOffId: raw(),
  dropOffAddress: raw(),
  dropOffText: raw(),
  departureDate: localDate(),
  // The service takes this one without its time.
  arrivalDate: localDate('yyyy-MM-dd'),
  tripName: strict.text(),
  companyId: strict.text(),
  companyName: strict.text(),
  ticket: strict.int(),
  seatPosition: strict.text(),
  ticketCode: strict.text(),
  seatType: strict.int(),
  seatTypeName: strict.text(),
  duration: strict.int(),
}
const dropOff = {
  dropOffPointId: strict.int(),
  dropOffInfo: strict.text(),
  dropOffTransferInfo: raw(),
  arriveTransferId: raw(),
  seats: strict.list(Seat),
}

/** One leg of a ticket in the list of bought ones. */
export const ListedItinerary = record({
  ...trip,
  policy: strict.text(),
  pickup: strict.text(),
  transferId: raw(),
  transfer: strict.text(),
  ...dropOff,
  arrivalCityName: strict.text(),
  departureCityName: strict.text(),
})
export type ListedItinerary = Of<typeof ListedItinerary>

/** One leg of a bought ticket, with all that the passenger needs on the way. */
export const Itinerary = record({
  ...trip,
  policy: textsInJson(),
  pickup: strict.text(),
  transferId: raw(),
  transfer: raw(),
  ...dropOff,
  vehicleNumber: strict.text(),
  driverName: strict.text(),
  driverPhoneNumber: textsBetweenCommas(),
  departureCityName: strict.text(),
  arrivalCityName: strict.text(),
  pickupTime: strict.text(),
  transferTime: strict.text(),
  dropOffPointTime: strict.text(),
  arriveTransferTime: strict.text(),
  description: strict.text(),
})
export type Itinerary = Of<typeof Itinerary>

/** A list of texts that is sent as JSON inside a text. */
function textsInJson(): Field<readonly string[] | undefined> {
  return {
    read(value) {
      const text = strict.text().read(value)
      return text === undefined ? undefined : strict.list(strict.text()).read(parseJson(text))
    },
    write: (texts) => texts && writeJson(texts),
  }
}

function textsBetweenCommas(): Field<readonly string[] | undefined> {
  return {
    read: (value) =>
      value === undefined || value === null
        ? undefined
        : readText(value)
            .split(',')
            .map((part) => part.trim()),
    write: (texts) => texts?.join(', '),
  }
}
