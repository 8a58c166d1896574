import flights from 'sandbox/answers/utilities/flight'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { CalendarDay } from '@/platform/format/calendar-day'
import { linkTo } from './base/frame/addresses'
import type { Service } from './base/frame/services'
import { OrderDetail } from './base/orders/order-detail'
import { tripIn } from './base/station-picker/trip-link'
import busService from './bus/bus-service'
import flightService from './flight/flight-service'
import { FlightHome } from './flight/search/flight-home'
import trainService from './train/train-service'

const there = CalendarDay.today().plus(3)
const back = there.plus(2)

const way = (from: string, to: string, day: CalendarDay, routeType: string) => ({
  ...{ _id: routeType, routeType, flightId: routeType, departureTime: `${day}T23:30:00` },
  ...{ departureLocationCode: from, arrivalLocationCode: to },
})
const passengers = [0, 0, 2].map((passengerType) => ({ passengerType }))
const flight = {
  category: 'air-ticket',
  metadata: {
    extraInfoV2: {
      ...{ _id: 'F1', routeType: 'RoundTrip', passengers },
      itineraries: [way('DAD', 'HAN', back, 'Return'), way('HAN', 'DAD', there, 'Departure')],
    },
  },
}
const train = (from: string, to: string, day: CalendarDay, isDeparture: boolean) => ({
  ...{ departureStationCode: from, arrivalStationCode: to, departureTime: `${day}T23:30:00`, isDeparture },
  passengers: [{}, {}],
})
const bus = {
  departureCityName: 'Hồ Chí Minh',
  arrivalCityName: 'Đà Lạt',
  departureDate: `${there}T23:30:00+07:00`,
}

function placeOf({ placeAgain }: Service, order: object): URL {
  const place = placeAgain ? placeAgain(OrderDetail.read(order)) : undefined
  return new URL(linkTo(place ?? ''))
}

test.each<[string, Service, object, object]>([
  ['flights', flightService, flight, { from: 'HAN', to: 'DAD', departure: there, return: back }],
  [
    'trains',
    trainService,
    { metadata: { itineraries: [train('HNO', 'HUE', there, true), train('HUE', 'HNO', back, false)] } },
    { from: 'HNO', to: 'HUE', departure: there, return: back },
  ],
  [
    'buses',
    busService,
    { metadata: { itineraries: [bus] } },
    { from: 'Hồ Chí Minh', to: 'Đà Lạt', departure: there },
  ],
  ['an order that never became a ticket', trainService, {}, {}],
])('the trip of an order is searched for again: %s', (_, service, order, trip) => {
  expect(tripIn(placeOf(service, order))).toEqual({ from: undefined, to: undefined, ...trip })
})

test('flights are searched for as many as have flown', async () => {
  answerWith(...flights)
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
  const home = new FlightHome({ isInternational: false, link: placeOf(flightService, flight) })
  expect(await home.load()).toBe(true)
  expect(home.form.state.passengers).toEqual({ adult: 2, child: 0, infant: 1 })
})
