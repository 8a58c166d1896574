/*
 * Simulates the railway: stations, trains of a day, coaches with seats, and the holding of
 * tickets. Trains are computed from the date and the stations rather than stored, and each id is
 * built from the one above it, from train to coach to ticket. The seat handler can therefore
 * rebuild a coach from its id alone. The one thing that changes is the set of held tickets, which
 * the add and delete handlers update and the seat handler reads.
 */
import { delay, HttpResponse, http } from 'msw'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/**
 * Ordered from north to south, with the distance in kilometres from the first station at the end.
 * Train ids contain the position in this list as a single digit, so it must not grow beyond ten
 * entries.
 */
const stations = [
  ['HNO', 'Hà Nội', 'Hà Nội', 'ha noi,thu do', 0],
  ['NBI', 'Ninh Bình', 'Ninh Bình', 'ninh binh,trang an', 115],
  ['VIN', 'Vinh', 'Nghệ An', 'vinh,nghe an', 319],
  ['DHO', 'Đồng Hới', 'Quảng Bình', 'dong hoi,phong nha', 522],
  ['HUE', 'Huế', 'Thừa Thiên Huế', 'hue,co do', 688],
  ['DNA', 'Đà Nẵng', 'Đà Nẵng', 'da nang', 791],
  ['NTR', 'Nha Trang', 'Khánh Hòa', 'nha trang', 1315],
  ['SGO', 'Sài Gòn', 'Hồ Chí Minh', 'sai gon,hcm', 1726],
] as const
/**
 * An unknown or empty code falls back to the first station, so callers always get a row.
 */
export const stationOf = (code: string) => stations.find(([one]) => one === code) ?? stations[0]

/**
 * The codes link these lists: NhomCho refers to a Code in ListNhomCho, and MaLoaiCho has to match
 * the type of the coaches below. train-orders takes the discounts from TyLe.
 */
export const railway = {
  DataVersion: '7',
  dateLimitation: 90,
  ListNhomCho: [
    { Code: 'NGOI', Name: 'Ghế ngồi' },
    { Code: 'NAM6', Name: 'Giường khoang 6' },
    { Code: 'NAM4', Name: 'Giường khoang 4' },
  ],
  ListLoaiCho: [
    { NhomCho: 'NGOI', MaLoaiCho: 'NML', DienGiai: 'Ngồi mềm điều hòa' },
    { NhomCho: 'NAM6', MaLoaiCho: 'BNL', DienGiai: 'Nằm khoang 6 điều hòa' },
    { NhomCho: 'NAM4', MaLoaiCho: 'ANL', DienGiai: 'Nằm khoang 4 điều hòa' },
  ],
  ListDoiTuongKH: [
    { MaPT: 1, TyLe: 100, TenPTOnline: 'Người lớn', DoiTuoi: { NhoNhat: 10, LonNhat: 59 } },
    { MaPT: 2, TyLe: 75, TenPTOnline: 'Trẻ em', DoiTuoi: { NhoNhat: 6, LonNhat: 10 } },
    { MaPT: 3, TyLe: 90, TenPTOnline: 'Sinh viên' },
    { MaPT: 4, TyLe: 85, TenPTOnline: 'Người cao tuổi', DoiTuoi: { NhoNhat: 60, LonNhat: 120 } },
  ],
  ListGaBacNam: stations.map(([MaGa, TenGa, ThanhPho, SKeys], Id) => ({ MaGa, TenGa, ThanhPho, SKeys, Id })),
}

/** A coach with two decks, one with tables, and two sleepers. */
const wagons = [
  { ToaXeLayout: 1, seats: 108, type: 'NML', price: 412, text: 'Ngồi mềm điều hòa, hai tầng' },
  { ToaXeLayout: 3, seats: 44, type: 'NML', price: 398, text: 'Ngồi mềm điều hòa' },
  { ToaXeLayout: 7, seats: 48, type: 'BNL', price: 655, text: 'Giường nằm khoang 6 điều hòa' },
  { ToaXeLayout: 5, seats: 32, type: 'ANL', price: 780, text: 'Giường nằm khoang 4 điều hòa' },
] as const

/**
 * The codes are those of southbound trains, and minutes is the time for 791 kilometres, the
 * distance from the first station to DNA. trainsOn scales it to the trip.
 */
const runs = [
  { code: 'SE7', clock: '06:00', minutes: 1010 },
  { code: 'SE5', clock: '08:50', minutes: 985 },
  { code: 'SE3', clock: '19:20', minutes: 925 },
  { code: 'SE1', clock: '20:50', minutes: 948 },
] as const

