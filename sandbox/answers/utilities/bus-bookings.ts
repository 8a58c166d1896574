/*
 * Answers the requests around buying a bus ticket with invented data: seat map, company details,
 * reviews, cancellation terms and past bookings. A trip code such as "29.1290.2024-06-05.3" links
 * the steps, and `tripOf` turns it back into a trip when a ticket is written. Tickets live in one
 * map in memory, which gets two at load; `goods` adds the ticket of an order, and the history
 * handlers read from the same map. The reservation handler refuses some trips and leaves the
 * others to the next matching handler.
 */
import { delay, HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readReal, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { tripOf } from './buses'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * A refusal still travels with HTTP 200; callers tell it from a success by `error.status`, 0 here
 * and 1 in `good`.
 */
const refused = (message: string, error_code: string) =>
  HttpResponse.json({ error: { status: 0, message, error_code } })

/**
 * Fills the aisle: a row goes out as seat, gap, seat, gap, seat. Every aisle cell is this same
 * object, so it must not be changed for one row.
 */
const gap = { seat_type: 5, is_available: true }

/** Two decks of beds; those above cost more. */
const decks = ['A', 'B'].map((deck, level) => ({
  coach_num: level + 1,
  num_rows: 6,
  seats: Array.from({ length: 6 }, (_, row) =>
    [1, 2, 3].flatMap((column) => {
      const number = row * 3 + column
      const fare = 150_000 + level * 50_000
      // The id joins code and fare, as in "A4|150000", and `ticketFor` cuts at the bar to get the
      // code back, so the code may not hold one. Availability is a fixed pattern: A5, A10 and A15
      // are taken below, B2, B7, B12 and B17 above.
      const seat = {
        id: `${deck}${number}|${fare}`,
        seat_type: 2,
        seat_code: `${deck}${number}`,
        seat_group_english: row === 5 && column === 3 ? 'couple' : 'normal',
        is_available: (number * 7 + level) % 5 !== 0,
        fare,
        fares: { original: fare },
      }
      return column < 3 ? [seat, gap] : [seat]
    }),
  ),
}))

/**
 * Turns the day around for display: "05:00" and "2024-06-05" give "05:00 05-06-2024".
 */
const at = (clock: string, day: string) => `${clock} ${day.split('-').reverse().join('-')}`

function seatMap(code: string) {
  const day = code.split('.')[2] ?? ''
  return {
    max_total_seats: 4,
    service_fee: 10_000,
    vehicle: { seat_type: 2 },
    coach_seat_template: decks,
    note: 'Có mặt trước giờ đi 30 phút.',
    pickup_points: [
      {
        id: 1,
        name: 'Bến xe Miền Đông',
        address: '292 Đinh Bộ Lĩnh',
        real_time: at('05:00', day),
        unfixed_point: 0,
      },
      {
        id: 2,
        name: 'Đón tận nơi trong nội thành',
        real_time: at('04:30', day),
        unfixed_point: 1,
        surcharge: 20_000,
        surcharge_type: 2,
      },
      {
        id: 3,
        name: 'Đón đoàn tại khách sạn',
        real_time: at('04:15', day),
        unfixed_point: 1,
        min_customer: 3,
      },
    ],
    transfer_points: [{ id: 1, name: 'Văn phòng Quận 1', real_time: at('04:10', day), unfixed_point: 0 }],
    drop_off_points_at_arrive: [
      { id: 1, name: 'Bến xe liên tỉnh', real_time: at('10:30', day), unfixed_point: 0 },
      {
        id: 2,
        name: 'Khách sạn trung tâm',
        address: '2 Trần Phú',
        real_time: at('10:50', day),
        unfixed_point: 0,
        surcharge: 30_000,
        surcharge_type: 1,
      },
    ],
  }
}

const policies = [
  { id: 1, title: 'Trước 24 giờ', feeContent: '10% giá vé' },
  { id: 2, title: 'Từ 24 giờ đến 12 giờ', feeContent: '50% giá vé' },
  { id: 3, title: 'Trong vòng 12 giờ', feeContent: 'Không hoàn tiền' },
]

const tickets = new Map<number, JsonObject>()

function ticketFor(body: JsonObject): JsonObject {
  // The count gives the next id: 7001, then 7002. Ids stay unique only while tickets are never
  // removed and each new one is stored before the next is made.
  const id = 7001 + tickets.size
  const { from, to, trip } = tripOf(readText(body.tripCode))
  // A place outside the day's list gives no trip; the defaults then leave schedule and duration
  // undefined, and JSON drops such fields.
  const { schedules: [schedule] = [], duration } = trip?.route ?? {}
  // Seats come as ids such as "B3|200000" or as bare codes; without a bar the split returns the
  // whole text, so both give "B3".
  const seats = readList(body.seats).map((seat) => readText(seat).split('|')[0])
  return {
    id,
    ticketCode: `VX${id}`,
    contactLastName: body.customerLastName,
    contactFirstName: body.customerFirstName,
    contactPhoneNumber: body.customerPhone,
    contactEmail: body.customerEmail,
    customerIdNumber: body.customerIdNumber,
    note: body.note,
    warnings: [
      'Có mặt tại điểm đón trước 30 phút.',
      'Đưa mã đặt chỗ cho nhà xe để nhận vé.',
      'Không mang theo vật nuôi và hàng có mùi.',
    ],
    paymentWarning:
      readReal(body.unchargedFee) > 0 ? 'Nhà xe thu thêm phí đón, trả khách khi bạn lên xe.' : null,
    policyWarning: 'Phí hủy vé dịp lễ có thể cao hơn.',
    itineraries: [
      {
        departureCityName: from,
        arrivalCityName: to,
        departureDate: schedule?.pickup_date,
        arrivalDate: schedule?.arrival_time,
        duration,
        companyName: trip?.company.name,
        seatTypeName: schedule?.vehicle_type,
        ticket: seats.length,
        seatPosition: seats.join(', '),
        pickup: body.pickup,
        pickupTime: body.pickupTime,
        transfer: body.transfer,
        transferTime: body.transferTime,
        dropOffInfo: body.dropOffInfo,
        dropOffPointTime: body.dropOffPointTime,
        vehicleNumber: '51B-123.45',
        driverName: 'Nguyễn Văn Bình',
        driverPhoneNumber: '0901111222, 0901111333',
      },
    ],
  }
}

// Bought before: for a trip to come, and for one that is over.
for (const [days, seats] of [
  [2, ['A4', 'A7']],
  [-9, ['B3']],
] as const) {
  // Both go from Hồ Chí Minh to Đà Lạt with place 3 of their day. The days are counted from today
  // at load, so one trip lies ahead and the other behind.
  const ticket = ticketFor({
    tripCode: `29.1290.${CalendarDay.today().plus(days)}.3`,
    seats,
    customerLastName: 'TRAN',
    customerFirstName: 'THI MAI',
    customerPhone: '0901234567',
    customerEmail: 'mai@email.example',
    pickup: 'Bến xe Miền Đông',
    pickupTime: '05:00',
    dropOffInfo: 'Bến xe liên tỉnh',
    dropOffPointTime: '10:30',
  })
  tickets.set(readInt(ticket.id), ticket)
}

/** A paid order brings its ticket; the policies follow with its second answer. */
export function goods(url: string, body: JsonObject): JsonObject {
  if (!url.includes('/bus-ticket/')) return {}
  const ticket = ticketFor(body)
  tickets.set(readInt(ticket.id), ticket)
  let isAsked = false
  return {
    category: 'bus-ticket',
    categoryName: 'Vé xe khách',
    productName: 'Vé xe khách',
    serviceId: readText(ticket.id),
    metadata: {
      ...ticket,
      // A getter, so each reading counts: the first gives undefined, which JSON leaves out, and
      // later ones give the policies. The object must therefore be kept and serialised once per
      // answer; spreading it into a copy would use up the first reading and freeze undefined.
      get policies() {
        if (isAsked) return policies
        isAsked = true
        return undefined
      },
    },
  }
}

const words = ['Xe sạch, đi êm.', 'Tài xế thân thiện, đúng giờ.', 'Xe dừng hơi nhiều.', 'Sẽ đi lại.']
/**
 * Reviews are 53 hours apart, newest first. Every ninth gets 3 stars, the other thirds 4 and the
 * rest 5, which makes 4, 8 and 25 of them. The ninths are thirds too, so they have to be tested
 * first.
 */
const reviews = Array.from({ length: 37 }, (_, place) => ({
  id: place + 1,
  name: place % 7 === 6 ? null : ['Lan Anh', 'Quốc Bảo', 'Thu Hà', 'Minh'][place % 4],
  comment: words[place % 4],
  created_at: new Date(Date.now() - (place + 1) * 53 * 3_600_000).toISOString(),
  rating: 5 - (place % 9 === 8 ? 2 : place % 3 === 2 ? 1 : 0),
}))
const countOf = (stars: number) => reviews.filter(({ rating }) => rating === stars).length

export default [
  http.get('*/bus-ticket/v1/bus/trip/:code/seat_map', async ({ params: { code } }) => {
    await delay()
    return good(seatMap(readText(code)))
  }),

  http.get('*/bus-ticket/v1/bus/company/:id/image', () =>
    good(
      ['oncoming-bus', 'seat', 'motorway', 'sunrise-over-mountains'].map((name) => ({
        files: { url: emoji(name, { background: '#E7EFFE', width: 330, height: 200 }) },
      })),
    ),
  ),
  http.get('*/bus-ticket/v1/bus/company/:id/utility/:template', () =>
    good([
      { icon_url: emoji('droplet'), name: 'Nước uống', description: 'Mỗi khách một chai' },
      { icon_url: emoji('bed'), name: 'Chăn đắp', description: 'Giặt sau mỗi chuyến' },
      { icon_url: emoji('electric-plug'), name: 'Sạc điện thoại', description: 'Ở mỗi giường' },
    ]),
  ),
  http.get('*/bus-ticket/v1/bus/cancellation/:code/policy', () =>
    good({
      detail: policies.map(({ title, feeContent }) => ({ content: title, feeContent })),
      note: 'Phí huỷ tính trên giá vé gốc.',
    }),
  ),
  http.get('*/bus-ticket/v1/bus/company/:id', () =>
    good({
      overall: { rv_main_value: 4.5, count: reviews.length },
      rating: [
        { label: 'An toàn', rv_main_value: 4.6 },
        { label: 'Thông tin chính xác', rv_main_value: 4.4 },
        { label: 'Thái độ nhân viên', rv_main_value: 4 },
        { label: 'Tiện nghi', rv_main_value: 4.7 },
      ],
      statisticsReview: Object.fromEntries([1, 2, 3, 4, 5].map((stars) => [stars, countOf(stars)])),
    }),
  ),
  http.get('*/bus-ticket/v1/bus/company/:id/reviews', async ({ request }) => {
    const query = new URL(request.url).searchParams
    const [page, from, to] = ['page', 'fromRating', 'toRating'].map((name) => readInt(query.get(name)))
    const found = reviews.filter(({ rating }) => rating >= (from ?? 0) && rating <= (to ?? 5))
    await delay()
    // Pages count from 1: the 25 reviews with 5 stars make 3 pages, and page 3 takes slice(20,
    // 30), the last 5.
    return good({
      page,
      page_size: 10,
      total_pages: Math.ceil(found.length / 10),
      total: found.length,
      items: found.slice(((page ?? 1) - 1) * 10, (page ?? 1) * 10),
    })
  }),

  // The last seats of some trips go to others while the buyer fills in the order.
  http.post('*/bus-ticket/v2/reservations/pay_process', async ({ request }) => {
    // Reading a body uses it up, so a clone is read and the request stays whole for the next
    // handler.
    const { tripCode } = readMap(await request.clone().json())
    // The fourth part is the trip's place, so 4, 10, 16 and on to 46 are refused. For the rest,
    // undefined makes msw try the next matching handler; a code without a place gives NaN and is
    // passed on too.
    return Number(readText(tripCode).split('.')[3]) % 6 === 4
      ? refused('Chuyến xe này đã hết chỗ. Bạn vui lòng chọn chuyến khác.', '4')
      : undefined
  }),

  http.get('*/bus-ticket/v1/reservations/booking_history', () => good([...tickets.values()])),
  http.get('*/bus-ticket/v1/reservations/booking_history/:id', ({ params: { id } }) => {
    // The map's keys are numbers while the path gives text, so the id must be converted before the
    // lookup.
    const ticket = tickets.get(readInt(id))
    return ticket ? good({ ...ticket, policies }) : refused('Không tìm thấy vé.', '404')
  }),
]
