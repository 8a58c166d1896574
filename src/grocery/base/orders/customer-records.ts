import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Who buys. */
export const Customer = record({
  customerId: text('customer_id'),
  qeltId: text('qelt_id'),
  email: text(),
  telephone: text(),
  lastName: text('last_name'),
  /** "true" for the buyer's first order. */
  isFirstOrder: text('is_first_order'),
})
export type Customer = Of<typeof Customer>

/** Who takes the order. The station is told a name and a phone of its own. */
export const ReqCustomerInfo = record({
  receiverId: text('receiver_id'),
  fullName: text('full_name'),
  telephone: text(),
  fullNameForStation: text('full_name_for_station'),
  telephoneForStation: text('telephone_for_station'),
})
export type ReqCustomerInfo = Of<typeof ReqCustomerInfo>
