import type { Result } from '@/platform/result/result'
import type { CodeAnswer } from '../base/confirm/code-answer'
import { findOut } from './find-out'
import type { Payment } from './payment'
import { type PaymentFailure, tell } from './payment-failure'

interface Options {
  /** The status of a mistyped code, which is told beside it. */
  wrongCode?: number
  /** The status that says that there were too many wrong ones. */
  noTriesLeft?: number
  /** The buyer has nothing to try again with: any failure ends the payment. */
  isLast?: boolean
}

/** Does what the answer asks for to a step that moves money: ends the payment, or leaves the buyer another try. */
export async function settle(
  payment: Payment,
  answer: Result<{ message: string }, PaymentFailure>,
  options?: Options,
): Promise<CodeAnswer<undefined>> {
  if (!answer.ok && !answer.failure.isUnknown) return refuse(payment, answer.failure, options)
  if (answer.ok) payment.complete(answer.value.message)
  else await findOut(payment)
  return { end: undefined }
}

/** The same for a step that has moved nothing. */
export async function refuse(
  payment: Payment,
  failure: PaymentFailure,
  { wrongCode, noTriesLeft = 96, isLast = false }: Options = {},
): Promise<CodeAnswer<undefined>> {
  const { code, message } = failure
  if (code === wrongCode) return { error: message }
  if (code === undecidedCode) payment.end({ code, message })
  else if (code === noTriesLeft) payment.end({ code: 0, message, subCode: '0' })
  else {
    await tell(failure)
    if (!isLast && !final.includes(code)) return {}
    payment.fail(message)
  }
  return { end: undefined }
}

const undecidedCode = 480

/** Nothing that the buyer could do here would help. */
const final = [17, 64, 103, 501]
