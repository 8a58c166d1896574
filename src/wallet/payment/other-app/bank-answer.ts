import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { readClaims } from '../../base/client/read-claims'
import { completeIfPaid, completeOncePaid, endUndecided, findOut } from '../find-out'
import type { Payment } from '../payment'
import { tell } from '../payment-failure'

const techcombank = 4
const vietcombank = 1

/** The banks in whose applications orders can be paid. */
export const bankApps = new Map<number | undefined, string>([
  [techcombank, 'vn.com.techcombank.bb.app'],
  [vietcombank, 'com.VCB'],
])

/**
 * Ends the payment by what the bank's application has told, a link. Any application could have sent that: whether the
 * order is paid, only the wallet says.
 */
export async function endByBank(payment: Payment, answer: string): Promise<unknown> {
  if (payment.order.bankId === techcombank) return endByTechcombank(payment, answer)
  if (payment.order.bankId === vietcombank) return endByVietcombank(payment, answer)
  return completeOncePaid(payment)
}

async function endByTechcombank(payment: Payment, answer: string): Promise<void> {
  if (/Successful|TransactionIsBeingProcessed/.test(answer)) return findOut(payment)
  // The bank refuses what was paid on an earlier visit.
  if (!(await completeIfPaid(payment))) return
  const message = answer.split('errorCode=').at(-1) ?? ''
  if (answer.includes('Canceled')) payment.end({ code: 2, message })
  else payment.fail(message)
}

async function endByVietcombank(payment: Payment, answer: string): Promise<void> {
  const unpaid = await completeOncePaid(payment)
  if (!unpaid) return
  if (!unpaid.isCertain) return endUndecided(payment)
  let { message } = unpaid
  if (!namesPayment(answer)) {
    message = 'Thông tin thanh toán không hợp lệ'
    await tell({ code: 99, message })
  }
  payment.end({ code: 0, message, subCode: '0' })
}

function namesPayment(answer: string): boolean {
  const token = new URLSearchParams(answer.split('?')[1]).get('token') ?? ''
  const data = readClaims(token)?.data
  return isJsonObject(data) && readText(data.partnerRef) !== ''
}
