/*
 * Answers the search for bus trips with invented ones that follow from day, route and place alone,
 * so no trip is stored. `tripsOn` builds the same 47 trips for the same question, which lets the
 * search, the filter counts and `tripOf` agree across requests. The search sorts first, then
 * filters, then cuts out a page; the filter handler applies the same filter but returns counts.
 * `tripOf` is also how the bookings get from a trip code back to its trip.
 */
import { delay, HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readReal, readText } from '@/platform/json/readers'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

const provinces = [
  ['1', 'Hà Nội', 'ha noi,thu do'],
  ['29', 'Hồ Chí Minh', 'sai gon,hcm'],
  ['40', 'Lâm Đồng', 'cao nguyen'],
  ['32', 'Khánh Hòa', ''],
  ['36', 'Lào Cai', ''],
  ['15', 'Đà Nẵng', ''],
] as const
const districts = [
  ['1290', 'Đà Lạt', '40', 'Lâm Đồng'],
  ['1291', 'Bảo Lộc', '40', 'Lâm Đồng'],
  ['1310', 'Nha Trang', '32', 'Khánh Hòa'],
  ['1320', 'Sa Pa', '36', 'Lào Cai'],
  ['1330', 'Quận 1', '29', 'Hồ Chí Minh'],
] as const

/**
 * Provinces are their own base, districts point to the province they lie in. All ids share one
 * list that `stationName` searches from the front, so a district must not reuse a province's id.
 */
const stations = [
  ...provinces.map(([id, name, skeys]) => ({ id, name, skeys, type: 3, base_id: id, province: name })),
  ...districts.map(([id, name, base_id, province]) => ({ id, name, type: 5, base_id, province })),
]
const stationName = (id: unknown) => stations.find((one) => one.id === readText(id))?.name ?? 'Bến xe'

const operators = [
  { id: 101, name: 'Xe Mây Trắng', overall: 4.7, comments: 1204, vehicle: 'Limousine giường phòng 22 chỗ' },
  { id: 102, name: 'Nhà xe Sông Xanh', overall: 4, comments: 310, vehicle: 'Giường nằm 40 chỗ' },
  { id: 103, name: 'Hoa Ban Express', overall: 4.35, comments: 87, vehicle: 'Ghế ngồi 29 chỗ' },
] as const

const notice = {
  label: 'Nhà xe tăng cường dịp lễ',
  content: 'Xe tăng cường có thể khác loại xe ghi trên vé. Nhà xe sẽ gọi cho bạn trước giờ đi.',
}

/** The trip code holds all that is asked for later: "40.29.2024-06-05.3". */
function tripsOn(day: string, from: unknown, to: unknown) {
  return Array.from({ length: 47 }, (_, place) => {
    const operator = operators[place % 3] ?? operators[0]
    // Departures lie on 20-minute slots from 05:00 at +07:00. As 5 and 47 share no divisor, each
    // trip gets a slot of its own: place 3 takes slot 15, 10:00, and place 10 takes 50 % 47 = 3,
    // 06:00. The last slot is 20:20, so all leave on the day asked for.
    const leaves = new Date(`${day}T05:00:00+07:00`).getTime() + ((place * 5) % 47) * 20 * 60_000
    const duration = 330 + (place % 4) * 25
    const original = 180_000 + Math.floor(place / 3) * 10_000
    return {
      company: {
        id: operator.id,
        name: operator.name,
        ratings: { overall: operator.overall, comments: operator.comments },
      },
      route: {
        duration,
        from: { name: stationName(from) },
        to: { name: stationName(to) },
        ...(place % 5 === 1 && { route_detail: 'Xe đi theo đường cao tốc, dừng nghỉ 30 phút' }),
        schedules: [
          {
            trip_code: [readText(from), readText(to), day, place].join('.'),
            pickup_date: new Date(leaves).toISOString(),
            arrival_time: new Date(leaves + duration * 60_000).toISOString(),
            fare: {
              original,
              discount: place % 4 === 2 ? original - 30_000 : -1,
              max: original + (place % 3 === 0 ? 50_000 : 0),
            },
            total_available_seats: 3 + ((place * 7) % 20),
            vehicle_type: operator.vehicle,
            unchoosable: place % 6 === 5,
            seat_template_id: 500 + (place % 3),
          },
        ],
      },
      ...(place % 4 === 0 && { notification: notice }),
      requiredCustomerId: place % 7 === 6,
    }
  })
}
type Trip = ReturnType<typeof tripsOn>[number]

/** What a trip code stands for. */
export function tripOf(code: string) {
  const [from, to, day = '', place] = code.split('.')
  // The last part of the code is an index into the rebuilt list, so the order in `tripsOn` must
  // stay free of sorting and filters. A place outside 0 to 46 gives no trip.
  return { from: stationName(from), to: stationName(to), trip: tripsOn(day, from, to)[Number(place)] }
}

const fareOf = ({ route: { schedules } }: Trip) => {
  const { original = 0, discount = -1 } = schedules[0]?.fare ?? {}
  // -1 marks a trip without a discount. Place 2 has 180,000 less 30,000 and counts as 150,000;
  // place 3 has -1 and counts as its original 190,000.
  return discount === -1 ? original : discount
}

