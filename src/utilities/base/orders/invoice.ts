/*
 * Describes an invoice once, as a record that both reads and writes its JSON and that gives the
 * type.
 */
import { isNotEmpty } from '@/platform/format/empty'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The invoice that a company asks for with a payment. */
export const Invoice = record(
  {
    companyName: strict.text(),
    companyAddress: strict.text(),
    taxCode: strict.text(),
    contactName: strict.text(),
    contactPhoneNumber: strict.text(),
    contactEmail: strict.text(),
    note: strict.text(),
    sendInvoiceToReceiver: strict.bool(),
    contactAddress: {
      ...strict.text(),
      // Spread after `strict.text()`, this replaces its writer only. A blank address becomes
      // undefined, and `omitAbsent` then leaves out the key instead of writing null.
      write: (address: string | undefined) => (isNotEmpty(address) ? address : undefined),
    },
  },
  { omitAbsent: ['contactAddress'] },
)
export type Invoice = Of<typeof Invoice>
