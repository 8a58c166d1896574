import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RedeemCode } from './redeem-code'

/** A gift that a payment has earned. */
export const GiftCode = record(
  {
    title: strict.text(),
    content: strict.text(),
    txtColor: strict.text(),
    bgImage: strict.text(),
    btnText: strict.text(),
    deeplink: strict.text(),
    type: strict.text(),
    /** The help article with the conditions, and its host. */
    conditionId: strict.int(),
    conditionHost: strict.text(),
    code: strict.text(),
    /** In seconds since 1970. */
    dueDate: strict.int(),
    labels: RedeemCode.fields.labels,
    description: strict.text(),
  },
  { omitAbsent: ['labels'] },
)
export type GiftCode = Of<typeof GiftCode>

const types = ['game', 'cashback', 'voucher', 'freeship', 'giftcode'] as const
export type GiftCodeType = (typeof types)[number]

/** Gifts of unknown types are games. */
export function getType({ type }: GiftCode): GiftCodeType {
  return types.find((known) => known === type) ?? 'game'
}

/** The gifts of a payment. */
export const GiftCodeData = record(
  { title: strict.text(), content: strict.text(), items: strict.rows(GiftCode) },
  { omitAbsent: ['items'] },
)
export type GiftCodeData = Of<typeof GiftCodeData>
