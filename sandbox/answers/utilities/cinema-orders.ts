/*
 * Plays the cinema's side of an order: ticket types, snacks, one room of seats, the reservation
 * and the list of bookings. Two stores in memory link the steps: `soldSeats`, which the seat map
 * lays over a fixed plan, and `booked`, which the history returns. `goods` writes to both when
 * given a cinema order, so the next seat map and history show it. The reservation handler refuses
 * one seat once and otherwise leaves the answer to a later handler.
 */
import { HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { films } from './cinemas'

const refused = (message: string, error_code: string) =>
  HttpResponse.json({ error: { status: 0, message, error_code } })
const good = (data: unknown) => HttpResponse.json({ error: { status: 1, message: '' }, data })

const ticketTypes = [
  { areaId: 1, areaName: 'Thường', typeCode: 'STD', typeName: 'Vé người lớn', typePrice: 75_000 },
  { areaId: 2, areaName: 'VIP', typeCode: 'VIP', typeName: 'Vé ghế VIP', typePrice: 95_000 },
  { areaId: 3, areaName: 'Đôi', typeCode: 'DBL', typeName: 'Vé ghế đôi (2 người)', typePrice: 190_000 },
].map((type) => ({
  ...type,
  areaNameEn: type.typeCode,
  typeDescription: '',
  typeMax: 8,
  stringSeats: '',
}))

const snackGroups = [
  {
    groupCode: 'combo',
    groupName: 'Combo',
    items: [
      {
        id: 1,
        code: 'C1',
        name: 'Combo một mình',
        desc: '1 bắp, 1 nước ngọt',
        img: emoji('popcorn', { width: 120, height: 80, background: '#FDE8D0' }),
        price: 79_000,
      },
      {
        id: 2,
        code: 'C2',
        name: 'Combo đôi',
        description: '1 bắp lớn, 2 nước ngọt',
        img: emoji('cup-with-straw', { width: 120, height: 80, background: '#DCE8FB' }),
        price: 109_000,
      },
    ],
  },
  { groupCode: 'none', groupName: 'Khác' },
]

/** Rows of 12: single seats, VIP ones behind, sofas for three, and double seats last. */
const rows = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H'].map((letter, rowIndex): readonly JsonObject[] => {
  // Type and area go by row: A to C have 0 and 1, D to F have 1 and 2, G has 7 and 2, H has 3 and
  // 3. The areas are the `areaId`s of `ticketTypes`, so the two must change together.
  const [type, areaId] = rowIndex < 3 ? [0, 1] : rowIndex < 6 ? [1, 2] : rowIndex === 6 ? [7, 2] : [3, 3]
  const label = { code: letter, type: 10, status: 0, group: '' }
  // The row's letter comes first as a cell of its own, so seat 1 is at index 1 though its
  // `colIndex` is 0. A fixed pattern takes some seats from the start: in row D, 3 * 5 + 7 = 22
  // divides by 11 and marks D8.
  return [
    label,
    ...Array.from({ length: rowIndex === 0 ? 10 : 12 }, (_, colIndex) => ({
      code: `${letter}${colIndex + 1}`,
      type,
      status: (rowIndex * 5 + colIndex) % 11 === 0 ? 1 : 0,
      group: '',
      data: { areaId, areaIndex: areaId, rowIndex, colIndex },
    })),
  ]
})

/** Seats that were bought meanwhile. */
export const soldSeats = new Set<string>()

/** Whoever orders it first comes too late. */
const wantedByAll = 'D6'

/**
 * Sold seats are copied with the new status; `rows` itself stays as built.
 */
const roomNow = () =>
  rows.map((row) => row.map((seat) => (soldSeats.has(readText(seat.code)) ? { ...seat, status: 1 } : seat)))

const dayIn = (days: number) => CalendarDay.today().plus(days).toString()
const code = icon('qr-code', { width: 260 })

