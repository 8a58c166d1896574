import { readOnly } from '@/platform/json/field-kinds'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A bill that waits for its payment. */
export const Bill = record(
  {
    billId: strict.text(),
    serviceName: strict.text(),
    providerId: strict.text(),
    providerName: strict.text(),
    customerId: strict.text(),
    customerName: strict.text(),
    /** The time that the bill is for. */
    month: strict.text(),
    amount: strict.text(),
    address: strict.text(),
    paymentFee: maybe.text(),
    /** Part of it may be paid, from `minAmount` to `maxAmount`. */
    isPartiable: strict.bool(),
    minAmount: strict.int(),
    /** What the bill asked for, also after `amount` has become what the buyer pays. */
    maxAmount: readOnly(strict.text('amount')),
    package: strict.text(),
    totalBillAmount: strict.int(),
    isPrepaid: strict.bool(),
  },
  { omitAbsent: ['maxAmount'] },
)
export type Bill = Of<typeof Bill>
