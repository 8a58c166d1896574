import { bool, list, one, text } from '@/platform/json/fields'
import { parseWhole } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { rows } from '../goods/product-fields'

/** A way to pay for a top-up of the grocery's wallet. Its codes and the balance are numbers written as text. */
export const WalletPaymentMethod = record({
  paymentTitle: text('payment_title'),
  paymentShortTitle: text('payment_short_title'),
  subTitle: text('sub_title'),
  logo: text(),
  isLinked: bool('is_linked'),
  paymentMethod: text('payment_method'),
  paymentType: text('payment_type'),
  amountWallet: text('amount_wallet'),
  isDisable: bool('is_disable'),
  bankName: text('bank_name'),
  cardId: text('card_id'),
  card: text(),
  encryptCardInfo: text('encrypt_card_info'),
  errorMessage: text('error_message'),
  isSelected: bool('is_selected'),
  isNewSectionPayment: bool('is_new_section_payment'),
})
export type WalletPaymentMethod = Of<typeof WalletPaymentMethod>

/** What a top-up costs and how it can be paid. */
export const WalletPaymentInfo = record({
  buyerPhone: text('buyer_phone'),
  buyerName: text('buyer_name'),
  topupAmount: text('topup_amount'),
  transactionFee: text('transaction_fee'),
  totalAmount: text('total_amount'),
  /** The merchant's token for the e-wallet. */
  mToken: text('m_token'),
  lastSuccessPayment: one(WalletPaymentMethod, 'last_success_payment'),
  paymentMethods: rows(WalletPaymentMethod, 'payment_methods'),
  iconPaymentMethods: list(text(), 'icon_payment_methods'),
})
export type WalletPaymentInfo = Of<typeof WalletPaymentInfo>

export interface RequestTransactionInfo {
  buyerPhoneNumber: string
  buyerZorvoId: string
  currentPayment?: WalletPaymentMethod | undefined
  topUpAmount: number
  topUpFee: number
  isInstalledQuilo: boolean
  isAddPhoneBook: boolean
}

/** The body of the request that prepares a top-up through the e-wallet. */
export const transactionRequest = ({ currentPayment, ...request }: RequestTransactionInfo) => ({
  buyer_phone_number: request.buyerPhoneNumber,
  buyer_zorvo_id: request.buyerZorvoId,
  current_payment: currentPayment && {
    ...WalletPaymentMethod.write(currentPayment),
    amount_wallet: amountWalletNumber(currentPayment),
    card: parseWhole(currentPayment.card),
    card_id: parseWhole(currentPayment.cardId),
    payment_method: parseWhole(currentPayment.paymentMethod),
    payment_type: parseWhole(currentPayment.paymentType),
  },
  top_up_amount: request.topUpAmount,
  top_up_fee: request.topUpFee,
  is_installed_quilo: request.isInstalledQuilo,
  is_add_phone_book: request.isAddPhoneBook,
})

/** The balance, unless the server tells none. */
export const amountWalletNumber = ({ amountWallet }: WalletPaymentMethod): number | undefined =>
  parseWhole(amountWallet)
