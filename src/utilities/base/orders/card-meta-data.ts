import { readOnly } from '@/platform/json/field-kinds'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A card that was bought: its code, and whether it has been used. */
export const Cards = record({
  telcoCode: strict.text(),
  price: strict.int(),
  pin: strict.text(),
  expire: strict.text(),
  serial: strict.text(),
  isUsed: strict.bool(),
  serialId: strict.text(),
})
export type Cards = Of<typeof Cards>

/** What an order of cards or of a top-up holds. */
export const CardMetaData = record(
  {
    id: strict.text('_id'),
    provider: strict.text(),
    quantities: strict.int(),
    giftCode: strict.text(),
    price: strict.int(),
    phoneNumber: strict.text(),
    isUseOTP: strict.int(),
    cards: strict.list(Cards),
    giftCodeExpiredDate: readOnly(strict.text()),
    zendeskUrl: readOnly(strict.text()),
  },
  { omitAbsent: ['giftCodeExpiredDate', 'zendeskUrl'] },
)
export type CardMetaData = Of<typeof CardMetaData>
