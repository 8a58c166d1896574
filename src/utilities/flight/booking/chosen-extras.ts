import type { Baggage } from '../../base/passengers/baggage'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import type { LuggageOffer } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import type { Insurance } from '../insurance'

export type Way = 'departureLuggage' | 'returnLuggage'

/** What the buyer has picked beside the flights; nothing where they left it as it was proposed. */
export interface ChosenExtras {
  /** By `placeOf`. */
  luggage: { readonly [place: string]: Baggage }
  isInsured?: boolean
}

export const placeOf = ({ label, index = 0 }: PassengerInfo, way: Way) => `${label} ${index} ${way}`

/** The order with luggage for everybody, at first the cheapest, and with insurance where it is wanted. */
export function withExtras(
  order: FlightOrder,
  [there, back]: readonly LuggageOffer[],
  insurance: Insurance | undefined,
  { luggage, isInsured = insurance?.chosen === true }: ChosenExtras,
): FlightOrder {
  const pack = (passenger: PassengerInfo): PassengerInfo => ({
    ...passenger,
    departureLuggage: luggage[placeOf(passenger, 'departureLuggage')] ?? there?.options?.[0],
    returnLuggage: order.search.isRoundTrip
      ? (luggage[placeOf(passenger, 'returnLuggage')] ?? back?.options?.[0])
      : undefined,
  })
  return {
    ...order,
    adults: order.adults?.map(pack) ?? [],
    children: order.children?.map(pack) ?? [],
    insurance: isInsured ? insurance : undefined,
  }
}
