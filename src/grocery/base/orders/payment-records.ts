import { bool, int, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ClientSourcingInfo } from '../cart/client-sourcing-info'
import { nested, rows } from '../goods/product-fields'

/** A bank whose application can pay the order. */
export const BankEntity = record({
  bankId: int('bank_id'),
  bankCode: text('bank_code'),
  appName: text('app_name'),
  logoLink: text('logo_link'),
  iosScheme: text('ios_scheme'),
  iosPackid: text('ios_packid'),
  andrScheme: text('andr_scheme'),
  andrPackid: text('andr_packid'),
  deeplinkSupport: text('deeplink_support'),
  isSelected: bool('is_selected'),
})
export type BankEntity = Of<typeof BankEntity>

/** A way to pay. The codes are the server's own. */
export const PaymentMethodEntity = record({
  paymentMethod: int('payment_method'),
  paymentType: int('payment_type'),
  card: int(),
  cardId: int('card_id'),
  bankId: int('bank_id'),
  bankName: text('bank_name'),
  /** A token of the card, sent back as it came. */
  encryptCardInfo: text('encrypt_card_info'),
  paymentTitle: text('payment_title'),
  subTitle: text('sub_title'),
  logo: text(),
  rightIcon: text('right_icon'),
  sectionTitle: text('section_title'),
  isNewSectionPayment: bool('is_new_section_payment'),
  isSelected: bool('is_selected'),
  isDisable: bool('is_disable'),
  isLinked: bool('is_linked'),
  errorMessage: text('error_message'),
  messageDetailPopup: text('message_detail_popup'),
  messageTopUp: text('message_top_up'),
  /** What the wallet lacks, in the server's words. */
  amountMissing: text('amount_missing'),
  popupMessageTopups: rows(
    record({ title: text(), icon: text(), subTitle: text('sub_title'), action: text() }),
    'pop_up_message_top_up',
  ),
  vnpayBanks: rows(BankEntity, 'supported_banks'),
  popupVnPay: one(record({ title: text(), image: text() }), 'vnpay_popup'),
})
export type PaymentMethodEntity = Of<typeof PaymentMethodEntity>

/** A method as the buyer reads it. Only cards have a second part, their last digits. */
export const nameWithCard = (name: string, card: string): string => [name, card].filter(Boolean).join(' ')

/** A payment method as it goes back to the server. What isn't given is sent as null. */
export const paymentMethodToJson = (method: Partial<PaymentMethodEntity> = {}) => ({
  bank_name: method.bankName,
  card: method.card,
  card_id: method.cardId,
  encrypt_card_info: method.encryptCardInfo,
  error_message: method.errorMessage,
  is_disable: method.isDisable,
  is_linked: method.isLinked,
  is_new_section_payment: method.isNewSectionPayment,
  is_selected: method.isSelected,
  logo: method.logo,
  payment_method: method.paymentMethod,
  payment_title: method.paymentTitle,
  payment_type: method.paymentType,
  sub_title: method.subTitle,
  message_detail_popup: method.messageDetailPopup,
  message_top_up: method.messageTopUp,
  amount_missing: method.amountMissing,
  section_title: method.sectionTitle,
  bank_id: method.bankId,
})

/** What the buyer's wallet with the grocery pays of the order. */
const DetailPaymentGrelbyWallet = record({
  title: text(),
  topMessageHtml: text('top_message_html'),
  productsDetail: nested(
    record({
      title: text(),
      products: list(
        nested(
          record({
            productName: text('product_name'),
            productImage: text('product_image'),
            price: text(),
            detail: text(),
            clientSourcingInfo: one(ClientSourcingInfo, 'client_sourcing_info'),
          }),
        ),
      ),
    }),
    'products_detail',
  ),
  totalDetail: list(nested(record({ label: text(), value: text() })), 'total_detail'),
})
export type DetailPaymentGrelbyWallet = Of<typeof DetailPaymentGrelbyWallet>

/** How the order is paid, and how it could be. */
export const PaymentInfo = record({
  currentPaymentMethod: nested(PaymentMethodEntity, 'current_payment_method'),
  /** The one that was chosen before. */
  oldPaymentMethods: nested(PaymentMethodEntity, 'old_payment_method'),
  showPaymentMethods: rows(PaymentMethodEntity, 'show_payment_methods'),
  iconPaymentMethods: list(text(), 'icon_payment_methods'),
  messageHintShowPayment: text('message_hint_show_payment'),
  errorMessage: text('error_message'),
  detailPaymentGrelbyWallet: one(DetailPaymentGrelbyWallet, 'detail_payment_grelby_wallet'),
})
export type PaymentInfo = Of<typeof PaymentInfo>

/** The buyer's e-wallet. */
export const TirselInfo = record({
  isLinked: bool('is_linked'),
  tirselId: text('tirsel_id'),
  merchantId: text('merchant_id'),
  accountMerchantId: text('account_merchant_id'),
  countryId: text('country_id'),
  tirselToken: text('tirsel_token'),
  urlAddPayment: text('url_add_payment'),
})
export type TirselInfo = Of<typeof TirselInfo>
