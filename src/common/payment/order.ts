/*
 * Describes an order of digital goods as it is read from JSON and written back. Order takes its
 * reading unchanged from Members and extends the writing by createdAtDate, which is worked out
 * from the createdAt text at each writing and isn't a member of the order that was read.
 */
import { DateTime } from '@/platform/format/date-time'
import { readOnly } from '@/platform/json/field-kinds'
import { maybe, raw, strict } from '@/platform/json/fields'
import { type Of, type RecordOf, record } from '@/platform/json/record'

/** The package that a bought product belongs to. */
export const ProductGroup = record({
  title: maybe.text(),
  id: maybe.text(),
  package: maybe.text(),
  capacity: maybe.text(),
})
export type ProductGroup = Of<typeof ProductGroup>

/**
 * Members are written in the order in which they stand here. An absent one becomes null, except
 * productGroup, which is left out. pricePerItem is raw, so a price sent as the text "50000" goes
 * back as that text.
 */
const Members = record(
  {
    id: strict.text('_id'),
    /** As it was sent; `createdAtDate` reads it. */
    createdAt: strict.text(),
    category: strict.text(),
    provider: strict.text(),
    providerName: strict.text(),
    providerImage: strict.text(),
    product: strict.text(),
    phoneNumber: strict.text(),
    receiverName: strict.text(),
    quantities: strict.int(),
    pricePerItem: raw(),
    priceAfterPromo: strict.int(),
    paymentType: strict.text(),
    orderStatus: strict.text(),
    paymentStatus: strict.text(),
    paymentId: strict.text(),
    bankId: strict.int(),
    bankName: strict.text(),
    isOneClick: strict.bool(),
    cards: strict.list(raw()),
    phoneHexColor: strict.text(),
    productName: strict.text(),
    categoryName: strict.text(),
    url: strict.text(),
    serviceId: strict.text(),
    status: strict.text(),
    updatedAt: strict.text(),
    amount: strict.text(),
    icon: strict.text(),
    bgIcon: strict.text(),
    color: strict.text(),
    background: strict.text(),
    dgIcon: strict.text(),
    dgName: strict.text(),
    paymentMethod: strict.text(),
    paymentMethodId: strict.int(),
    productGroup: readOnly(strict.one(ProductGroup)),
  },
  { omitAbsent: ['productGroup'] },
)

/** An order of digital goods. */
export const Order: RecordOf<Of<typeof Members>> = {
  ...Members,
  // The date is added after the spread and so ends the object. A createdAt such as 'hôm nay' gives
  // no date, and the key is then written as null instead of being dropped.
  write: (order) => ({ ...Members.write(order), createdAtDate: createdAtDate(order)?.toString() ?? null }),
}
export type Order = Of<typeof Order>

/** When the order was made, if that was told in a usable form. */
export function createdAtDate({ createdAt }: Order): DateTime | undefined {
  return DateTime.parse(createdAt)
}
