import { formatCurrencyD } from '@/platform/format/money'
import { maybe } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'

/** The time that a bill is for. */
const BillRef = record({ amount: maybe.int(), month: maybe.text(), package: maybe.text() })

const BillMetadata = record({
  providerName: maybe.text(),
  address: maybe.text(),
  buyerPhoneNumber: maybe.text(),
  supplier: maybe.text(),
  /** What the provider calls the customer's code. */
  prefix: maybe.text(),
  customerName: maybe.text(),
  customerCode: maybe.text(),
  billRefs: maybe.list(BillRef),
  /** Where the electronic invoice can be had. */
  providerLinkHelper: maybe.text(),
})
type BillMetadata = Of<typeof BillMetadata>

/** Labels and what stands beside them. */
export type Rows = readonly (readonly [label: string, value: string])[]

export const readBill = (metadata: JsonObject | undefined): BillMetadata => BillMetadata.read(metadata)

export const customerLabel = ({ prefix }: BillMetadata): string => prefix ?? 'Mã khách hàng'

/** The times that were paid, each under its month; or all under the `package`, where the provider sells one. */
export const billPeriods = ({ billRefs = [] }: BillMetadata, name?: string): Rows =>
  billRefs.map(({ amount, month = '' }) => [name ?? `Kỳ hóa đơn ${month}`, formatCurrencyD(amount)])
