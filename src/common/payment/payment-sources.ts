import { maybe, object, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/* The ways in which the buyer may pay for one order of the utilities, as the server lists them. */

/** A note below a way to pay. */
export const Description = record({
  message: strict.text(),
  status: strict.int(),
  color: strict.text(),
})
export type Description = Of<typeof Description>

/** What the whole list says of itself. */
export const Common = record({
  titleMsg: maybe.text(),
  message: maybe.text(),
  shortMessage: maybe.text(),
  methodsLogo: strict.rows(strict.text()),
  titleBtn: maybe.text(),
  color: maybe.text(),
  icon: maybe.text(),
})
export type Common = Of<typeof Common>

const Status = record({
  isActive: strict.bool(),
  /** The card may be charged without its verification number. */
  passCVN: strict.bool(),
  /** The buyer's last payment was made with it. */
  lastPayment: strict.bool(),
  isKYC: strict.int(),
  isLinked: strict.bool(),
})

/** Amounts come as numbers or as texts. */
const Info = record({
  totalAmount: maybe.real(),
  mainAmount: maybe.real(),
  cashbackAmount: maybe.real(),
  cashBackExpiredTime: maybe.real(),
  minAmount: maybe.real(),
  maxAmount: maybe.real(),
  isOutOfMoney: strict.int(),
})

const Metadata = record({
  description: strict.rows(Description),
  isDisabled: strict.bool(),
})

/** One way to pay. */
export const PaymentMethods = record({
  /** "wallet", "zalopay", "momo", "momoa2a", "atm", "atm_linked", "credit_card", "token" or another wallet's code. */
  type: strict.text(),
  /** For a card its masked number. */
  title: strict.text(),
  icon: strict.text(),
  iconDisable: strict.text(),
  bankId: strict.int(),
  bankName: strict.text(),
  paymentMethodId: strict.text(),
  /** Names the saved card or linked account to the server. */
  cardToken: strict.text(),
  status: strict.one(Status),
  info: strict.one(Info),
  metadata: strict.one(Metadata),
  paymentMethod: strict.int(),
  /** Goes back to the server as it came. */
  dataPack: strict.one(object()),
})
export type PaymentMethods = Of<typeof PaymentMethods>

export const PaymentMethodsData = record({
  common: strict.one(Common),
  listMethods: strict.rows(PaymentMethods),
})
export type PaymentMethodsData = Of<typeof PaymentMethodsData>
