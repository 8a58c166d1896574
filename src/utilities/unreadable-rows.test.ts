/*
 * Checks, over many of the utilities' requests, that one unreadable row in a list costs only that
 * row and not the whole answer. Each case wraps its rows the way its own request expects them, and
 * a single test body fakes the answer, fetches it and counts which rows are left. A separate test
 * covers a film's rating, where an unreadable value costs not even the row.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { getRedeemCodes } from '@/common/redeem/redeem-api'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fetchWebCategories } from './base/catalogue/categories-api'
import { fetchSavedPassengers } from './base/passengers/saved-passengers-api'
import { getBusStations } from './bus/buses-api'
import { fetchCinemaDays, fetchCinemas, fetchFilms } from './cinema/cinema-api'
import { getAirports } from './flight/airports-api'
import { fetchBoughtFlights, fetchFlightConfig, searchFlights } from './flight/flight-api'
import { getFlashSale } from './top-up/flash-sale-api'
import { Train, Wagon } from './train/train'
import { fetchSeats, getRailway, searchWay } from './train/trains-api'

beforeEach(() => {
  const user = { userStatus: 'Linked', tirselUserToken: 'u' } as const
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
})

const day = new CalendarDay(2027, 3, 14)
const flight = {
  from: 'HAN',
  to: 'SGN',
  departure: day,
  isRoundTrip: false,
  isInternational: false,
  passengers: { adult: 1, child: 0, infant: 0 },
}
/**
 * Serves as both ends of the trip, since the faked answer doesn't depend on what is asked.
 */
const station = { id: 1, code: 'HNO' }
const searchTrains = () =>
  searchWay({ category: {}, from: station, to: station, departure: day, passengers: 1 }, 'departure', 'B')
/**
 * An empty train is enough: fetchSeats sends null for the ids that are missing.
 */
const train = { train: Train.make(), bookingCode: 'B' }
const lan = { _id: 'good', type: 'ADT', dob: '1990-06-05' }

// Each case gives a name, the request, a function that puts rows into the answer's shape, a
// readable row, and the fields that spoil it. The word "good" has to stand in a field that
// survives reading, as the test counts it in the result.
test.each<[string, () => Promise<unknown>, (...rows: object[]) => unknown, good: object, odd: object]>([
  [
    'flights',
    () => searchFlights(flight),
    (...departureFlights) => ({ departureFlights }),
    { FlightID: 'good', TotalAmount: 900_000 },
    { AdultFare: 801_000.5 },
  ],
  ['services', fetchWebCategories, (...rows) => rows, { _id: 'good' }, { _id: 7 }],
  ['codes', () => getRedeemCodes(), (...result) => ({ result }), { code: 'good' }, { code: 7 }],
  ['airports', () => getAirports(), (...rows) => rows, { code: 'good' }, { code: 7 }],
  ['tickets of flights', fetchBoughtFlights, (...rows) => rows, { _id: 'good' }, { _id: 7 }],
  ['saved passengers', fetchSavedPassengers, (...rows) => rows, lan, { dob: 'unknown' }],
  [
    'passengers of the last flights',
    fetchFlightConfig,
    (...recentPassengers) => ({ recentPassengers }),
    lan,
    { phone: 901 },
  ],
  ['stations of buses', getBusStations, (...rows) => rows, { id: 'good' }, { id: 7 }],
  ['trains', searchTrains, (...rows) => rows, { MacTau: 'good' }, { Id: '7' }],
  [
    'seats of a wagon',
    () => fetchSeats(train, Wagon.make()),
    (...rows) => rows,
    { LoaiCho: 'good' },
    { GiaVe: '9' },
  ],
  ['stations of trains', getRailway, (...ListGaBacNam) => ({ ListGaBacNam }), { MaGa: 'good' }, { TenGa: 7 }],
  ['cinemas', () => fetchCinemas(), (...rows) => rows, { cinemaName: 'good' }, { cinemaId: 'A' }],
  [
    'showings',
    () => fetchCinemaDays({ name: '', chainName: '', showings: [] }),
    (...schedules) => [{ films: [{ filmId: 'A', schedules }] }],
    { roomName: 'good' },
    { sessionId: 'A' },
  ],
  [
    'products of a sale',
    () => getFlashSale('topup'),
    (...product_list) => ({ product_list }),
    { product_code: 'good' },
    { flash_sale_price: '9000' },
  ],
])('of %s, one that can’t be read is left out alone', async (_, fetch, listOf, good, odd) => {
  // The spoiled row stands between two readable ones, so reading has to go on after it. It is a
  // copy of the good row with fields replaced: for trains it keeps the code "good" but has the
  // text "7" as its id, where a whole number is needed.
  const data = listOf(good, { ...good, ...odd }, good)
  answerWith(http.all('*', () => HttpResponse.json({ status: 1, error: { status: 1 }, data })))
  // getRailway keeps its answer for later calls, so it sees these rows only because nothing in
  // this file has asked for it before.
  const answer = await fetch()
  expect(answer).toMatchObject({ ok: true })
  // Two matches are the outer rows. In the case of trains, a third would mean that the spoiled row
  // got through; no match would mean that the whole list was lost.
  expect(JSON.stringify(answer).match(/good/g)).toHaveLength(2)
})

test('a film whose rating is none stays', async () => {
  // The first rating is a text without a number, the second a plain number.
  const data = [
    { filmId: 'A', imdbPoint: 'sắp có' },
    { filmId: 'B', imdbPoint: 8.2 },
  ]
  answerWith(http.all('*', () => HttpResponse.json({ error: { status: 1 }, data })))
  // The list has to hold exactly these two films in this order, the first with 0 for its rating.
  expect(await fetchFilms('showing')).toMatchObject({ value: [{ id: 'A', imdbRating: 0 }, { id: 'B' }] })
})
