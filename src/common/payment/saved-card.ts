import { readOnly } from '@/platform/json/field-kinds'
import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A card or account that the server keeps for the buyer. */
export const SavedCard = record(
  {
    /** Masked, or the title of its row. */
    cardNumber: maybe.text(),
    bankId: maybe.text(),
    /** The one-click id, by which the server knows the card. */
    id: maybe.text(),
    type: maybe.text(),
    logo: maybe.text(),
    cardType: maybe.text(),
    /** The verification number that the buyer types. It goes out with the payment and is written nowhere else. */
    cvn: readOnly(maybe.text()),
    title: maybe.text(),
    message: maybe.text(),
    bankName: maybe.text(),
    helpUrl: maybe.text(),
    minAmount: maybe.int(),
    maxAmount: maybe.int(),
    isOutOfMoney: maybe.bool(),
    isKYC: maybe.bool(),
    isLinked: maybe.bool(),
    shortName: maybe.text(),
    /** The card may be charged without its verification number. */
    passCVN: maybe.bool(),
    errorCode: maybe.text(),
    paymentMethodId: maybe.text(),
  },
  {
    equalBy: ['cardNumber', 'bankId', 'id', 'cvn', 'minAmount', 'maxAmount', 'passCVN', 'paymentMethodId'],
    omitAbsent: ['cvn'],
  },
)
export type SavedCard = Of<typeof SavedCard>

/** The bank that issued a card, or the partner behind a wallet. */
export const Bank = record({
  logo: maybe.text(),
  cardLogo: maybe.text(),
  bankId: maybe.int(),
  bankName: maybe.text(),
  shortName: maybe.text(),
  paymentMethodId: maybe.text(),
})
export type Bank = Of<typeof Bank>