const sorts: Readonly<Record<string, (trip: Trip) => number | string>> = {
  fare: fareOf,
  // ISO times in UTC have one fixed width here, so comparing them as text puts them in order of
  // time.
  time: ({ route: { schedules } }) => schedules[0]?.pickup_date ?? '',
  rating: ({ company }) => company.ratings.overall,
}

function sorted(trips: readonly Trip[], { sortField, sortType }: JsonObject) {
  const by = sorts[readText(sortField)] ?? fareOf
  const up = trips.toSorted((one, other) => (by(one) < by(other) ? -1 : by(one) > by(other) ? 1 : 0))
  // Anything but "asc" sorts downwards. Reversing turns ties around as well: equal fares run by
  // rising place upwards and by falling place downwards.
  return sortType === 'asc' ? up : up.toReversed()
}

function filtered(trips: readonly Trip[], filters: unknown) {
  const chosen = new Map(
    readList(filters)
      .map(readMap)
      .map(({ id, option }) => [readText(id), readList(option)]),
  )
  const [lowest = 0, highest = 2_000_000] = chosen.get('fare')?.map(readReal) ?? []
  const companies = chosen.get('companies') ?? []
  const hours = chosen.get('part') ?? []
  return trips.filter((trip) => {
    // Adding 7 hours makes the UTC hour equal the local one at +07:00: 10:00 there is 03:00 UTC,
    // and 3 + 7 = 10 falls into part 1. Noon already belongs to part 2.
    const leaves = new Date(trip.route.schedules[0]?.pickup_date ?? 0).getTime() + 7 * 3_600_000
    const part = Math.floor((leaves / 3_600_000) % 24) < 12 ? 1 : 2
    // All filters must hold, and an empty choice limits nothing. Both fare bounds are included.
    // Company ids go through `readInt`, but parts are compared strictly and have to be the numbers
    // 1 or 2.
    return (
      fareOf(trip) >= lowest &&
      fareOf(trip) <= highest &&
      (companies.length === 0 || companies.some((id) => readInt(id) === trip.company.id)) &&
      (hours.length === 0 || hours.includes(part))
    )
  })
}

const mai = {
  _id: 'mai',
  type: 'ADT',
  lastName: 'TRAN',
  firstName: 'THI MAI',
  email: 'mai@email.example',
  phone: '0901234567',
  idNumber: '012345678901',
}

export default [
  http.get('*/bus-ticket/v1/user/configs', ({ request }) =>
    good({
      config: { banner: { isActive: true } },
      recentPassengers: request.headers.has('authorization') ? [mai] : [],
      popularArrivals: ['1290', '1310', '1320'],
      popularDepartures: ['29', '1'],
      recentSearchs: {
        from: ['29', '1'],
        to: ['1290', '1320'],
        addresses: ['12 Hàng Bạc, Hoàn Kiếm', '85 Nguyễn Huệ, Quận 1', '7 Lê Lợi, Quận 1'],
      },
      deeplink_mapping: [{ key: 'nhaxe', value: 'companies' }],
    }),
  ),

  http.get('*/bus-ticket/v1/bus/city_district', () => good(stations)),

  http.post('*/bus-ticket/v1/bus/search', async ({ request }) => {
    const body = readMap(await request.json())
    await delay()
    const found = filtered(sorted(tripsOn(readText(body.date), body.from, body.to), body), body.filters)
    const [page, size] = [readInt(body.page), readInt(body.pageSize)]
    // Page 1 starts at index 0, so page 2 of size 10 takes 10 to 19. The totals count the filtered
    // trips, not the page.
    return good({
      buses: found.slice((page - 1) * size, page * size),
      page,
      pageSize: size,
      total: found.length,
      totalPages: Math.ceil(found.length / size),
    })
  }),

  http.post('*/bus-ticket/v1/bus/search_filter', async ({ request }) => {
    const { date, from, to, filters } = readMap(await request.json())
    const all = tripsOn(readText(date), from, to)
    const found = filtered(all, filters)
    const chosenCompanies = readList(
      readList(filters)
        .map(readMap)
        .find(({ id }) => id === 'companies')?.option,
    ).length
    // `total` stays at 47 while `available` shrinks with the filters. `trip_count` counts filtered
    // trips too: unfiltered, the operators have 16, 16 and 15, and once one is chosen the others
    // show 0.
    return good({
      total: all.length,
      available: found.length,
      filters: [
        {
          type: 'slider',
          id: 'fare',
          title: 'Giá vé',
          multi: true,
          interval: 50_000,
          unit: 'currency',
          fireBaseId: 'price',
          min: { value: 0 },
          max: { value: 2_000_000 },
        },
        {
          type: 'list',
          id: 'part',
          title: 'Giờ đi',
          fireBaseId: 'departure_time',
          items: [
            { id: 1, title: 'Buổi sáng (00:00 - 11:59)' },
            { id: 2, title: 'Buổi chiều và tối (12:00 - 23:59)' },
          ],
        },
        {
          type: 'bus-company',
          id: 'companies',
          title: 'Nhà xe',
          subtitle: chosenCompanies > 0 ? `Đã chọn ${chosenCompanies}` : 'Chọn nhà xe',
          subtitleAction: true,
          description: 'Chọn những nhà xe mà bạn tin tưởng',
          fireBaseId: 'bus_operator',
          items: operators.map(({ id, name, overall, comments }) => ({
            id,
            name,
            rating: overall,
            review: comments,
            trip_count: found.filter(({ company }) => company.id === id).length,
          })),
        },
      ],
    })
  }),
]