const booked: JsonObject[] = [
  {
    ...filmOf(0),
    status: 'inprocess',
    cinemaName: 'Sao Đêm Nguyễn Trãi',
    cinemaAddress: 'Tầng 5, 271 Nguyễn Trãi',
    ticketArray: [
      { id: 1, kind: 'Người lớn' },
      { id: 2, kind: 'Trẻ em' },
    ],
    sessionDate: dayIn(3),
    sessionTime: '19:30:00',
    room: 'Phòng 2',
    seats: [{ code: 'C4' }, { code: 'C5' }],
  },
  {
    ...filmOf(2),
    status: 'fail',
    cinemaName: 'Rạp Phố Bờ Hồ',
    cinemaAddress: '12 Đinh Tiên Hoàng',
    stringTicketTypes: 'Ghế đôi',
    sessionDate: dayIn(-20),
    sessionTime: '21:50:00',
    room: 'Phòng 1',
    stringSeats: 'H3, H4',
  },
]

function filmOf(place: number): JsonObject {
  // A place beyond the list gives undefined fields instead of an error.
  const { filmName, filmAge, filmBanner } = films[place] ?? {}
  return { filmName, filmAge, filmBanner }
}

/** What a paid order tells of its tickets. */
export function goods(url: string, body: JsonObject): JsonObject {
  if (!url.includes('/cinema/')) return {}
  const { seats, concessions } = readMap(body.bookingData)
  const codes = readList(seats).map((seat) => readText(readMap(seat).code))
  for (const seat of codes) soldSeats.add(seat)
  // A time like "2024-06-05T19:30:00" falls into date and clock; without a "T" the clock stays
  // empty.
  const [sessionDate = '', sessionTime = ''] = readText(body.sessionTime).split('T')
  const tickets = readList(body.tickets).map(readMap)
  // An order for a film not in the list keeps just the name it sent; age and banner are then
  // undefined.
  const film = films.find(({ filmId }) => filmId === readInt(body.filmId)) ?? { filmName: body.filmName }
  const { cinemaName, cinemaAddress, roomName: room } = body
  const metadata = {
    film,
    cinema: { cinemaName, cinemaAddress },
    tickets,
    concessions,
    sessionDate,
    sessionTime,
    room,
    ticketCode: `PHIM${codes.join('')}`,
    qrCode: code,
    stringSeats: codes.join(', '),
    stringTicketTypes: tickets.map(({ areaName }) => readText(areaName)).join(', '),
  }
  const { filmName, filmAge, filmBanner } = film as JsonObject
  // Newest first. The entry repeats film and cinema fields at the top level, where the bookings
  // present at load have them.
  booked.unshift({ ...metadata, filmName, filmAge, filmBanner, cinemaName, cinemaAddress, status: 'success' })
  return { category: 'cinema', categoryName: 'Vé xem phim', productName: readText(filmName), metadata }
}

export default [
  http.post('*/cinema/1.0/tickets/ticket_type', () => good(ticketTypes)),
  http.post('*/cinema/1.0/concession_items', () => good(snackGroups)),
  http.post('*/cinema/1.0/tickets/add', () => good({ userSessionId: 'giu-ve-1' })),
  http.post('*/cinema/1.0/seats/get_seats', () =>
    good({ roomId: 1, roomName: 'Phòng 1', areaSummary: [{ areaId: 1, totalSeats: 34 }], seats: roomNow() }),
  ),

  http.post('*/cinema/1.0/cinemas/getPCinemaList', () =>
    good({
      1: { name: 'Sao Đêm', productId: 'cinema-1' },
      2: { name: 'Rạp Phố', productId: 'cinema-2' },
      3: { name: 'Màn Bạc', productId: 'cinema-3' },
    }),
  ),

  // All other orders are answered as every service's.
  http.post('*/cinema/2.0/reservations/:account', async ({ request }) => {
    // The clone leaves the body unread for the handler that answers the order.
    const { seats } = readMap(readMap(await request.clone().json()).bookingData)
    const isLate = readList(seats).some((seat) => readMap(seat).code === wantedByAll)
    // Only the first order for D6 is refused: it also marks the seat as sold, so the next seat map
    // shows it taken and later orders get past this check. Undefined hands an order to the next
    // matching handler.
    if (!isLate || soldSeats.has(wantedByAll)) return undefined
    soldSeats.add(wantedByAll)
    return refused(`Ghế ${wantedByAll} vừa có người đặt. Bạn vui lòng chọn ghế khác.`, '2')
  }),

  http.post('*/cinema/1.0/history/getListTicketBooked', () =>
    good({ records: booked, number_of_records: booked.length, number_of_pages: 1 }),
  ),
]
