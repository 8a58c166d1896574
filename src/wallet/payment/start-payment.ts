import { textFromBase64 } from '@/platform/format/base64'
import { parseJson } from '@/platform/json/json'
import { readMap } from '@/platform/json/readers'
import { readClaims } from '../base/client/read-claims'
import type { WalletLaunch } from '../base/session/wallet-launch'
import { confirmations, Order, wantsSoftOtp } from './order'
import { Payment } from './payment'
import { type PaymentFailure, reported } from './payment-failure'

export interface GivenPayment {
  payment: Payment
  /** Without an order that can be read, the payment can only fail. */
  isReadable: boolean
}

/** The payment that the wallet was opened for. */
export function readPayment({ payment, deepLink }: Pick<WalletLaunch, 'payment' | 'deepLink'>): GivenPayment {
  const given = payment ?? { transactionId: '', transactionData: '', merchantToken: '' }
  const order = readOrder(given.transactionData)
  return { payment: new Payment(order ?? Order.make(), given, deepLink), isReadable: order !== undefined }
}

function readOrder(data: string): Order | undefined {
  try {
    return Order.read(readMap(parseJson(textFromBase64(data))))
  } catch {
    return undefined
  }
}

/** What keeps a payment from beginning. */
export function faultIn({ payment, isReadable }: GivenPayment): PaymentFailure | undefined {
  const token = payment.merchantToken.replace(/^TirSel\s+/, '')
  const problem = token === '' ? noToken : problemOf(readClaims(token))
  if (problem) return reported({ ...problem, place: 10 })
  return isReadable ? undefined : { code: 11, message: 'Thông tin thanh toán không hợp lệ' }
}

const noToken = { code: 1004, message: 'Phiên làm việc không tồn tại.' }

/** The shop's token tells whose it is. */
function problemOf(claims: object | undefined): PaymentFailure | undefined {
  if (claims && ['sig', 'userId', 'merchantId'].every((name) => name in claims)) return undefined
  return { code: claims ? 1003 : 3334, message: 'Phiên làm việc không hợp lệ.' }
}

/** What the buyer has to do. */
export type PaymentStep = 'otherApp' | 'newPin' | 'activateSoftOtp' | 'transfer' | 'confirm'

export function firstStep({ order, deepLink }: Payment): PaymentStep {
  const { confirmationType, paymentMethod, buyer = {} } = order
  const { passwordStatus, softOtpStatus } = buyer
  const isElsewhere =
    confirmationType === confirmations.bankApp || confirmationType === confirmations.paySheet
  if (isElsewhere || deepLink.includes('app_to_app_purchase')) return 'otherApp'

  const hasNoPin = passwordStatus === -1 || passwordStatus === 2
  const wantsPin = confirmationType === confirmations.pin || (wantsSoftOtp(order) && softOtpStatus === 1)
  if (hasNoPin && wantsPin) return 'newPin'
  if (wantsSoftOtp(order) && softOtpStatus === 0) return 'activateSoftOtp'
  return paymentMethod === bankTransfer ? 'transfer' : 'confirm'
}

const bankTransfer = 26
