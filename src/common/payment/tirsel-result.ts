import { int, raw, strict } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { getTirselMessage } from './tirsel-code'

const subCode = strict.text('error_sub_code')

/**
 * What the e-wallet tells when the buyer comes back from it; it stays empty when the wallet couldn't be opened. Services
 * want most of it just as it came.
 */
export const TirselResult = record({
  merchantToken: raw('merchant_token'),
  orderId: raw('order_id'),
  transactionId: raw('transaction_id'),
  errorCode: raw('error_code'),
  /** The same as a number: 1 means that all went well. */
  code: int('error_code'),
  errorMessage: raw('error_message'),
  paymentMethod: raw('payment_method'),
  /** Why a card was charged or not, in the buyer's words. */
  message: { ...subCode, read: (value) => getTirselMessage(subCode.read(value)) },
  cardOneClickId: raw('card_one_click_id'),
  paymentType: int('payment_type'),
})
export type TirselResult = Of<typeof TirselResult>

/**
 * What the e-wallet's code says of the money. `undecided`: nobody knows yet. With 480 the wallet itself doesn't, and without
 * a code it tells nothing. With 0 the payment has failed, with any other the buyer has turned back.
 */
export function endOfPayment({ code, errorCode }: TirselResult): 'paid' | 'unpaid' | 'undecided' {
  if (code === 1) return 'paid'
  return code === 480 || readText(errorCode) === '' ? 'undecided' : 'unpaid'
}

export const isAiaResultSuccess = ({ errorCode }: TirselResult): boolean => String(errorCode) === '1'
