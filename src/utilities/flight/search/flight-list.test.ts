/*
 * Drives a FlightList through its own calls while a faked service answers its searches, then
 * checks which flights are on show and what the order holds. In the round-trip tests openList
 * keeps each request open until the test answers it, so answers can arrive late, out of order or
 * as failures. A test starts a change, takes its request with next, answers it and only then
 * awaits the change; awaiting sooner would hang. The last test, for a bought ticket, uses another
 * endpoint that answers at once.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Route } from '@/platform/navigation/route'
import { BookingService } from '../../base/bookings/booking-services-api'
import { Category } from '../../base/catalogue/category'
import { BoughtFlight } from '../bought-flight'
import { otherFlightOrder } from '../change-order'
import { Flight } from '../flight'
import type { TicketChange } from '../flight-order'
import { FlightList, shownFlights } from './flight-list'

// The user lives in a shared module, so every test begins by putting the same signed-out one back.
beforeEach(() => finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true }))

const day = CalendarDay.today().plus(10)
const order = {
  category: Category.make({ id: 'air-ticket' }),
  search: {
    from: 'HAN',
    to: 'DAD',
    departure: day,
    return: day.plus(4),
    isRoundTrip: true,
    isInternational: false,
    passengers: { adult: 1, child: 0, infant: 0 },
  },
}

/** A search that has been sent and waits for its answer. */
interface Search {
  /**
   * The departureFlightId is null until a flight there has been chosen.
   */
  body: { departureDate: string; returnDate: string; departureFlightId: string | null }
  answer: (response: Response) => void
}

/** Two airlines fly there; the flights back bear the day in their ids. */
const found = ({ body }: Search, departureFlight?: object) =>
  HttpResponse.json({
    error: { status: 1 },
    data: {
      departureFlights: [
        { FlightID: 'A', Supplier: 'one', TotalAmount: 900_000 },
        { FlightID: 'B', Supplier: 'two', priceDetail: { totalAmount: 950_000 } },
        { FlightID: 'without a price', Supplier: 'two' },
      ],
      arrivalFlights: ['one', 'two'].map((Supplier) => ({
        FlightID: `${Supplier} ${body.returnDate}`,
        Supplier,
        TotalAmount: 800_000,
      })),
      departureFlight,
    },
  })

/** The flights there are on show. */
async function openList() {
  const searches: Search[] = []
  answerWith(
    http.post('*/flight/4.0/airs/search', async ({ request }) => {
      // The body is read before the search is queued, so a test can check it while the request is
      // still open.
      const body = (await request.json()) as Search['body']
      return new Promise<Response>((answer) => searches.push({ body, answer }))
    }),
  )
  const next = async () => {
    // The request reaches the handler some time after the call that causes it, hence the wait.
    // Taking it off the queue makes the next wait stand for a newer request.
    await vi.waitFor(() => expect(searches).not.toHaveLength(0))
    return searches.shift() as Search
  }
  const list = new FlightList(order)
  const start = list.start()
  const first = await next()
  first.answer(found(first))
  await start
  return { list, next }
}

const idsOf = (list: FlightList) => shownFlights(list.state).map(({ id }) => id)
/**
 * Neither this flight nor those back have times, so the supplier alone decides which flights back
 * fit.
 */
const chosen = Flight.make({ id: 'A', supplier: 'one' })

test('the newest day counts, and a chosen flight that is gone is told once', async () => {
  const { list, next } = await openList()
  const soldOut = vi.fn()
  list.soldOut.listen(soldOut)
  expect(list.pick(chosen)).toBeUndefined()
  expect(idsOf(list)).toEqual([`one ${day.plus(4)}`])

  // Not awaited: its request has to stay open while a newer day is asked for.
  const older = list.selectDay(day.plus(5))
  const late = await next()
  const newer = list.selectDay(day.plus(6))
  const second = await next()
  expect(second.body.departureFlightId).toBe('A')
  // The same flight comes back under a new id and price, and the order has to take these over.
  second.answer(found(second, { FlightID: 'A2', Supplier: 'one', TotalAmount: 910_000 }))
  await newer
  // This search is number 2 and the newest is number 3, so its failure must not replace the
  // flights on show.
  late.answer(new HttpResponse(null, { status: 503 }))
  await older
  expect(idsOf(list)).toEqual([`one ${day.plus(6)}`])
  expect(list.state.order.departureFlight?.id).toBe('A2')

  const last = list.selectDay(day.plus(7))
  const third = await next()
  // An empty departure flight counts as gone: the list returns to the flights there from this same
  // answer.
  third.answer(found(third, {}))
  await last
  expect(idsOf(list)).toEqual(['A', 'B'])

  // Another day there has nothing to do with the flight that is gone.
  const there = list.selectDay(day.plus(1))
  const fourth = await next()
  expect(fourth.body).toMatchObject({ departureDate: `${day.plus(1)}`, departureFlightId: null })
  fourth.answer(found(fourth))
  await there
  expect(soldOut).toHaveBeenCalledTimes(1)
})

