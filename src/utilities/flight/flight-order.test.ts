/*
 * Checks the amounts of flight orders and the requests made from them, for new bookings and for
 * both kinds of change to a bought ticket. The fixtures at the top are shared, and tests vary them
 * by spreading copies. `sent` catches the posts, which the tests then read by position: the quote
 * is awaited first and the payment second, so that order has to stay.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { PaymentMethod } from '@/common/payment/payment-method'
import { DataError } from '@/common/payment/transaction'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Route } from '@/platform/navigation/route'
import { BookingService } from '../base/bookings/booking-services-api'
import { Category } from '../base/catalogue/category'
import type { PassengerInfo, PassengerType } from '../base/passengers/passenger-info'
import { BoughtFlight } from './bought-flight'
import { luggageOrder, otherFlightOrder } from './change-order'
import { Flight } from './flight'
import { amountsOf } from './flight-amounts'
import type { FlightOrder } from './flight-order'
import { payFlight, quoteFlight } from './flight-order-requests'
import { Insurance } from './insurance'

const category = Category.make({ id: 'air-ticket', checkoutVersion: 'v3' })
const day = new CalendarDay(2027, 3, 14)
/**
 * Name and id follow from the amount, so expectations can be told from it: `bag(300_000)` is
 * "30kg" with the id "b300000".
 */
const bag = (amount: number) => ({ id: `b${amount}`, name: `${amount / 10_000}kg`, code: 'B', amount })
const passenger = (label: PassengerType, index: number, more?: Partial<PassengerInfo>): PassengerInfo => ({
  label,
  index,
  lastName: 'LE',
  nameAndSubName: 'AN',
  birthday: new CalendarDay(1990, 1, 1),
  ...more,
})

/**
 * A one-way search that still carries a return flight, as when the buyer changes their mind.
 * Several expectations below rest on that flight being ignored.
 */
const order: FlightOrder = {
  category,
  search: {
    from: 'HAN',
    to: 'SGN',
    departure: day,
    isRoundTrip: false,
    isInternational: false,
    passengers: { adult: 2, child: 0, infant: 1 },
  },
  departureFlight: Flight.make({
    id: 'there',
    supplier: 'VNA',
    productId: 'air-VN',
    serviceClass: 'economy',
    totalAmount: 3_000_000,
    totalMarkup: 40_000,
    adultFare: 1_000_000,
    adultTax: 200_000,
    infantFare: 100_000,
    infantTax: 10_000,
  }),
  returnFlight: Flight.make({ id: 'back', totalAmount: 2_000_000, totalMarkup: 30_000, adultFare: 900_000 }),
  adults: [passenger('Adult', 0, { departureLuggage: bag(250_000) }), passenger('Adult', 1)],
  babies: [passenger('Baby', 0)],
  insurance: Insurance.make({ price: { oneWay: 50_000, roundTrip: 90_000 } }),
}

test('one way costs nothing of a flight back that was picked before', () => {
  // An adult's fare is 1,000,000 and 200,000 of tax. The tickets are the flight's `totalAmount`,
  // not the sum of the fares (2,510,000). Insurance counts the baby too: 3 × 50,000. The total is
  // 3,000,000 + 250,000 + 150,000; the markup is not added on top.
  expect(amountsOf(order)).toMatchObject({
    adultFare: 1_200_000,
    adults: 2_400_000,
    babies: 110_000,
    tickets: 3_000_000,
    luggage: 250_000,
    insurance: 150_000,
    supplierMarkup: 40_000,
    total: 3_400_000,
  })
  // The same order as a round trip now counts the flight back: 1,200,000 + 900,000 for an adult,
  // 3,000,000 + 2,000,000 for the tickets and 3 × 90,000 for insurance.
  expect(amountsOf({ ...order, search: { ...order.search, isRoundTrip: true } })).toMatchObject({
    adultFare: 2_100_000,
    tickets: 5_000_000,
    insurance: 270_000,
    supplierMarkup: 70_000,
  })
})

/**
 * The first passenger already has a bag for the way back and the second has none, which lets the
 * tests tell old luggage from new. The passenger type comes once as text and once as a number;
 * both passengers must end up as adults.
 */
const ticket = BoughtFlight.read({
  _id: 'F/1',
  routeType: 'RoundTrip',
  itineraries: [
    { _id: 'I1', routeType: 'Departure', flightId: 'old-there', departureTime: '2027-03-14T09:00:00' },
    { _id: 'I2', routeType: 'Return', flightId: 'old-back', departureTime: '2027-03-18T09:00:00' },
  ],
  passengers: [
    {
      _id: 'P1',
      passengerType: '0',
      SSRs: [{ id: 'b9', itineraryType: 'Return', amount: 200_000, name: '20kg' }],
    },
    { _id: 'P2', passengerType: 0 },
  ],
  contactDetail: { lastName: 'LE', firstName: 'AN', phone1: '0901234567' },
})
const [there, back] = ticket.itineraries
const changeOf = (id: number, itinerary = there) => ({
  service: BookingService.make({ id, product: 'air-more' }),
  ticket,
  itinerary: itinerary ?? { id: '' },
  page: new Route('ticket'),
})

