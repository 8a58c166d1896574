import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const members = record({
  /** The place of the tab to open, from 0. */
  tab: int(),
  /** Its value, which goes before the place. */
  t: text(),
  /** An order that is to stand in the list. */
  orderNumber: text('order_number'),
})

export type OrderListArguments = Partial<Of<typeof members>>
export const OrderListArguments: { read(parameters: unknown): OrderListArguments } = members