/** The trains of a day; their ids tell the day, the way and the run. */
export function trainsOn(day: string, origin: string, destination: string) {
  const [from, to] = [stationOf(origin), stationOf(destination)]
  // The day has to be in the form YYYY-MM-DD without a time. Anything that makes the date below
  // invalid causes toISOString to throw a RangeError.
  const Ngay = Number(day.replaceAll('-', ''))
  const kilometres = Math.abs(to[4] - from[4])
  return runs.map(({ code, clock, minutes }, run) => {
    // On 2026-12-30 from HUE, at position 4, run 2 gets 261230 * 100 + 40 + 2 = 26123042. The
    // destination is not part of the id.
    const Id = (Ngay % 1_000_000) * 100 + stations.indexOf(from) * 10 + run
    // HNO to HUE is 688 kilometres, so the 1,010 minutes of SE7 shrink to 878, and a train leaving
    // at 06:00 arrives at 20:38.
    const length = Math.round((minutes * kilometres) / 791)
    const NgayDi = `${day}T${clock}:00`
    // Parsing as UTC and printing as UTC keeps the local clock time the same whatever zone the
    // machine is in. The slice cuts off the milliseconds and the Z.
    const NgayDen = new Date(Date.parse(`${NgayDi}Z`) + length * 60_000).toISOString().slice(0, 19)
    // Northbound trains get the next number, so SE7 becomes SE8. A coach id adds one digit for its
    // place, which the seat handler takes off again with modulo 10.
    return {
      Id,
      DMTauVatLyId: 800 + run,
      MacTau: to[4] > from[4] ? code : code.replace(/\d/, (digit) => String(Number(digit) + 1)),
      MaGaDi: from[0],
      TenGaDi: from[1],
      MaGaDen: to[0],
      TenGaDen: to[1],
      GaDiKM: from[4],
      GaDenKM: to[4],
      GioDi: `${clock}:00`,
      GioDen: NgayDen.slice(11),
      TongChoCon: 40 + run * 23,
      NgayXP: `${day}T00:00:00`,
      Ngay,
      NgayDi,
      NgayDen,
      ThoiGianChay: length,
      ToaXes: wagons.map(({ ToaXeLayout, type, text }, place) => ({
        Id: Id * 10 + place,
        DMTauVatLyId: 800 + run,
        ToaNo: place + 1,
        ToaSo: String(place + 1),
        ToaXe: `B${place + 1}`,
        ToaXeLayout,
        ListLoaiCho: [type],
        ToaXeDienGiai: text,
      })),
    }
  })
}

/** The tickets that a buyer holds. */
export const heldTickets = new Set<number>()

/** Free, but for some that are sold (1), being sold (2) or kept for a longer way (5). */
function statusOf(number: number, ticketId: number): number {
  // A held ticket comes before the fixed pattern, so it shows as being sold even where the number
  // alone would make it free.
  if (heldTickets.has(ticketId)) return 2
  // The order of the tests counts: seat 24 fits this rule and the next one, and comes out as sold.
  if (number % 7 === 3) return 1
  return number % 19 === 5 ? 2 : number % 23 === 11 ? 5 : 3
}

export default [
  http.get('*/train/1.0/categories', () => good(railway)),

  http.post('*/train/1.0/train/search', async ({ request }) => {
    const body = readMap(await request.json())
    const [from, to] = [readText(body.originCode), readText(body.destinationCode)]
    await delay()
    // Only a strict true in isRoundTrip adds returnData, with the stations swapped; otherwise the
    // key is left out.
    return good({
      departureData: { BookingCode: 'DI-2041', ListTau: trainsOn(readText(body.departureTime), from, to) },
      ...(body.isRoundTrip === true && {
        returnData: { BookingCode: 'VE-2042', ListTau: trainsOn(readText(body.returnTime), to, from) },
      }),
    })
  }),

  http.post('*/train/1.0/train/search_single', async ({ request }) => {
    const body = readMap(await request.json())
    await delay()
    return good(
      trainsOn(readText(body.departureTime), readText(body.originCode), readText(body.destinationCode)),
    )
  }),

  http.post('*/train/1.0/seat', async ({ request }) => {
    const wagonId = readInt(readMap(await request.json()).wagonId)
    // The last digit of the coach id is its index in wagons, and a digit from 4 to 9 falls back to
    // the first coach.
    const { seats, type, price, ToaXeLayout } = wagons[wagonId % 10] ?? wagons[0]
    await delay()
    return good(
      Array.from({ length: seats }, (_, index) => {
        const ChoSo = index + 1
        // Three digits are left for the seat, enough for the largest coach of 108. Coach
        // 261230420, seat 4 gives 261230420004, which is too big for 32-bit operations.
        const TicketId = wagonId * 1000 + ChoSo
        // Higher berths cost less.
        const GiaVe = price - (ToaXeLayout === 7 ? Math.floor((index % 6) / 2) * 45 : 0)
        return {
          Id: TicketId + 7,
          DMLoaiChoId: type === 'NML' ? 31 : 47,
          ChoSo,
          LoaiCho: type,
          GiaVe,
          NguyenGia: GiaVe,
          TienThu: GiaVe,
          BaoHiem: 1,
          GiamGiaTG: 0,
          TicketId,
          Status: { Status: statusOf(ChoSo, TicketId), TicketId },
        }
      }),
    )
  }),

  http.post('*/train/1.0/ticket/add_multiple', async ({ request }) => {
    // Here the ticket id arrives as seatTicketId, while the delete request calls it ticketId.
    const tickets = readList(await request.json()).map((seat) => readInt(readMap(seat).seatTicketId))
    await delay()
    for (const ticket of tickets) heldTickets.add(ticket)
    return good(tickets.map((TicketId) => ({ Status: 1, Duration: 600, TicketId })))
  }),

  http.post('*/train/1.0/ticket/delete_multiple', async ({ request }) => {
    const tickets = readList(await request.json()).map((seat) => readInt(readMap(seat).ticketId))
    // Releasing a ticket that is not held changes nothing and is still answered with Status 1.
    for (const ticket of tickets) heldTickets.delete(ticket)
    return good(tickets.map((TicketId) => ({ Status: 1, TicketId })))
  }),
]
