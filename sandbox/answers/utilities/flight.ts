/*
 * Simulates a flight shop: airports, search, fares, luggage, saved passengers, booked tickets and
 * the services offered for them. Flights are not stored; flightsOn computes them from day and
 * route, and the flight id carries both, so a later request can rebuild the same flight from its
 * id alone. Tickets are stored in one list, which starts with three and grows when goods is called
 * for a paid flight order. That call goes through ticketFor and boughtWay, which turn the ids in
 * the order back into flights and then into itineraries of the same shape as the sample ones.
 */
import { delay, HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { savedPassengers } from './help'

/**
 * Called without data it answers null, as after deleting a passenger.
 */
const good = (data: unknown = null) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * Has status 0 and a message where good has status 1 and data.
 */
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

/**
 * Rows of four cells fall back to Việt Nam as their country; a fifth cell names another one and
 * thereby makes the airport international.
 */
const airports = [
  ['HAN', 'Hà Nội', 'Nội Bài', 'ha noi,noi bai,han'],
  ['SGN', 'TP. Hồ Chí Minh', 'Tân Sơn Nhất', 'ho chi minh,sai gon,tan son nhat,sgn'],
  ['DAD', 'Đà Nẵng', 'Đà Nẵng', 'da nang,dad'],
  ['PQC', 'Phú Quốc', 'Phú Quốc', 'phu quoc,pqc'],
  ['HUI', 'Huế', 'Phú Bài', 'hue,phu bai,hui'],
  ['CXR', 'Nha Trang', 'Cam Ranh', 'nha trang,cam ranh,cxr'],
  ['BKK', 'Bangkok', 'Suvarnabhumi', 'bangkok,thai lan,bkk', 'Thái Lan'],
  ['SIN', 'Singapore', 'Changi', 'singapore,changi,sin', 'Singapore'],
  ['NRT', 'Tokyo', 'Narita', 'tokyo,narita,nhat ban,nrt', 'Nhật Bản'],
].map(([code, cityName, name, skeys, country = 'Việt Nam']) => ({
  code,
  cityName,
  name,
  skeys,
  country,
  intl: country !== 'Việt Nam',
}))
/**
 * Gives undefined for an unknown code, so callers read its fields with optional chaining.
 */
const airport = (code: unknown) => airports.find((one) => one.code === code)
/**
 * One airport abroad is enough: HAN and SIN give true, HAN and DAD false. An unknown code does not
 * count as abroad.
 */
const isAbroad = (...codes: unknown[]) => codes.some((code) => airport(code)?.intl)

/**
 * The const assertion keeps the logo names as literal types, from which logoOf takes its parameter
 * type; a misspelt logo in a call then fails to compile.
 */
const airlines = [
  { code: 'VN', name: 'Vietnam Airlines', supplier: 'VNA', membership: true, logo: 'lotus' },
  { code: 'VJ', name: 'Vietjet Air', supplier: 'VJA', membership: false, logo: 'rocket' },
  { code: 'QH', name: 'Bamboo Airways', supplier: 'QHA', membership: false, logo: 'pine-decoration' },
] as const
const logoOf = (name: (typeof airlines)[number]['logo']) => emoji(name, { width: 72, height: 46 })

/**
 * Turns minutes since midnight into hours and minutes with two digits each: 415 becomes 06:55.
 */
const clock = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** Twelve flights of a day; the ids hold all that is asked for later. */
function flightsOn(day: string, from: string, to: string, { adult = 1, child = 0, infant = 0 } = {}) {
  // Nothing here is random: the same day and route give the same twelve flights each time.
  // boughtWay depends on this when it looks up a flight by its id after payment.
  return Array.from({ length: 12 }, (_, place) => {
    const airline = airlines[place % 3] ?? airlines[0]
    // The first flight leaves at 330 minutes, which is 05:30, and the others follow 85 minutes
    // apart.
    const leaves = 330 + place * 85
    const takes = isAbroad(from, to) ? 215 : 125
    // Since 7 and 12 have no common factor, the remainder takes each value from 0 to 11 once, so
    // the twelve fares differ and do not simply rise through the day. Place 1 gives 7 steps, or
    // 1,660,000 on a domestic route; place 2 gives 2 steps, or 1,110,000.
    const fare = (isAbroad(from, to) ? 2_900_000 : 890_000) + ((place * 7) % 12) * 110_000
    const [adultTax, childFare, infantFare] = [320_000, fare * 0.9, 100_000]
    const totalFare = adult * fare + child * childFare + infant * infantFare
    const markup = 40_000 * (adult + child + infant)
    // Covers the whole party, while the fare and tax fields of the answer are for one person. Two
    // adults on the first domestic flight pay 1,780,000 in fares, 640,000 in tax and 80,000 in
    // markup, 2,500,000 together.
    const total = totalFare + adult * adultTax + child * 250_000 + infant * 10_000 + markup
    // The id joins carrier, number, origin, destination and day with dots, in this order. Other
    // functions split it and read the parts by position, so adding or moving a part means changing
    // each of them. No part may contain a dot.
    return {
      FlightID: [airline.code, 200 + place, from, to, day].join('.'),
      Supplier: airline.supplier,
      FlightNo: String(200 + place),
      OperatingAirline: airline.code,
      OperatingAirlineName: airline.name,
      Logo: logoOf(airline.logo),
      DepartureLocation: from,
      ArrivalLocation: to,
      DepartureTime: `${day}T${clock(leaves)}:00`,
      ArrivalTime: `${day}T${clock(leaves + takes)}:00`,
      AdultFare: fare,
      AdultTax: adultTax,
      ChildFare: childFare,
      ChildTax: 250_000,
      InfantFare: infantFare,
      InfantTax: 10_000,
      TotalMarkup: markup,
      TotalAmount: total,
      FlightDuration: takes,
      ServiceClass: place % 4 === 3 ? 'business' : 'economy',
      serviceClassName: place % 4 === 3 ? 'Thương gia' : 'Phổ thông',
      cbId: `air-${airline.code}`,
      membership: airline.membership,
      transit: [],
      priceDetail: { serviceFee: markup, totalFare, totalAmount: total },
      IsRequiredPassport: isAbroad(from, to),
      supplierType: airline.supplier,
    }
  })
}

/**
 * Costs 10,000 for each kilo, so 20 kg is 200,000, the amount on the first ticket's bags. Zero
 * kilos stands for the free cabin bag and has its own name.
 */
const bag = (kilos: number) => ({
  ID: `bag${kilos}`,
  Name: kilos === 0 ? 'Hành lý xách tay 7kg' : `${kilos}kg`,
  Code: `B${kilos}`,
  Amount: kilos * 10_000,
})

/**
 * Keeps the weights in the order given. The callers pass them unsorted, so a client that wants
 * them by weight has to sort them.
 */
const luggageFor = (from: unknown, to: unknown, kilos: readonly number[]) => ({
  DepartureLocation: from,
  ArrivalLocation: to,
  Baggages: kilos.map(bag),
  note: 'Hành lý ký gửi không hoàn, không đổi.',
})

/**
 * Taken once on loading; the sample tickets and past searches count their days from it.
 */
const today = CalendarDay.today()

/**
 * One leg of a sample flight: it leaves five minutes past the hour and takes 80 minutes. Hour 9
 * gives 09:05 to 10:25 and flight number 97.
 */
const hop = (from: string, to: string, day: CalendarDay, hour: number): JsonObject => ({
  airline: 'VN',
  airlineName: 'Vietnam Airlines',
  logo: logoOf('lotus'),
  from: airport(from),
  to: airport(to),
  departureTime: `${day}T${clock(hour * 60 + 5)}:00`,
  arrivalTime: `${day}T${clock(hour * 60 + 85)}:00`,
  duration: 80,
  flightNumber: `${hour}7`,
  serviceClassName: 'Phổ thông',
  addons: [
    { icon: icon('suitcase', { width: 32 }), text: 'Hành lý xách tay 7kg' },
    { icon: icon('fork-knife', { width: 32 }), text: 'Suất ăn nhẹ' },
  ],
})

/**
 * What itinerary needs for one direction of a trip.
 */
interface Way {
  /**
   * Becomes the itinerary's _id, by which the luggage request for a booked ticket finds it.
   */
  id: string
  from: string
  to: string
  day: CalendarDay
  /**
   * A whole hour of the day, from which both times and the flight number are made.
   */
  hour: number
  isReturn?: boolean
  /**
   * Matched to the passengers by position; whoever has no entry gets the cabin bag.
   */
  luggage?: readonly string[]
}

/**
 * Names the same two adults whatever ticket it is for; ticketFor replaces them with the real
 * buyers' party. Times and number follow the same rule as in hop, so the itinerary and its single
 * leg agree.
 */
const itinerary = ({ id, from, to, day, hour, isReturn = false, luggage = [] }: Way) => ({
  _id: id,
  departureLocationCode: from,
  departureCityName: airport(from)?.cityName,
  departureAirportName: airport(from)?.name,
  arrivalLocationCode: to,
  arrivalCityName: airport(to)?.cityName,
  arrivalAirportName: airport(to)?.name,
  routeType: isReturn ? 'Return' : 'Departure',
  departureTime: `${day}T${clock(hour * 60 + 5)}:00`,
  arrivalTime: `${day}T${clock(hour * 60 + 85)}:00`,
  carrierCode: 'VN',
  flightNo: `${hour}7`,
  flightId: `VN.${hour}7.${from}.${to}.${day}`,
  serviceClass: 'economy',
  logo: logoOf('lotus'),
  passengers: ['TRAN MAI', 'LE VAN NAM'].map((passengerName, place) => ({
    passengerName,
    passengerText: 'Người lớn',
    ssrName: luggage[place] ?? 'Hành lý xách tay 7kg',
    ...(place === 0 && { membership: 'Lotusmiles 9001234567' }),
  })),
  insurances: [{ amount: 2, type: 'Bảo hiểm trễ chuyến', name1: 'Gói cơ bản' }],
  transit: [hop(from, to, day, hour)],
  fareRules: [{ title: 'Hoàn, đổi', text: '<p>Đổi ngày bay: <b>360.000đ</b> và phần chênh lệch.</p>' }],
})

/**
 * Type and date of birth are the same for each passenger made here; callers choose title, name and
 * luggage.
 */
const passenger = (
  _id: string,
  title: string,
  lastName: string,
  firstName: string,
  ssrs: JsonObject[] = [],
) => ({
  _id,
  title,
  lastName,
  firstName,
  passengerType: 0,
  DOB: '1990-05-14T17:00:00.000Z',
  SSRs: ssrs,
})

/** The first has two adults, one of them with a bag on both ways. */
const tickets: JsonObject[] = [
  {
    _id: 'F1',
    PNR: 'KX7P2M',
    intl: false,
    supplier: 'Vietnam Airlines',
    bookingStatus: 'success',
    routeType: 'RoundTrip',
    status: 'ISSUED',
    paymentStatus: 'paid',
    itineraries: [
      itinerary({ id: 'I1', from: 'HAN', to: 'DAD', day: today.plus(20), hour: 9, luggage: ['Ký gửi 20kg'] }),
      itinerary({
        id: 'I2',
        from: 'DAD',
        to: 'HAN',
        day: today.plus(24),
        hour: 18,
        isReturn: true,
        luggage: ['Ký gửi 20kg'],
      }),
    ],
    passengers: [
      passenger('P1', 'Bà', 'TRAN', 'MAI', [
        { id: 'bag20', itineraryType: 'Departure', amount: 200_000, name: '20kg', _id: 'S1' },
        { id: 'bag20', itineraryType: 'Return', amount: 200_000, name: '20kg', _id: 'S2' },
      ]),
      passenger('P2', 'Ông', 'LE', 'VAN NAM'),
    ],
    contactDetail: {
      title: 'Bà',
      lastName: 'TRAN',
      firstName: 'MAI',
      phone1: '0901234567',
      email: 'mai@thu.example',
    },
    insurances: [{ amount: 2, name: 'Bảo hiểm trễ chuyến', type: 'Trễ chuyến', name1: 'Gói cơ bản' }],
    warnings: [
      'Có mặt tại sân bay trước giờ bay ít nhất 90 phút.',
      'Mang theo giấy tờ tùy thân bản gốc còn hạn.',
    ],
  },
  {
    _id: 'F2',
    intl: true,
    supplier: 'Vietnam Airlines',
    bookingStatus: 'inprogress',
    routeType: 'OneWay',
    status: 'BOOKED',
    paymentStatus: 'new',
    itineraries: [itinerary({ id: 'I3', from: 'SGN', to: 'SIN', day: today.plus(2), hour: 13 })],
    passengers: [passenger('P1', 'Bà', 'TRAN', 'MAI')],
  },
  {
    _id: 'F3',
    PNR: 'QW3ER5',
    intl: false,
    supplier: 'Vietnam Airlines',
    bookingStatus: 'success',
    routeType: 'OneWay',
    status: 'ISSUED',
    paymentStatus: 'paid',
    itineraries: [itinerary({ id: 'I4', from: 'HUI', to: 'SGN', day: today.plus(-30), hour: 7 })],
    passengers: [passenger('P1', 'Bà', 'TRAN', 'MAI')],
  },
]
/**
 * Undefined for an unknown id, which the callers turn into a refusal or into no answer at all.
 */
const ticket = (id: unknown) => tickets.find(({ _id }) => _id === id)

/** For the history of orders, which leads to the first ticket. */
export const flightOrder: JsonObject = {
  productName: 'Hà Nội ↔\uFE0E Đà Nẵng',
  amount: '5.040.000đ',
  serviceId: 'F1',
}

/** What a paid order tells of its flights, which are among the buyer's tickets from now on. */
export const goods = (url: string, body: JsonObject): JsonObject => {
  if (!url.includes('/flight/')) return {}
  // Has to run before the ticket is added, because the new id is taken from the length of the
  // list: with the three samples it is F4.
  const bought = ticketFor(body)
  // Placed in front, so the booking history shows the latest purchase first. Each call adds
  // another ticket, even for the same body.
  tickets.unshift(bought)
  return {
    category: 'air-ticket',
    categoryName: 'Vé máy bay',
    productName: readText(body.departureFlightId).split('.').slice(2, 4).join(' → '),
    metadata: {
      bookingID: bought._id,
      extraInfo: { PNR: bought.PNR, totalAdult: bought.passengers.length, promoRate: 0.5 },
      extraInfoV2: bought,
      ticketInfo: { departure: { warnings: bought.warnings } },
    },
  }
}

/**
 * Pulls out the flights and passengers; contact keeps the rest of the body, from which the contact
 * details are read.
 */
function ticketFor({ departureFlightId, arrivalFlightId, Passengers, ...contact }: JsonObject) {
  const _id = `F${tickets.length + 1}`
  // Passengers are numbered from P1 in the order sent. Any gender other than 'male' gets the title
  // Bà.
  const people = readList(Passengers)
    .map(readMap)
    .map(({ Gender, LastName, FirstName }, place) =>
      passenger(`P${place + 1}`, Gender === 'male' ? 'Ông' : 'Bà', readText(LastName), readText(FirstName)),
    )
  // The shorter form that itineraries carry, with the cabin bag for each passenger.
  const passengers = people.map(({ lastName, firstName }) => ({
    passengerName: `${lastName} ${firstName}`,
    ssrName: bag(0).Name,
  }))
  // Blank ids drop out, so the number left tells a one-way trip from a return one.
  const ways = [departureFlightId, arrivalFlightId].map(readText).filter(Boolean)
  // Carrier and route come from the first flight; the empty slot skips the flight number. With no
  // flights at all these stay undefined.
  const [carrier, , from, to] = ways[0]?.split('.') ?? []
  // Starts from whichever ticket is first in the list, to take over the fields not set here, such
  // as the booking and payment status. The itineraries get ids like F4.0 and F4.1, so that each
  // can be asked for separately.
  return {
    ...tickets[0],
    _id,
    PNR: `KX7P${_id}`,
    intl: isAbroad(from, to),
    supplier: airlines.find(({ code }) => code === carrier)?.name,
    routeType: ways.length > 1 ? 'RoundTrip' : 'OneWay',
    itineraries: ways.map((id, place) => ({
      ...boughtWay(id, place === 1),
      _id: `${_id}.${place}`,
      passengers,
    })),
    passengers: people,
    contactDetail: {
      title: contact.ContactTitle === 'Mr' ? 'Ông' : 'Bà',
      lastName: contact.ContactLastName,
      firstName: contact.ContactFirstName,
      phone1: contact.ContactPhone,
      email: contact.ContactEmail,
    },
    insurances: [],
    warnings: ticket('F1')?.warnings,
  }
}

function boughtWay(id: string, isReturn: boolean) {
  const [, , from = '', to = '', day = ''] = id.split('.')
  // Recomputes that day's flights for the default party of one adult; this is enough because just
  // the times, airline, number and duration are used, not the prices.
  const flight = flightsOn(day, from, to).find(({ FlightID }) => FlightID === id)
  // A template for city names, route type and the single leg. Its day and hour are placeholders
  // that the values of the flight replace.
  const way = itinerary({ id, from, to, day: today, hour: 9, isReturn })
  // Applied to the itinerary and again to its leg, so both show the same times. If no flight has
  // the id, these fields become undefined.
  const times = { departureTime: flight?.DepartureTime, arrivalTime: flight?.ArrivalTime }
  const airline = { logo: flight?.Logo, serviceClassName: flight?.serviceClassName }
  // The order of the spreads matters: the flight's own values must follow the template to replace
  // its fixed ones.
  return {
    ...way,
    ...times,
    ...airline,
    carrierCode: flight?.OperatingAirline,
    flightNo: flight?.FlightNo,
    flightId: id,
    insurances: [],
    transit: way.transit.map((hop) => ({
      ...hop,
      ...times,
      ...airline,
      airline: flight?.OperatingAirline,
      airlineName: flight?.OperatingAirlineName,
      duration: flight?.FlightDuration,
      flightNumber: flight?.FlightNo,
    })),
  }
}

export default [
  http.get('*/flight/4.0/airs/airports', ({ request }) => {
    const isInternational = new URL(request.url).searchParams.get('intl') === 'true'
    // With intl=true the answer holds all airports, domestic ones included; otherwise those abroad
    // are left out.
    return good(airports.filter(({ intl }) => isInternational || !intl))
  }),

  http.post('*/flight/4.0/airs/search', async ({ request }) => {
    const body = readMap(await request.json())
    const [from, to] = [readText(body.fromLocation), readText(body.toLocation)]
    const count = { adult: readInt(body.adult), child: readInt(body.child), infant: readInt(body.infant) }
    // Without a number msw chooses a realistic waiting time itself.
    await delay()
    const departureFlights = flightsOn(readText(body.departureDate), from, to, count)
    // The way back is searched with the airports swapped and is present for round trips alone. If
    // the request names a chosen outbound flight, it is returned in full with its price for this
    // party; when it is not found, the field vanishes from the JSON.
    return good({
      departureFlights,
      ...(body.roundType === 'RoundTrip' && {
        arrivalFlights: flightsOn(readText(body.returnDate), to, from, count),
      }),
      departureFlight: departureFlights.find(({ FlightID }) => FlightID === body.departureFlightId),
    })
  }),

  http.post('*/flight/4.0/reservations/:id/itineraries/:way/search_flights', async ({ request }) => {
    const body = readMap(await request.json())
    // Counts two adults whatever ticket the address names, which fits the first sample ticket.
    const found = flightsOn(
      readText(body.departureDate),
      readText(body.fromLocation),
      readText(body.toLocation),
      {
        adult: 2,
      },
    )
    return good({
      currentFlight: { totalAmount: 2_420_000 },
      flights: found.map((flight) => ({ ...flight, ModificationFee: 360_000 })),
    })
  }),

  http.post('*/flight/4.0/airs/flight_details', async ({ request }) => {
    // An id without a route falls back to HAN and DAD. Day and hour of the answer are fixed and
    // not read from the id.
    const [, , from = 'HAN', to = 'DAD'] = readText(readMap(await request.json()).flightId).split('.')
    return good([hop(from, to, today.plus(20), 9)])
  }),

  http.post('*/flight/4.0/airs/fare_rules', () =>
    good([
      {
        ruleDetails: [
          {
            title: 'Điều kiện vé',
            text: '<h3>Hoàn vé</h3><p>Không hoàn.</p><h3>Đổi ngày bay</h3><p>360.000đ mỗi lượt.</p>',
          },
        ],
      },
    ]),
  ),

  http.post('*/flight/4.0/airs/ssrs', async ({ request }) => {
    const { departureFlightId, arrivalFlightId } = readMap(await request.json())
    const offers = [departureFlightId, arrivalFlightId].flatMap((id) => {
      const [, , from, to] = readText(id).split('.')
      // A missing id splits into one empty part and has no origin, so it adds no offer: one-way
      // trips get one entry, round trips two, outbound first.
      return from ? [luggageFor(from, to, [30, 0, 20])] : []
    })
    return good(offers)
  }),

  http.get('*/flight/4.0/reservations/:id/itineraries/:way/ssrs', ({ params: { id, way } }) => {
    const ways = ticket(id)?.itineraries as ReturnType<typeof itinerary>[] | undefined
    // Looks for the way inside the ticket; an unknown ticket and an unknown way end in the same
    // refusal.
    const found = ways?.find(({ _id }) => _id === way)
    if (!found) return refused('Không tìm thấy vé.')
    return good([luggageFor(found.departureLocationCode, found.arrivalLocationCode, [30, 20, 40])])
  }),

  http.get('*/flight/4.0/users/configs', ({ request }) =>
    good({
      recentSearchs: { departure: ['HAN', 'SGN'], arrival: ['DAD', 'PQC'] },
      recentPassengers: request.headers.has('authorization') ? savedPassengers : [],
      constants: {
        serviceClasses: [
          { key: 'economy', value: 'Phổ thông' },
          { key: 'business', value: 'Thương gia' },
        ],
        membershipTypes: [{ id: 'lotus', name: 'Lotusmiles', supplier: 'VNA' }],
        enableContactBook: true,
      },
      searchHistory: {
        title: 'Tìm kiếm gần đây',
        data: [
          pastSearch('HAN', 'DAD', { departureDate: today.plus(10), returnDate: today.plus(14), adult: 2 }),
          pastSearch('SGN', 'BKK', { departureDate: today.plus(30), adult: 1, intl: true }),
        ],
      },
      intl: {
        isActive: true,
        appBanner: emoji('globe-showing-asia-australia', { width: 750, height: 200, background: '#DCE8FB' }),
      },
      event: {
        appHomeBanner: emoji('alarm-clock', { width: 750, height: 200, background: '#FEF6F1' }),
        webHomeBanner: emoji('alarm-clock', { width: 750, height: 200, background: '#FEF6F1' }),
        homeDeepLink: 'https://help.zorvo.example/vi/articles/115010-tre-chuyen',
      },
    }),
  ),

  http.get('*/product/v2/program/hot_journeys', () =>
    good({
      title: 'Vé máy bay giá tốt',
      isActive: true,
      promotions: [
        pastSearch('HAN', 'PQC', { departureDate: today.plus(15), adult: 1 }),
        pastSearch('SGN', 'DAD', { departureDate: today.plus(21), adult: 1 }),
        pastSearch('SGN', 'SIN', { departureDate: today.plus(40), adult: 1, intl: true }),
      ].map((search, place) => ({
        ...search,
        _id: `hot${place}`,
        basePrice: 1_490_000,
        price: 690_000 + place * 100_000,
        appBanner: emoji('desert-island', { width: 320, height: 200, background: '#D8F0FF' }),
      })),
    }),
  ),

  http.get('*/flight/v5/airs/countries', () =>
    good({
      countries: [
        { areaCode: 84, countryCode: 'VNM', countryEngName: 'Vietnam', countryName: 'Việt Nam' },
        { areaCode: 65, countryCode: 'SGP', countryEngName: 'Singapore', countryName: 'Singapore' },
        { areaCode: 81, countryCode: 'JPN', countryEngName: 'Japan', countryName: 'Nhật Bản' },
      ],
    }),
  ),

  http.get('*/flight/4.0/insurances/configs', () =>
    good({
      option: {
        id: 'late',
        name: 'Bảo hiểm trễ chuyến',
        description: 'Nhận 500.000đ khi chuyến bay trễ từ 2 giờ.',
        price: { oneWay: 30_000, roundTrip: 50_000 },
        productId: 'insurance-late',
      },
      supportedAirports: airports.filter(({ intl }) => !intl).map(({ code }) => code),
    }),
  ),

  http.put('*/flight/4.0/users/passengers', async ({ request }) => {
    const saved = readMap(await request.json())
    // A passenger without an id, or with a blank one, is new and gets a fresh one; an existing id
    // is kept. The passenger is sent back but not stored.
    return good({ ...saved, _id: readText(saved._id) || crypto.randomUUID() })
  }),
  http.post('*/flight/4.0/users/deletePassenger', () => good()),

  http.post('*/flight/4.0/airs/booking_history', () => good(tickets)),
  http.get('*/flight/4.0/airs/booking_history/:id', ({ params: { id } }) =>
    ticket(id) ? good(ticket(id)) : refused('Không tìm thấy vé.'),
  ),

  // Other tickets have services of their own.
  http.get(
    '*/rqm/v4/request/available_services/:id',
    ({ params: { id } }) =>
      ticket(id) &&
      good([
        {
          id: 1,
          name: 'Mua thêm hành lý',
          description: 'Trước giờ bay 4 tiếng',
          type: 'AFTERBOOKING',
          code: 'baggage',
          product: 'air-baggage',
        },
        {
          id: 2,
          name: 'Đổi lịch bay',
          description: 'Đổi ngày, giờ bay',
          type: 'AFTERBOOKING',
          code: 'reschedule',
          product: 'air-reschedule',
        },
        {
          id: 3,
          name: 'Yêu cầu xuất hóa đơn',
          description: 'Trong tháng mua vé',
          type: 'INVOICE',
          code: 'invoice',
        },
        { id: 5, name: 'Hoàn vé', description: 'Theo điều kiện vé', type: 'REFUND', code: 'refund' },
      ]),
  ),
  http.post('*/rqm/v1/request/check_reschedule', async ({ request }) => {
    const { reservationId, serviceId } = readMap(await request.json())
    await delay()
    // Returning nothing makes msw go on to the next matching handler, so tickets unknown here can
    // be answered elsewhere. The list of available services above does the same.
    if (!ticket(reservationId)) return undefined
    // Services 1 and 2 can be done in the app, while ids above 2 are marked manual. All ways of
    // the ticket may be changed, and service 2 adds a warning about its fee.
    return good({
      manual: readInt(serviceId) > 2,
      valid: true,
      allowedItineraries: readList(ticket(reservationId)?.itineraries).map((way) => readMap(way)._id),
      extraInfo: ticket(reservationId),
      ...(serviceId === 2 && {
        warning: {
          title: 'Đổi lịch bay',
          content: 'Phí đổi là 360.000đ mỗi khách, chưa gồm chênh lệch giá vé.',
        },
      }),
    })
  }),
]

/**
 * The extra fields come last, so they can replace the defaults: a search to Singapore passes intl
 * as true over the false set here. Dates and the number of adults have no default and must be
 * passed in.
 */
function pastSearch(from: string, to: string, more: JsonObject): JsonObject {
  return {
    fromLocation: from,
    fromLocationName: airport(from)?.name,
    fromLocationShortName: airport(from)?.cityName,
    toLocation: to,
    toLocationName: airport(to)?.name,
    toLocationShortName: airport(to)?.cityName,
    child: 0,
    infant: 0,
    intl: false,
    ...more,
  }
}
