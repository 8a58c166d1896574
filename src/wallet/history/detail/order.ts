import { maybe, strict, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { walletClient } from '../../base/client/wallet-client'

const Goods = record({
  category: maybe.text(),
  categoryName: maybe.text(),
  providerName: maybe.text(),
  /** Of whom the goods are for. */
  phoneNumber: maybe.text(),
  quantities: maybe.int(),
  pricePerItem: maybe.real(),
  priceAfterPromo: maybe.real(),
  /** In percent. */
  promoRate: maybe.real(),
})

const Bill = record({ customerCode: maybe.text(), serviceFee: maybe.real() })

const CardCode = record({ pin: maybe.text('Pin'), serial: maybe.text('Serial') })
export type CardCode = Of<typeof CardCode>

const Airport = record({
  /** Local, without a zone. */
  date: maybe.text(),
  terminal: maybe.text(),
  city: maybe.text(),
  airportCode: maybe.text(),
})
export type Airport = Of<typeof Airport>

const Leg = record({
  bookingCode: maybe.text('PNR'),
  flight: maybe.one(record({ airlineName: maybe.text(), flightNo: maybe.text(), className: maybe.text() })),
  departure: maybe.one(Airport, 'departureTime'),
  arrival: maybe.one(Airport, 'arrivalTime'),
  minutes: maybe.int('flightDuration'),
  warnings: maybe.list(text()),
  passengers: maybe.list(
    record({
      name: maybe.text('passengerName'),
      text: maybe.text('passengerText'),
      /** "20kg ký gửi" */
      luggage: maybe.text('ssrName'),
    }),
  ),
})
export type Leg = Of<typeof Leg>

const Flight = record({
  fares: maybe.one(
    record({
      bookingCode: maybe.text('PNR'),
      luggage: maybe.int('totalSSR'),
      adults: maybe.int('totalAdult'),
      adultFare: maybe.real(),
      children: maybe.int('totalChild'),
      childFare: maybe.real(),
      serviceFee: maybe.real('totalMarkup'),
      promoRate: maybe.real(),
    }),
    'extraInfo',
  ),
  legs: maybe.one(record({ out: maybe.one(Leg, 'departure'), back: maybe.one(Leg, 'return') }), 'ticketInfo'),
})
export type Flight = Of<typeof Flight>

/** An order of digital goods, with what its category has besides. */
export interface Order extends Of<typeof Goods> {
  bill?: Of<typeof Bill>
  cards?: readonly CardCode[]
  charity?: string
  flight?: Flight
}

const metadata = <T>(of: Codec<T>) => record({ metadata: maybe.one(of) })

const more: Readonly<Record<string, (order: unknown) => Partial<Order>>> = {
  bill: (order) => ({ bill: metadata(Bill).read(order).metadata ?? {} }),
  card: (order) => ({
    cards: metadata(record({ cards: strict.list(CardCode) })).read(order).metadata?.cards ?? [],
  }),
  donation: (order) => ({
    charity: metadata(record({ providerName: maybe.text() })).read(order).metadata?.providerName ?? '',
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
