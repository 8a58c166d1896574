import { bool, list, maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { BookingService } from '../../base/bookings/booking-services-api'
import { BoughtFlight } from '../bought-flight'
import { flightService, luggageService } from '../flight-order'

/** Whether a service can be had for a ticket now. */
export const ServiceCheck = record({
  /** People see to it, not the service: the buyer writes what they want. */
  manual: bool(),
  isPossible: bool('valid'),
  /** What to tell the buyer first. */
  warning: maybe.one(record({ title: maybe.text(), content: maybe.text() })),
  /** The ways of the ticket for which it can be had. */
  allowedItineraries: list(maybe.text()),
  /** The ticket as the service knows it. */
  ticket: strict.one(BoughtFlight, 'extraInfo'),
})
export type ServiceCheck = Of<typeof ServiceCheck>

export const mayGoOn = ({ isPossible, allowedItineraries }: ServiceCheck) =>
  isPossible || allowedItineraries.length > 0

/** What the module does itself, by the services' ids. */
export const ownServices: ReadonlyMap<number | undefined, string> = new Map([
  [luggageService, 'Thay đổi hành lý'],
  [flightService, 'Đổi lịch bay'],
])

/** The services that make sense for a ticket as it is. */
export function servicesFor(
  { status = '', paymentStatus = '', hasInvoice }: BoughtFlight,
  services: readonly BookingService[],
): readonly BookingService[] {
  const isOpen = status === 'BOOKED' || status === 'CANCELLED' || status === 'EXPIRED'
  const isPaidBack = paymentStatus === 'revert' || paymentStatus === 'refunded'
  const without = new Set([
    isOpen && 'AFTERBOOKING',
    (isOpen || hasInvoice || paymentStatus === 'new') && 'INVOICE',
    isPaidBack && 'REFUND',
  ])
  return services.filter(({ type = '' }) => !without.has(type))
}
