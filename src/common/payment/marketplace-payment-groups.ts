import { list, maybe, object, one, or, strict, text } from '@/platform/json/fields'
import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { type Codec, type Field, type Of, record } from '@/platform/json/record'

/* The groups of payment methods that the marketplace offers for a cart. */

const flag = (key?: string) => or(strict.bool(key), false)
const whole = (key?: string) => or(strict.int(key), 0)

/** A card that is saved for payment with one tap. */
export const SaveCard = record({
  cardNumber: text('card_number'),
  bankId: text('bank_id'),
  id: text(),
  logo: text(),
  cardVerifyPlaceholder: text('card_verify_placeholder'),
  cardVerifyMessage: text('card_verify_message'),
  title: text(),
  subTitle: text('sub_title'),
  isSelected: flag(),
  type: text(),
  cardCvc: text('card_cvc'),
  cardVerifyLengthMessage: text('card_verify_length_message'),
  bankName: text('bank_name'),
  cardId: whole('card_id'),
  cardMaskInfo: text('card_mask_info'),
  expireDate: whole('expire_date'),
  /** The card may be charged without its verification code. */
  byPassCvn: flag('by_pass_cvn'),
})
export type SaveCard = Of<typeof SaveCard>

/** A bank account or card that is linked to the buyer's e-wallet. */
export const LinkedBank = record({
  title: text(),
  subTitle: text('sub_title'),
  actionType: text('action_type'),
  actionText: text('action_text'),
  cardNumber: text('card_number'),
  bankId: text('bank_id'),
  id: text(),
  actionUrl: text('action_url'),
  isLinked: flag('is_linked'),
  type: text(),
  bankName: text('bank_name'),
  logo: text(),
  isSelected: flag(),
})
export type LinkedBank = Of<typeof LinkedBank>

/** A bank to choose; for a transfer also the account that receives it. */
export const BankData = record({
  bankId: text('bank_id'),
  bankFullname: text('bank_fullname'),
  bankName: text('bank_name'),
  logo: text(),
  sort: text(),
  image: text(),
  accountName: text('account_name'),
  accountNumber: text('account_number'),
  branch: text(),
  address: text(),
})
export type BankData = Of<typeof BankData>

export const PaymentGroup = record({
  paymentCode: text('payment_code'),
  type: text(),
  title: text(),
  subTitle: text('sub_title'),
  code: text(),
  isDisabled: flag('is_disabled'),
  isSelected: flag('is_selected'),
  isZorvoSuggest: flag('is_zorvo_suggest'),
  isLinked: flag('is_linked'),
  disabledReason: text('disabled_reason'),
  defaultBankId: text('default_bank_id'),
  bankList: listInJson(BankData, 'bank_list'),
  linkedBanks: listInJson(LinkedBank, 'linked_banks'),
  savedCards: listInJson(SaveCard, 'saved_cards'),
  bankName: text('bank_name'),
  // These two are only ever written.
  cardVerifyLengthMessage: { ...maybe.text('card_verify_length_message'), read: () => undefined },
  expireDate: { ...maybe.int('expire_date'), read: () => undefined },
  cardMaskInfo: text('card_mask_info'),
  minAmountMessage: text('min_amount_message'),
  messageNewPayment: text('message_new_payment'),
  prepaidAmountTitle: text('prepaid_amount_title'),
  messagePaymentAllAmount: text('message_payment_all_amount'),
  /** In đồng. */
  tirselWalletBalance: whole('tirsel_wallet_balance'),
  prepaidAmountSubTitle: text('prepaid_amount_sub_title'),
})
export type PaymentGroup = Of<typeof PaymentGroup>

export const PaymentGroups = record({
  codPayment: inJson(PaymentGroup, 'cod_payment'),
  ecomPaymentWallet: inJson(PaymentGroup, 'ecom_payment_wallet'),
  ecomPaymentCreditCard: inJson(PaymentGroup, 'ecom_payment_credit_card'),
  ecomPaymentDomestic: inJson(PaymentGroup, 'ecom_payment_domestic'),
  ecomPaymentLinkedAtm: inJson(PaymentGroup, 'ecom_payment_linked_atm'),
  ecomPaymentBankTransfer: inJson(PaymentGroup, 'ecom_payment_bank_transfer'),
  combinedPaymentWallet: inJson(PaymentGroup, 'combined_payment_wallet'),
  ecomPaymentZaloPay: inJson(PaymentGroup, 'ecom_payment_zalo_pay'),
})
export type PaymentGroups = Of<typeof PaymentGroups>

const payment = record({
  label: text(),
  isActive: flag('is_active'),
  isShow: flag('is_show'),
  paymentMethods: inJson(PaymentGroups, 'payment_methods'),
})

/** A payment in one sum, with the object that it was read from. */
export const OneTimePayment = {
  read: (value: unknown) => ({ ...payment.read(value), oneTime: object().read(value) }),
  write: payment.write,
}
export type OneTimePayment = Of<typeof payment> & { oneTime: JsonObject }

/** What the marketplace needs to pay with the e-wallet. */
export const TokenInfo = record({
  randomString: text('random_string'),
  hashKey: text('hash_key'),
  merchantId: text('merchant_id'),
  accountMerchantId: text('account_merchant_id'),
  customerId: text('customer_id'),
  tirselToken: text('tirsel_token'),
})
export type TokenInfo = Of<typeof TokenInfo>

/** Whether the buyer comes to the methods with a choice made before; an online payment needs its kind of card. */
export function hasChosenPayment(method: string | undefined, cardType: string | undefined): boolean {
  return !!method && (method !== 'ecom_payment' || !!cardType)
}

/** The marketplace takes nested records as JSON text inside the outer JSON. */
function inJson<T>(of: Codec<T>, key: string): Field<T> {
  const field = one(of, key)
  return {
    ...field,
    read: (value) => field.read(readMap(value)),
    write: (value) => writeJson(of.write(value)),
  }
}

function listInJson<T>(of: Codec<T>, key: string): Field<readonly T[]> {
  return { ...list(of, key), write: (items) => writeJson(items.map((item) => writeJson(of.write(item)))) }
}
