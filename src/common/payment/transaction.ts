import { ErrorMessage } from '@/common/services/error-message'
import { readOnly } from '@/platform/json/field-kinds'
import { maybe, strict } from '@/platform/json/fields'
import { readMap } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** What the e-wallet needs to take over a payment; goes to it as it came. */
export const TransferData = record({
  transactionId: strict.text('TransactionId'),
  transactionData: strict.text('TransactionData'),
  formData: strict.text('FormData'),
})
export type TransferData = Of<typeof TransferData>

/** A payment that the server has prepared. */
export const Transaction = record(
  {
    transactionId: strict.text('transaction_id'),
    /** ZaloPay is opened with it. */
    transToken: strict.text('trans_token'),
    verifyType: strict.text('verify_type'),
    orderId: strict.text('order_id'),
    /** MoMo's page for the payment. */
    url: strict.text(),
    type: strict.text(),
    otpTimeout: strict.int('otp_timeout'),
    /** ZaloPay's number for us. */
    appId: strict.int(),
    errorCode: maybe.text('error_code'),
    transferData: strict.one(TransferData),
    /** 1 when nothing is left to pay. */
    orderStatus: readOnly(strict.int('order_status')),
  },
  { omitAbsent: ['orderStatus'] },
)
export type Transaction = Of<typeof Transaction>

/** The fees and passengers by which the server has priced an order. */
export const DataError = record({
  flightHash: strict.text(),
  feeHash: strict.text(),
  spFee: strict.real(),
  voucherValue: strict.real(),
  serviceFee: strict.real(),
  supplierFee: strict.real(),
  totalMarkup: strict.real(),
  totalAmount: strict.real(),
  adultNumber: strict.int(),
  childNumber: strict.int(),
  infantNumber: strict.int(),
  insurancePrice: strict.real(),
  totalSSRsPrice: strict.real(),
  adultPrice: strict.real(),
  childPrice: strict.real(),
  infantPrice: strict.real(),
})
export type DataError = Of<typeof DataError>

const answer = record({
  error: strict.one(ErrorMessage),
  data: strict.one(Transaction),
  errorCode: maybe.text('error_code'),
  dataError: strict.one(DataError, 'data_error'),
})

/** The answer of every utilities service that prepares a payment. The prices come among the transaction's members. */
export const MakeTransactionResponse = {
  ...answer,
  read(value: unknown): Of<typeof answer> {
    const source = readMap(value)
    return answer.read({ ...source, data_error: source.data })
  },
}
export type MakeTransactionResponse = Of<typeof answer>
