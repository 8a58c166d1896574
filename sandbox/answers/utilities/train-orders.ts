/*
 * Keeps the buyer's train bookings and answers requests for ticket discounts and for the booking
 * history. Sample bookings are built when the module loads, and goods puts another in front of
 * them when payment.ts stores a paid train order. Both go through itinerary, which looks the train
 * up again with trainsOn so that times and station names match those of the search.
 */
import { delay, HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { railway, stationOf, trainsOn } from './trains'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/** One way of a bought ticket, for the passengers as the order names them. */
function itinerary(day: string, from: string, to: string, run: number, passengers: readonly JsonObject[]) {
  const trains = trainsOn(day, from, to)
  // run may be a full train id, as an order sends it, or an index from 0 to 3, as the sample
  // bookings use. Ids are built from the date and are far larger, so the two do not collide.
  const train = trains.find(({ Id }) => Id === run) ?? trains[run]
  // The first passenger decides the direction for the whole itinerary, and one without isDeparture
  // counts as departing. Times from trainsOn carry no zone, so +07:00 is added here. The seat
  // number is the last three digits of the ticket id: 72,012 gives seat 12, which matches how
  // trains.ts composes ticket ids.
  return {
    trainId: train?.Id,
    trainCode: train?.MacTau,
    isDeparture: passengers[0]?.isDeparture !== false,
    departureTime: `${train?.NgayDi}+07:00`,
    arrivalTime: `${train?.NgayDen}+07:00`,
    departureStationCode: from,
    departureStationName: train?.TenGaDi,
    arrivalStationCode: to,
    arrivalStationName: train?.TenGaDen,
    passengers: passengers.map(({ fullName, identityNo, dateOfBirth, wagonName, ticketId }, place) => ({
      fullName,
      identityNo,
      dateOfBirth,
      wagonName,
      ticketId,
      seatNo: readInt(ticketId) % 1000,
      seatType: 'NML',
      ticketStatusId: place === 0 ? 7 : 5,
      ticketPdfUrl: 'https://static.zorvo.example/trains/ticket.pdf',
    })),
  }
}

const mai = { fullName: 'TRAN MAI', identityNo: '001190012345', wagonName: '1' }
const an = { fullName: 'TRAN AN', dateOfBirth: '02/05/2019', wagonName: '1' }
const dayIn = (days: number) => CalendarDay.today().plus(days).toString()

/**
 * The dates are counted from the day the module is loaded, which keeps some trips ahead and others
 * in the past.
 */
const bookings: JsonObject[] = [
  {
    bookingStatus: 'inprocess',
    itineraries: [itinerary(dayIn(9), 'SGO', 'NTR', 1, [{ ...mai, ticketId: 81_004 }])],
  },
  {
    bookingStatus: 'success',
    itineraries: [
      itinerary(dayIn(3), 'HUE', 'HNO', 2, [
        { ...mai, ticketId: 72_012, isDeparture: false },
        { ...an, ticketId: 72_013 },
      ]),
      itinerary(dayIn(-2), 'HNO', 'HUE', 0, [
        { ...mai, ticketId: 71_022 },
        { ...an, ticketId: 71_023 },
      ]),
    ],
  },
  {
    bookingStatus: 'fail',
    itineraries: [itinerary(dayIn(-30), 'HNO', 'VIN', 3, [mai])],
  },
]

/** What a paid order tells of its trains. */
export function goods(url: string, body: JsonObject): JsonObject {
  if (!url.includes('/train/')) return {}
  const trip = readMap(body.trainInfo)
  const [from, to] = [readText(trip.originStationCode), readText(trip.destinationStationCode)]
  const passengers = readList(body.passengers).map(readMap)
  const [there, back] = [true, false].map((way) =>
    passengers.filter(({ isDeparture }) => isDeparture === way),
  ) as [JsonObject[], JsonObject[]]
  // Passengers are split by a strict true or false in isDeparture, so one without it joins neither
  // way. A return itinerary exists only if somebody travels back, and it swaps the two stations.
  const itineraries = [
    itinerary(readText(trip.departureTime), from, to, readInt(trip.departureTrainId), there),
    ...(back.length > 0
      ? [itinerary(readText(trip.returnTime), to, from, readInt(trip.returnTrainId), back)]
      : []),
  ]
  // This changes shared state: calling goods twice for one order would list the booking twice. The
  // newest comes first.
  bookings.unshift({ bookingStatus: 'success', itineraries })
  const [departureLocation, arrivalLocation] = [stationOf(from)[1], stationOf(to)[1]]
  return {
    category: 'train',
    categoryName: 'Vé tàu hỏa',
    productName: `${departureLocation} → ${arrivalLocation}`,
    metadata: { bookingCode: 'TAU-2041', departureLocation, arrivalLocation, itineraries },
  }
}

export default [
  // What a type takes off, and with it an offer for those who book early.
  http.post('*/train/1.0/promotions', async ({ request }) => {
    const { TicketId, GiaVe, MaPT } = readMap(readMap(await request.json()).HanhKhach)
    const price = readInt(GiaVe)
    // TyLe is the percentage a passenger type pays, and an unknown type pays 100. With a price of
    // 412 and type 2 at 75, GiamGiaPT is 103, so the two offers come to 260 and 280, including the
    // 1 for BaoHiem.
    const share = railway.ListDoiTuongKH.find((type) => type.MaPT === MaPT)?.TyLe ?? 100
    const GiamGiaPT = Math.round((price * (100 - share)) / 100)
    return good(
      [50, 30].map((GiamGiaTG) => ({
        TenKhuyenMai: GiamGiaTG === 50 ? 'Mua vé sớm' : 'Đi tàu ngày thường',
        PromotionVerifyKey: `key-${GiamGiaTG}`,
        CalcKhuyenMai: {
          GiaVe: price,
          BaoHiem: 1,
          GiamGiaPT,
          GiamGiaTG,
          TienThu: price - GiamGiaPT - GiamGiaTG + 1,
          Signature: `${TicketId}-${MaPT}-${GiamGiaTG}`,
        },
      })),
    )
  }),

  http.post('*/train/1.0/reservations/booking_history', async () => {
    await delay()
    return good(bookings)
  }),
]