/**
 * Sets a linked user and answers every post alike, quote or payment. Call it before the first
 * request, since it returns the list in which the requests are gathered.
 */
function sent() {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselUserToken: 'u' } }))
  return answerWith(
    http.post('*', () => HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })),
  ).requests
}
const method = PaymentMethod.tirsel(3)

test('luggage for a ticket is bought without the bags that it has already', async () => {
  const requests = sent()
  const first = luggageOrder(changeOf(1, back), category)
  const [, second] = first.adults ?? []
  // Nothing is chosen yet, so the 200,000 of the bag on the ticket must not count.
  expect(amountsOf(first).total).toBe(0)
  // The spread of `second` comes after the defaults so that its id from the ticket, "P2", is kept.
  // The bag goes on `returnLuggage` because the change is about the way back.
  const more = {
    ...first,
    adults: [
      first.adults?.[0] ?? passenger('Adult', 0),
      { ...passenger('Adult', 1), ...second, returnLuggage: bag(300_000) },
    ],
  }
  await quoteFlight(more, { method })
  await payFlight(more, { method })
  expect(requests[0]?.body).toMatchObject({
    productIds: ['air-more'],
    totalAmount: 300_000,
    originalAmount: 300_000,
    productInfo: { FlightID: 'old-back' },
  })
  // The match demands a list of the same length, so one entry in `ssrs` also proves that the first
  // passenger's old bag is not sent again.
  expect(requests[1]).toMatchObject({
    url: 'https://digital.zorvo.example/rqm/v4/orders/pay_process',
    body: {
      serviceId: 1,
      reservationId: 'F/1',
      itineraryId: 'I2',
      contactName: 'LE AN',
      TotalAmount: 300_000,
      totalAmount: 300_000,
      productInfo: {
        FlightID: 'old-back',
        itineraryId: 'I2',
        ssrs: [{ ID: 'b300000', Name: '30kg', Code: 'B', Amount: 300_000, passengerId: 'P2' }],
      },
    },
  })
})

test('another flight costs its fee and what it is dearer by; the way that stays is free', () => {
  const form = { category, departure: new CalendarDay(2027, 3, 20) }
  const change = otherFlightOrder(changeOf(2, back), form)
  // The way that stays keeps its old flight, while the one that changes is empty until the buyer
  // picks another.
  expect([change.departureFlight?.id, change.returnFlight]).toEqual(['old-there', undefined])
  const returnFlight = Flight.make({ totalAmount: 900_000, modificationFee: 360_000, totalMarkup: 40_000 })
  // The difference is what remains of the new flight's amount: 900,000 − 360,000 − 40,000 =
  // 500,000. The total is thus 900,000 again, with nothing for the old bag.
  expect(amountsOf({ ...change, returnFlight })).toMatchObject({
    modificationFee: 360_000,
    difference: 500_000,
    supplierMarkup: 40_000,
    luggage: 0,
    total: 900_000,
  })
})

test('a booking tells only of the ways and passengers that it has, and of new prices once agreed', async () => {
  const requests = sent()
  await quoteFlight(order, { method })
  await payFlight(order, {
    method,
    newPrices: DataError.make({ flightHash: 'f2', feeHash: 'h2', totalAmount: 4_100_000 }),
  })
  const [quote, booking] = requests.map(({ body }) => body as Record<string, unknown>)
  expect(quote).toMatchObject({ totalAmount: 3_400_000, originalAmount: 3_000_000, supplierFee: 40_000 })
  // `toEqual` allows no further keys, so this also proves that neither a return flight nor
  // children are sent.
  expect(quote?.productInfo).toEqual({
    departureFlight: {
      serviceClass: 'economy',
      adultPrice: 1_200_000,
      adultNumber: 2,
      ssrPrice: 250_000,
      infantPrice: 110_000,
      infantNumber: 1,
    },
    insurancePrice: 150_000,
    departureFlightId: 'there',
  })
  expect(requests[1]?.url).toBe('https://digital.zorvo.example/flight/v5/airs/pay_process')
  // The agreed total replaces the 3,400,000 that was quoted, while the insurance is still reckoned
  // from the order.
  expect(booking).toMatchObject({
    flightHash: 'f2',
    feeHash: 'h2',
    TotalAmount: 4_100_000,
    providerId: 'VNA',
    insurance: { totalPrice: 150_000 },
  })
  expect(booking).not.toHaveProperty('arrivalFlightId')
  // Two adults and the baby, in one list.
  expect(booking?.Passengers).toHaveLength(3)
})
