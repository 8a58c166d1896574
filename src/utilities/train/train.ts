import type { DateTime } from '@/platform/format/date-time'
import { hoursText, journeyText } from '@/platform/format/time-texts'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'

/** A time without a zone is Vietnam's, wherever the phone is. */
export const railwayTime = (field: Field<DateTime | undefined>): Field<DateTime | undefined> => ({
  ...field,
  read: (value) =>
    field.read(typeof value === 'string' && /[T ][\d:.]+$/.test(value) ? `${value}+07:00` : value),
})

export const Wagon = record({
  id: strict.int('Id'),
  number: strict.int('ToaNo'),
  /** The number that buyers read. */
  name: strict.text('ToaSo'),
  code: strict.text('ToaXe'),
  /** Which seat map it has. */
  layout: strict.int('ToaXeLayout'),
  /** Codes of the types of its seats. */
  seatTypes: or(strict.rows(strict.text(), 'ListLoaiCho'), []),
  description: maybe.text('ToaXeDienGiai'),
})
export type Wagon = Of<typeof Wagon>

/** A train's run between the two stations of a search. */
export const Train = record({
  id: strict.int('Id'),
  /** The same for every run of the train. */
  physicalId: strict.int('DMTauVatLyId'),
  code: strict.text('MacTau'),
  fromCode: strict.text('MaGaDi'),
  fromName: maybe.text('TenGaDi'),
  fromKilometre: strict.int('GaDiKM'),
  toCode: strict.text('MaGaDen'),
  toName: maybe.text('TenGaDen'),
  toKilometre: strict.int('GaDenKM'),
  /** "06:00:00" */
  departureClock: strict.text('GioDi'),
  arrivalClock: maybe.text('GioDen'),
  departure: railwayTime(strict.date('NgayDi')),
  arrival: railwayTime(strict.date('NgayDen')),
  /** When it leaves its first station. */
  start: railwayTime(strict.date('NgayXP')),
  /** A key of the day, which holds and orders send back. */
  day: strict.int('Ngay'),
  /** How long it runs. */
  minutes: maybe.int('ThoiGianChay'),
  freeSeats: maybe.int('TongChoCon'),
  wagons: or(strict.rows(Wagon, 'ToaXes'), []),
})
export type Train = Of<typeof Train>

/** The trains of one way; the booking code goes with every request about them. */
const FoundTrains = record({
  bookingCode: strict.text('BookingCode'),
  trains: or(strict.rows(Train, 'ListTau'), []),
})
export type FoundTrains = Of<typeof FoundTrains>

export const FoundTrips = record({
  departure: strict.one(FoundTrains, 'departureData'),
  return: strict.one(FoundTrains, 'returnData'),
})
export type FoundTrips = Of<typeof FoundTrips>

/** How long a train runs: "59p", "33g5p", and "1n 9g5p" when the railway counts it itself. */
export function runningTime({ minutes, departure, arrival }: Train): string {
  if (minutes !== undefined) return journeyText(minutes)
  if (!departure || !arrival) return ''
  return hoursText(Math.trunc((arrival.epoch - departure.epoch) / 60_000))
}
