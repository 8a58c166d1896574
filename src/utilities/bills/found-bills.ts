import { ErrorMessage } from '@/common/services/error-message'
import { wholeGoodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { Bill } from '../base/orders/bill'
import { requestWordOf } from './bill-kind'

/** What a customer has to pay; or, with another `returnCode` than 0, why nothing can be paid now. */
export const FoundBills = record({
  bills: or(strict.list(Bill), []),
  returnCode: strict.int(),
  totalBillAmount: strict.int(),
  /** What the provider adds, within the total. */
  paymentFee: strict.int(),
  constantFee: maybe.int(),
  title: maybe.text(),
  responseMessage: maybe.text(),
  /** An order for these bills that exists already. */
  orderId: strict.text(),
  /** The message wants a dialog of its own. */
  isShowModal: or(strict.bool(), false),
  /** The bills are packages, of which the customer buys one. */
  isPrepaid: or(strict.bool(), false),
})
export type FoundBills = Of<typeof FoundBills>

const Answer = record({ error: maybe.one(ErrorMessage), data: maybe.one(FoundBills) })

export interface BillCustomer {
  kind: string
  customerId: string
  productId: string
  /** Some kinds are found by their product alone. */
  providerId?: string | undefined
}

/** Looks up a customer's bills. A failure is the server's own words, or an empty text. */
export async function findBills({ kind, ...customer }: BillCustomer): Promise<Result<FoundBills, string>> {
  const body = { ...customer, session_profilling: '' }
  const answer = await wholeGoodsClient.post(`bill/v2/${requestWordOf(kind)}/query_bill`, body, {
    as: Answer,
    headers: { Authorization: tirselTokenForApiDomain(await payingUser()) },
  })
  if (!answer.ok) return fail('')
  const { error, data } = answer.value
  const words = data?.responseMessage ?? error?.message
  // What the envelope refuses can't be paid, whatever lies in it.
  if (data?.returnCode === undefined || (data.returnCode === 0 && error?.status !== 1))
    return fail(words ?? '')
  if (data.returnCode !== 0) return ok({ ...data, ...(words !== undefined && { responseMessage: words }) })
  if (canBePaid(data)) return ok(data)
  // Without a total nobody knows what they cost.
  const isDue = data.bills.length > 0 && data.totalBillAmount === undefined
  return isDue ? fail('') : ok({ ...data, responseMessage: nothingDue })
}

export const nothingDue = 'Hóa đơn này của bạn đã được thanh toán và không bị nợ cước.'

/** Packages have no total: the customer pays one of them. */
export const canBePaid = ({ returnCode, bills, isPrepaid, totalBillAmount = 0 }: FoundBills): boolean =>
  returnCode === 0 && bills.length > 0 && (isPrepaid || totalBillAmount > 0)

export const firstBill = ({ bills }: FoundBills): Bill | undefined => bills[0]
