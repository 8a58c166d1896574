/*
 * Describes an insurance offer as it is read from JSON. The price is a record of its own, with one
 * amount for one way and another for a round trip.
 */
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** In đồng. */
export const InsurancePrice = record({ oneWay: strict.int(), roundTrip: strict.int() })
export type InsurancePrice = Of<typeof InsurancePrice>

/** Travel insurance that is offered with a flight. */
export const Insurance = record({
  id: strict.text(),
  name: maybe.text(),
  description: maybe.text(),
  price: strict.one(InsurancePrice),
  chosen: maybe.bool(),
  productId: strict.text(),
})
export type Insurance = Of<typeof Insurance>
