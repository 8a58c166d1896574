import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { isAnswered } from '../../base/client/open-answer'
import { readClaims } from '../../base/client/read-claims'
import { completeIfPaid, findOut } from '../find-out'
import type { Payment } from '../payment'
import { findPayment } from '../payment-api'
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
  return completeIfPaid(payment)
}

function endByTechcombank(payment: Payment, answer: string): Promise<void> | void {
  if (/Successful|TransactionIsBeingProcessed/.test(answer)) return findOut(payment)
  const message = answer.split('errorCode=').at(-1) ?? ''
  if (answer.includes('Canceled')) payment.end({ code: 2, message })
  else payment.fail(message)
}

async function endByVietcombank(payment: Payment, answer: string): Promise<void> {
  const token = new URLSearchParams(answer.split('?')[1]).get('token') ?? ''
  const data = readClaims(token)?.data
  if (!isJsonObject(data) || !readText(data.partnerRef)) {
    const message = 'Thông tin thanh toán không hợp lệ'
    await tell({ code: 99, message })
    return payment.end({ code: 0, message, subCode: '0' })
  }
  const found = await findPayment(payment)
  if (found.ok) payment.complete(found.value.message)
  else if (!isAnswered(found.failure.answer)) await findOut(payment)
  else payment.end({ code: 0, message: found.failure.message, subCode: '0' })
}
