import { bool, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** One hop of a flight that has stops. */
export const Transit = record({
  flightNumber: strict.text(),
  from: strict.text(),
  to: strict.text(),
  departureTime: strict.date(),
  departureTimeUtc: strict.date(),
  arrivalTime: strict.date(),
  arrivalTimeUtc: strict.date(),
})
export type Transit = Of<typeof Transit>

/** What the price of a flight is made of, in đồng, for all passengers of the search. */
export const PriceDetail = record({
  airportFare: strict.int(),
  serviceFee: strict.int(),
  minSpFee: strict.int(),
  maxSpFee: strict.int(),
  totalAdultFare: strict.int(),
  totalChildFare: strict.int(),
  totalInfantFare: strict.int(),
  totalTax: strict.int(),
  totalDiscount: strict.int(),
  totalFare: strict.int(),
  totalAmount: strict.int(),
  warning: strict.text(),
})
export type PriceDetail = Of<typeof PriceDetail>

const Offer = record({
  id: strict.text('FlightID'),
  supplier: strict.text('Supplier'),
  /** Without the airline's code, which `flightCode` puts before it. */
  number: strict.text('FlightNo'),
  airline: strict.text('OperatingAirline'),
  airlineName: strict.text('OperatingAirlineName'),
  logo: strict.text('Logo'),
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
  duration: strict.int('FlightDuration'),
  serviceClass: strict.text('ServiceClass'),
  serviceClassType: strict.text(),
  serviceClassName: strict.text(),
  productId: strict.text('cbId'),
  /** The airline takes numbers of its members. */
  membership: strict.bool(),
  transit: strict.list(Transit),
  priceDetail: strict.one(PriceDetail),
  /** Pictures of a promotion. */
  event: strict.one(record({ webImage: strict.text(), appImage: strict.text() })),
  /** Passengers need an identity document. */
  isRequiredPassport: bool('IsRequiredPassport'),
  supplierType: or(strict.text(), ''),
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

/** What a search finds. */
export const FoundFlights = record({
  departureFlights: strict.list(Flight),
  returnFlights: strict.list(Flight, 'arrivalFlights'),
  /** The flight there that was chosen before, as it is offered now. */
  departureFlight: strict.one(Flight),
})
export type FoundFlights = Of<typeof FoundFlights>
