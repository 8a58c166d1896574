import { CalendarDay } from '@/platform/format/calendar-day'
import { Category } from '@/utilities/base/catalogue/category'
import { Airport } from '@/utilities/flight/airport'
import { Flight } from '@/utilities/flight/flight'
import { FlightConfig } from '@/utilities/flight/flight-config'
import type { FlightOrder } from '@/utilities/flight/flight-order'
import { savedPassengers } from '../answers/utilities/help'
import { emoji } from '../pictures'

const leaves = CalendarDay.today().plus(20)

const flight = (from: string, to: string, day: CalendarDay) =>
  Flight.make({
    id: `VN.207.${from}.${to}.${day}`,
    supplier: 'VNA',
    supplierType: 'VNA',
    productId: 'air-VN',
    airline: 'VN',
    number: '207',
    airlineName: 'Vietnam Airlines',
    logo: emoji('lotus', { width: 72, height: 46 }),
    from,
    to,
    departureTime: `${day}T09:05:00`,
    arrivalTime: `${day}T10:25:00`,
    adultFare: 1_000_000,
    adultTax: 200_000,
    childFare: 900_000,
    childTax: 100_000,
    infantFare: 100_000,
    infantTax: 10_000,
    totalMarkup: 80_000,
    totalAmount: 2_200_000,
    priceDetail: { totalAmount: 2_280_000, serviceFee: 80_000 } as never,
    membership: true,
  })

/** Flights for an adult and a child, as the search hands them on. */
export const flightOrder = (more: Partial<FlightOrder> = {}): FlightOrder => ({
  category: Category.make({ id: 'air-ticket', name: 'Vé máy bay', checkoutVersion: 'v3' }),
  search: {
    from: 'HAN',
    to: 'DAD',
    departure: leaves,
    isRoundTrip: false,
    isInternational: false,
    passengers: { adult: 1, child: 1, infant: 0 },
  },
  from: Airport.make({ code: 'HAN', cityName: 'Hà Nội' }),
  to: Airport.make({ code: 'DAD', cityName: 'Đà Nẵng' }),
  departureFlight: flight('HAN', 'DAD', leaves),
  heldSince: Date.now(),
  config: FlightConfig.read({
    recentPassengers: savedPassengers,
    constants: {
      enableContactBook: true,
      membershipTypes: [{ id: 'lotus', name: 'Lotusmiles', supplier: 'VNA' }],
    },
  }),
  ...more,
})

/** There and back, abroad: everybody needs a document. */
export function flightOrderAbroad(): FlightOrder {
  const order = flightOrder()
  const wayBack = leaves.plus(5)
  return {
    ...order,
    search: {
      ...order.search,
      to: 'SIN',
      return: wayBack,
      isRoundTrip: true,
      isInternational: true,
      passengers: { adult: 2, child: 0, infant: 1 },
    },
    departureFlight: { ...flight('HAN', 'SIN', leaves), isRequiredPassport: true },
    returnFlight: flight('SIN', 'HAN', wayBack),
  }
}
