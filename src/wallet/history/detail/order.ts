import { strict } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { walletClient } from '../../base/client/wallet-client'

const Goods = record({
  category: strict.text(),
  categoryName: strict.text(),
  providerName: strict.text(),
  /** Of whom the goods are for. */
  phoneNumber: strict.text(),
  quantities: strict.int(),
  pricePerItem: strict.real(),
  priceAfterPromo: strict.real(),
  /** In percent. */
  promoRate: strict.real(),
})

const Bill = record({ customerCode: strict.text(), serviceFee: strict.real() })

const CardCode = record({ pin: strict.text('Pin'), serial: strict.text('Serial') })
export type CardCode = Of<typeof CardCode>

const Airport = record({
  /** Local, without a zone. */
  date: strict.text(),
  terminal: strict.text(),
  city: strict.text(),
  airportCode: strict.text(),
})
export type Airport = Of<typeof Airport>

const Leg = record({
  bookingCode: strict.text('PNR'),
  flight: strict.one(
    record({ airlineName: strict.text(), flightNo: strict.text(), className: strict.text() }),
  ),
  departure: strict.one(Airport, 'departureTime'),
  arrival: strict.one(Airport, 'arrivalTime'),
  minutes: strict.int('flightDuration'),
  warnings: strict.list(strict.text()),
  passengers: strict.list(
    record({
      name: strict.text('passengerName'),
      text: strict.text('passengerText'),
      /** "20kg ký gửi" */
      luggage: strict.text('ssrName'),
    }),
  ),
})
export type Leg = Of<typeof Leg>

const Flight = record({
  fares: strict.one(
    record({
      bookingCode: strict.text('PNR'),
      luggage: strict.int('totalSSR'),
      adults: strict.int('totalAdult'),
      adultFare: strict.real(),
      children: strict.int('totalChild'),
      childFare: strict.real(),
      serviceFee: strict.real('totalMarkup'),
      promoRate: strict.real(),
    }),
    'extraInfo',
  ),
  legs: strict.one(
    record({ out: strict.one(Leg, 'departure'), back: strict.one(Leg, 'return') }),
    'ticketInfo',
  ),
})
export type Flight = Of<typeof Flight>

/** An order of digital goods, with what its category has besides. */
export interface Order extends Of<typeof Goods> {
  bill?: Of<typeof Bill>
  cards?: readonly CardCode[]
  charity?: string
  flight?: Flight
}

const metadata = <T>(of: Codec<T>) => record({ metadata: strict.one(of) })

const more: Readonly<Record<string, (order: unknown) => Partial<Order>>> = {
  bill: (order) => ({ bill: metadata(Bill).read(order).metadata ?? {} }),
  card: (order) => ({
    cards: metadata(record({ cards: strict.list(CardCode) })).read(order).metadata?.cards ?? [],
  }),
  donation: (order) => ({
    charity: metadata(record({ providerName: strict.text() })).read(order).metadata?.providerName ?? '',
  }),
  'air-ticket': (order) => ({ flight: metadata(Flight).read(order).metadata ?? {} }),
}

/** "cable-tv-bill", "scratch-card", "donation", … */
const kindOf = (category: string): string => /-(bill|card)$/.exec(category)?.[1] ?? category

export const Order: Codec<Order> = {
  read(value) {
    const goods = Goods.read(value)
    const kind = kindOf(goods.category ?? '')
    return { ...goods, ...(Object.hasOwn(more, kind) && more[kind]?.(value)) }
  },
  write: Goods.write,
}

export const fetchOrder = (id: string) =>
  walletClient('goods').get(`/payment/1.1/orders/${encodeURIComponent(id)}`, { as: Order })
