import { wholeNumbers } from '@/grocery/base/goods/product-fields'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const members = record({
  packageId: text('package_id'),
  /** For a package that has been bought. */
  orderNumber: text('order_number'),
  /** The days chosen before, in seconds. */
  leadTimeList: wholeNumbers('lead_time_list'),
  sourcePageId: text('source_page_id'),
})

export interface ReceivingDates {
  packageId: string
  /** The chosen days, in seconds. */
  leadTimeList: readonly number[]
  orderNumber: string
}

export interface PickReceivingDateArguments extends Partial<Of<typeof members>> {
  /** Gets the chosen days and decides where to go from there. Without it, the page closes with them. */
  onConfirmed?: (dates: ReceivingDates) => void
}

export const PickReceivingDateArguments: { read(parameters: unknown): PickReceivingDateArguments } = members
