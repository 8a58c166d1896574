import { isNotEmpty } from '@/platform/format/empty'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Luggage that can be booked with a flight. */
export const Baggage = record({
  id: strict.text('ID'),
  name: strict.text('Name'),
  code: strict.text('Code'),
  amount: strict.int('Amount'),
})
export type Baggage = Of<typeof Baggage>

/** The choice for who takes none. */
export const noBaggage: Baggage = { name: '0kg', amount: 0 }

/** Whether luggage was chosen: the choice "0kg" for nothing means none. */
export function hasLuggage(baggage: Baggage | undefined): baggage is Baggage {
  return !!baggage && !(baggage.amount === 0 && baggage.name === '0kg') && isNotEmpty(baggage.id)
}
