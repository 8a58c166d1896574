import { bool, maybe, object, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the price of a flight is made of, in đồng, for all passengers of the search. */
const PriceDetail = record({
  serviceFee: strict.int(),
  totalFare: strict.int(),
  totalAmount: strict.int(),
})

const Offer = record({
  id: strict.text('FlightID'),
  supplier: strict.text('Supplier'),
  /** Without the airline's code, which `flightCode` puts before it. */
  number: strict.text('FlightNo'),
  airline: strict.text('OperatingAirline'),
  airlineName: maybe.text('OperatingAirlineName'),
  logo: maybe.text('Logo'),
  /** The airports' codes. */
  from: strict.text('DepartureLocation'),
  to: strict.text('ArrivalLocation'),
  /** By the clocks of the airports: `airportTime` reads them. */
  departureTime: strict.text('DepartureTime'),
  arrivalTime: strict.text('ArrivalTime'),
  /** For one passenger, as all fares and taxes. */
  adultFare: strict.int('AdultFare'),
  adultTax: strict.int('AdultTax'),
  childFare: strict.int('ChildFare'),
  childTax: strict.int('ChildTax'),
  infantFare: strict.int('InfantFare'),
  infantTax: strict.int('InfantTax'),
  /** What the supplier takes for the ticket. */
  totalMarkup: strict.int('TotalMarkup'),
  /** For all passengers of the search. */
  totalAmount: strict.int('TotalAmount'),
  totalDepartureAmount: strict.int('TotalDepartureAmount'),
  totalReturnAmount: strict.int('TotalReturnAmount'),
  /** What it costs to change a bought ticket to this flight. */
  modificationFee: strict.int('ModificationFee'),
  /** In minutes. */
  duration: maybe.int('FlightDuration'),
  serviceClass: strict.text('ServiceClass'),
  serviceClassName: maybe.text(),
  productId: strict.text('cbId'),
  /** The airline takes numbers of its members. */
  membership: maybe.bool(),
  /** Its hops, where it has stops. */
  transit: maybe.list(object()),
  priceDetail: strict.one(PriceDetail),
  /** Pictures of a promotion. */
  event: maybe.one(record({ appImage: maybe.text() })),
  /** Passengers need an identity document. */
  isRequiredPassport: bool('IsRequiredPassport'),
  supplierType: text(),
})

/** A flight that can be booked, one way. */
export const Flight = {
  ...Offer,
  read(value: unknown): Of<typeof Offer> {
    const flight = Offer.read(value)
    return { ...flight, totalAmount: flight.totalAmount ?? flight.totalDepartureAmount }
  },
}
export type Flight = Of<typeof Flight>

/** "VN" and "123" make "VN123". */
export const flightCode = ({ airline = '', number = '' }: Pick<Flight, 'airline' | 'number'>) =>
  airline + number

/** For a new order. Without a price it would be sold for the payment's fee alone. */
const PricedFlight = {
  ...Flight,
  read(value: unknown): Flight {
    const flight = Flight.read(value)
    const { totalAmount = flight.priceDetail?.totalAmount } = flight
    if (totalAmount === undefined) throw new TypeError('The flight has no price')
    return { ...flight, totalAmount }
  },
}

/** What a search finds. */
export const FoundFlights = record({
  departureFlights: strict.rows(PricedFlight),
  returnFlights: strict.rows(PricedFlight, 'arrivalFlights'),
  /** The flight there that was chosen before, as it is offered now; empty when it isn't any more. */
  departureFlight: maybe.filled(PricedFlight),
})
export type FoundFlights = Of<typeof FoundFlights>
