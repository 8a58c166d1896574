import { raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Buyer = record({
  statusId: strict.int('StatusID'),
  accountType: strict.int('AccountType'),
  fullName: strict.text('FullName'),
  name: strict.text('Name'),
  phone: strict.text('Phone'),
  /** A number, as text. */
  accountId: strict.text('AccountId'),
  /** Of the transaction password: 0 locked, 1 in use; -1 and 2 mean that there is none yet. */
  passwordStatus: strict.int('PasswordLevel2Status'),
  /** 1 when the wallet's own application gives codes on this phone. */
  softOtpStatus: strict.int('SoftOTPStatus'),
})

/** An order that waits for its payment, as the shop's server agreed on it with the wallet. */
export const Order = record({
  payCheckoutId: strict.int('PayCheckOutID'),
  totalAmount: strict.real('TotalAmount'),
  accountId: strict.int('AccountId'),
  /** A number or a text, which the shop gets back as it was. */
  orderInfoId: raw('OrderInfoID'),
  orderCode: raw('OrderCode'),
  orderToken: strict.text('OrderToken'),
  merchantId: strict.int('MerchantId'),
  accountMerchantId: strict.int('AccountMerchantId'),
  bankId: strict.int('BankID'),
  bankName: strict.text('BankName'),
  paymentMethod: strict.int('PaymentMethod'),
  paymentMethodTitle: strict.text('PaymentMethodTitle'),
  environment: strict.text('Environment'),
  cbsHashData: strict.text('CBSHashData'),
  otpTimeOut: strict.int('OtpTimeOut'),
  /** How many digits a code has. */
  otpNumber: strict.int('OtpNumber'),
  /** A page in Base64. */
  formData: strict.text('FormData'),
  /** Where the partner has sent a code of its own. */
  partnerPhoneNumber: strict.text('PartnerPhoneNumber'),
  paymentAuthenType: strict.int('PaymentAuthenType'),
  /** How the buyer confirms: see `confirmations`. */
  confirmationType: strict.int('ConfirmationType'),
  redirectUrl: strict.text('RedirectUrl'),
  merchantReturnUrl: strict.text('MerchantReturnUrl'),
  buyer: strict.one(Buyer, 'ProfileBuyer'),
  /** Opens the partner's application. */
  paymentUrl: strict.text('PaymentUrl'),
  signature: strict.text('Signature'),
  googlePayMerchantId: strict.text('AGPayMerchantID'),
})
export type Order = Of<typeof Order>

/** The ways to confirm a payment, by their numbers. */
export const confirmations = {
  otp: 1,
  password: 2,
  biometric: 5,
  cardCode: 6,
  card: 7,
  webPage: 8,
  form: 9,
  partnerOtp: 10,
  bankApp: 12,
  paySheet: 13,
  /** The password of six digits, alone or with a code of the wallet's own application. */
  pin: 22,
  softOtp: 23,
  advancedSoftOtp: 24,
  qeltPay: 77,
} as const

export const wantsSoftOtp = ({ confirmationType }: Order): boolean =>
  confirmationType === confirmations.softOtp || confirmationType === confirmations.advancedSoftOtp

/** What analytics call a way to confirm; empty for those without a name. */
export const confirmationName = (type: number | undefined): string => names.get(type) ?? ''

const names = new Map<number | undefined, string>([
  [1, 'OTP'],
  [2, 'Mật khẩu giao dịch'],
  [3, 'Pin code'],
  [4, 'Pin code'],
  [5, 'Biometric'],
  [6, 'CVN'],
  [7, 'Bypass CVN'],
  [8, 'Redirect Url'],
  [9, 'Render FormData'],
  [10, 'Partner OTP'],
  [22, 'Mật khẩu giao dịch level 2'],
  [23, 'Soft OTP'],
  [24, 'Soft OTP nâng cao'],
  [26, 'Payment Transfer'],
])
