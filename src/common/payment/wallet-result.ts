import { raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { getTirselMessage } from './tirsel-code'

const subCode = strict.text('error_sub_code')

/** What the e-wallet tells when the buyer comes back from it. */
export const ResultAiaTirselModel = record({
  merchantToken: raw('merchant_token'),
  orderId: raw('order_id'),
  transactionId: raw('transaction_id'),
  errorCode: raw('error_code'),
  errorMessage: raw('error_message'),
  paymentMethod: raw('payment_method'),
  /** Why a card was charged or not, in the buyer's words. */
  message: { ...subCode, read: (value) => getTirselMessage(subCode.read(value)) },
  cardOneClickId: raw('card_one_click_id'),
})
export type ResultAiaTirselModel = Of<typeof ResultAiaTirselModel>

export const isAiaResultSuccess = ({ errorCode }: ResultAiaTirselModel): boolean => String(errorCode) === '1'
