import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RedeemCode } from './redeem-code'

/** A gift that a payment has earned. */
export const GiftCode = record(
  {
    title: maybe.text(),
    content: maybe.text(),
    txtColor: maybe.text(),
    bgImage: maybe.text(),
    btnText: maybe.text(),
    deeplink: maybe.text(),
    type: maybe.text(),
    /** The help article with the conditions, and its host. */
    conditionId: maybe.int(),
    conditionHost: maybe.text(),
    code: maybe.text(),
    /** In seconds since 1970. */
    dueDate: maybe.int(),
    labels: RedeemCode.fields.labels,
    description: maybe.text(),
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
  { title: maybe.text(), content: maybe.text(), items: strict.rows(GiftCode) },
  { omitAbsent: ['items'] },
)
export type GiftCodeData = Of<typeof GiftCodeData>