test('another day back is quoted anew: from then on the flights are held', async () => {
  // Only Date is faked. The timers that the waiting needs stay real.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const { list, next } = await openList()
  list.pick(chosen)
  // Ten minutes on, the time noted at the first answer can no longer pass for the new one.
  vi.setSystemTime(Date.now() + 600_000)
  const change = list.selectDay(day.plus(5))
  const search = await next()
  search.answer(found(search, { FlightID: 'A', TotalAmount: 900_000 }))
  await change
  expect(list.state.order.heldSince).toBe(Date.now())
})

test('who goes back before another day has come gets flights back for the day that is told', async () => {
  const { list, next } = await openList()
  list.pick(chosen)
  const change = list.selectDay(day.plus(5))
  const search = await next()
  // Going back also outdates the open search, so the answer below changes nothing and the return
  // day falls back from day 5 to day 4.
  expect(list.goBack()).toBe(true)
  search.answer(found(search, { FlightID: 'A', TotalAmount: 900_000 }))
  await change
  expect(idsOf(list)).toEqual(['A', 'B'])
  list.pick(chosen)
  expect(list.state.order.search.return).toEqual(day.plus(4))
  expect(idsOf(list)).toEqual([`one ${day.plus(4)}`])
})

test('after a failure on the way back, another try still goes with the chosen flight', async () => {
  const { list, next } = await openList()
  list.pick(chosen)
  const change = list.selectDay(day.plus(5))
  ;(await next()).answer(new HttpResponse(null, { status: 503 }))
  await change
  expect(list.state).toMatchObject({ status: 'failed', isWayBack: true, flights: [] })
  // Not awaited, since this search is never answered. Without an order given, start keeps the way
  // back and the chosen flight.
  void list.start()
  expect((await next()).body).toMatchObject({ returnDate: `${day.plus(5)}`, departureFlightId: 'A' })
})

test.each([
  ['Departure', 'early'],
  ['Return', 'late'],
])('for a bought ticket, %s flights are offered that fit the other way', async (routeType, fitting) => {
  // Both ways of the ticket run from 12:00 to 13:00. A new flight there must land before 12:00,
  // which 08:50 does and 16:50 doesn't; a new one back must leave after 13:00, which 16:00 does
  // and 08:00 doesn't.
  const ticket = BoughtFlight.read({
    _id: 'F1',
    routeType: 'RoundTrip',
    itineraries: ['Departure', 'Return'].map((way) => ({
      _id: way,
      routeType: way,
      departureTime: `${day}T12:00:00`,
      arrivalTime: `${day}T13:00:00`,
    })),
  })
  const flight = (FlightID: string, hour: string) => ({
    FlightID,
    DepartureTime: `${day}T${hour}:00:00`,
    ArrivalTime: `${day}T${hour}:50:00`,
  })
  const data = { currentFlight: { totalAmount: 1 }, flights: [flight('early', '08'), flight('late', '16')] }
  answerWith(http.post('*/search_flights', () => HttpResponse.json({ error: { status: 1 }, data })))
  const itinerary = ticket.itineraries.find((way) => way.routeType === routeType) ?? {}
  const change = { service: BookingService.make({ id: 2 }), ticket, itinerary, page: new Route('ticket') }
  const list = new FlightList(otherFlightOrder(change as TicketChange, { ...order, departure: day }))
  await list.start()
  expect(idsOf(list)).toEqual([fitting])
})
