import { readOnly } from '@/platform/json/field-kinds'
import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A card that was bought: its code, and whether it has been used. */
export const Cards = record({
  telcoCode: maybe.text(),
  price: maybe.int(),
  pin: maybe.text(),
  expire: maybe.text(),
  serial: maybe.text(),
  isUsed: maybe.bool(),
  serialId: maybe.text(),
})
export type Cards = Of<typeof Cards>

/** What an order of cards or of a top-up holds. */
export const CardMetaData = record(
  {
    id: maybe.text('_id'),
    provider: maybe.text(),
    quantities: maybe.int(),
    giftCode: maybe.text(),
    price: maybe.int(),
    phoneNumber: maybe.text(),
    isUseOTP: maybe.int(),
    cards: maybe.list(Cards),
    giftCodeExpiredDate: readOnly(maybe.text()),
    zendeskUrl: readOnly(maybe.text()),
  },
  { omitAbsent: ['giftCodeExpiredDate', 'zendeskUrl'] },
)
export type CardMetaData = Of<typeof CardMetaData>
