/*
 * Checks which services a ticket leaves on offer in a given state, and when it counts as flown.
 * Tickets are read from raw fields, so the reading of BoughtFlight is tested along with the rules.
 */
import { expect, test } from 'vitest'
import { BookingService } from '../../base/bookings/booking-services-api'
import { BoughtFlight } from '../bought-flight'
import { isFlown } from './is-flown'
import { servicesFor } from './ticket-services'

const services = ['AFTERBOOKING', 'INVOICE', 'REFUND', 'OTHER'].map((type) => BookingService.make({ type }))

// In the second row BOOKED rules out AFTERBOOKING and INVOICE, and refunded rules out REFUND,
// which leaves OTHER. That type is in every row because no rule names it.
test.each([
  [{ status: 'ISSUED', paymentStatus: 'paid' }, ['AFTERBOOKING', 'INVOICE', 'REFUND', 'OTHER']],
  [{ status: 'BOOKED', paymentStatus: 'refunded' }, ['OTHER']],
  [{ status: 'EXPIRED' }, ['REFUND', 'OTHER']],
  [{ paymentStatus: 'new' }, ['AFTERBOOKING', 'REFUND', 'OTHER']],
  [{ paymentStatus: 'revert', isExportInvoice: true }, ['AFTERBOOKING', 'OTHER']],
])('a ticket %j can have %j', (ticket, types) => {
  expect(servicesFor(BoughtFlight.read(ticket), services).map(({ type }) => type)).toEqual(types)
})

test('a ticket is over when nothing of it lies ahead', () => {
  const ticketWith = (...times: (string | null)[]) =>
    BoughtFlight.read({ itineraries: times.map((departureTime) => ({ departureTime })) })
  const [past, ahead] = ['2020-01-01T09:00:00', '2120-01-01T09:00:00']
  // With no ways, or only one without a time, nothing is known to lie ahead, so both count as
  // flown.
  expect([[], [past, past], [past, ahead], [null]].map((times) => isFlown(ticketWith(...times)))).toEqual([
    true,
    true,
    false,
    true,
  ])
})
