import { TokenInfo } from '@/common/payment/marketplace-payment-groups'
import { bool, int, list, one, raw, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** A term of instalments at a card's bank. */
export const CardTerm = record({ period: int(), label: text(), plan: text('installment_plan') })
export type CardTerm = Of<typeof CardTerm>

const card = record({
  id: text(),
  bankId: text('bank_id'),
  bankName: text('bank_name'),
  logo: text(),
  title: text(),
  subTitle: text('sub_title'),
  type: text(),
  expireDate: text('expire_date'),
  cardId: text('card_id'),
  card: text(),
  maskInfo: text('card_mask_info'),
  code: text(),
  terms: list(CardTerm, 'bank_installment_terms'),
})

/** A saved card, or a partner who lets the buyer pay later. */
export type PartnerCard = Of<typeof card>
export const PartnerCard = {
  ...card,
  read(value: unknown): PartnerCard {
    const named = other.read(value)
    const read = card.read(value)
    return {
      ...read,
      title: read.title || named.title,
      terms: read.terms.length > 0 ? read.terms : named.terms,
    }
  },
}
// What the service calls the same in some answers.
const other = record({ title: text('payment_title'), terms: list(CardTerm, 'periods') })

/** A payment method with what was chosen for it, as the service offers and takes it. */
export const Payment = record({
  /** "cod_payment", "ecom_payment", "installment_payment", "paylater_payment", "combined_payment", … */
  method: text(),
  code: text(),
  /** Tells online payments apart: "bank_transfer", "credit_card", … */
  cardType: text('card_type'),
  card: text(),
  cardId: text('card_id'),
  bankId: text('bank_id'),
  /** In memory only: no log, storage or history holds it. */
  cardCvc: text('card_cvc'),
  /** In months. */
  installmentPeriod: text('installment_period'),
  bankName: text('bank_name'),
  titlePayment: text('title_payment'),
  paymentTitle: text('payment_title'),
  subTitle: text('sub_title'),
  logo: text(),
  expireDate: text('expire_date'),
  prePurchaseAmount: text('pre_purchase_amount'),
  grandTotal: text('grand_total'),
  cardMaskInfo: text('card_mask_info'),
  bankCardInfo: text('bank_card_info'),
  /** The card may be charged without its security code. */
  byPassCvn: bool('by_pass_cvn'),
  errorMessage: text('error_message'),
  isDisable: bool('is_disable'),
  isSelected: bool('is_selected'),
  priority: text(),
  voucherMessage: text('message_voucher_payment_method'),
  voucherMessageColor: text('color_msg_voucher_payment_method'),
  periods: list(raw()),
  shippingVouchers: list(raw(), 'shipping_vouchers_payment_method'),
  promotionVouchers: list(raw(), 'promotion_vouchers_payment_method'),
  popupMessage: text('popup_message'),
  popupMessageType: text('popup_message_type'),

  // Of offers only; requests don't name them.

  /** The buyer's cards, or the partners, of an offered method. */
  partnerCards: list(PartnerCard, 'list_card_partner'),
  /** The e-wallet knows who the buyer is. Else it may ask for that, with a button and a word on why. */
  isIdentified: bool('is_kyc'),
  identityButton: text('button_text'),
  identityWarning: text('warning'),
  deepLink: text('deeplink'),
})
export type Payment = Of<typeof Payment>

export const titleOf = ({ titlePayment, paymentTitle }: Payment): string => titlePayment || paymentTitle

/** A method as requests name it: without what is empty. */
export function writePayment(payment: Payment): JsonObject {
  const filled = Object.entries(Payment.write(payment)).filter(
    ([key, value]) =>
      !ofOffers.includes(key) && value !== '' && !(Array.isArray(value) && value.length === 0),
  )
  const amounts = ['pre_purchase_amount', 'grand_total', 'priority']
  return Object.fromEntries(
    filled.map(([key, value]) => [key, amounts.includes(key) ? readInt(value) : value]),
  )
}

const ofOffers = ['list_card_partner', 'is_kyc', 'button_text', 'warning', 'deeplink']

/** The vouchers that go with a method; empty when there are none. */
export function writePaymentVouchers({ shippingVouchers, promotionVouchers }: Payment): JsonObject {
  return {
    ...(shippingVouchers.length > 0 && { shipping_vouchers_payment_method: shippingVouchers }),
    ...(promotionVouchers.length > 0 && { promotion_vouchers_payment_method: promotionVouchers }),
  }
}

/** A term of instalments; its conditions are the server's HTML, shown as they are. */
export const InstallmentTerm = record({ period: int(), label: text() })
export type InstallmentTerm = Of<typeof InstallmentTerm>

/** A bank that offers instalments without interest. */
export const InstallmentBank = record({
  id: int('bank_id'),
  name: text('bank_name'),
  logo: text(),
  terms: list(InstallmentTerm, 'bank_installment_terms'),
  /** With what the numbers of its cards begin. */
  cardBins: list(text(), 'installment_card_bins'),
})
export type InstallmentBank = Of<typeof InstallmentBank>

export const PayLaterTerm = record({
  period: int(),
  plan: text('installment_plan'),
  label: text(),
  isDisabled: bool('is_disabled'),
  title: text(),
  description: text(),
})
export type PayLaterTerm = Of<typeof PayLaterTerm>

export const PayLaterPartner = record({
  id: text(),
  code: text(),
  title: text(),
  subTitle: text('sub_title'),
  logo: text(),
  isDisabled: bool('is_disabled'),
  /** Why it can't be chosen. */
  invalidMessage: text('message_paylater_invalid'),
  terms: list(PayLaterTerm, 'paylater_installment_terms'),
})
export type PayLaterPartner = Of<typeof PayLaterPartner>

/** The offer to pay later through a partner. */
export const PayLater = record({
  isShown: bool('is_show'),
  isActive: bool('is_active'),
  label: text(),
  subTitle: text('sub_title'),
  paymentCode: text('payment_code'),
  paymentType: text('payment_type'),
  partners: list(PayLaterPartner, 'paylater_partners'),
})
export type PayLater = Of<typeof PayLater>

export const PaymentMethods = record({
  /** The methods to choose from, in their order. */
  shown: list(Payment, 'show_payment'),
  payLater: one(PayLater, 'paylater'),
  token: one(TokenInfo, 'token_info'),
  /** The buyer's account is linked to the e-wallet. */
  isWalletLinked: bool('is_linked'),
})
export type PaymentMethods = Of<typeof PaymentMethods>

export const PaymentInfo = record({
  current: one(Payment, 'current_payment_data'),
  methods: one(PaymentMethods, 'grouped_payment_methods'),
  /** The same as it came: requests for payment details send it back. */
  methodsAsSent: raw('grouped_payment_methods'),
  error: text('error_msg'),
  hint: text('message_hint'),
  newsFeeds: text('message_news_feeds'),
  installmentBanks: list(InstallmentBank, 'installment_banks'),
})
export type PaymentInfo = Of<typeof PaymentInfo>
