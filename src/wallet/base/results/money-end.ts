import type { Result } from '@/platform/result/result'
import { codeOf, isAnswered, mayHaveHappened, type WalletFailure } from '../client/open-answer'
import type { CodeAnswer } from '../confirm/code-answer'
import { tellFailure } from '../kit/tell-failure'

/** How money that was sent has arrived. `unknown`: it may be on its way, and must not be sent again. */
export type MoneyStatus = 'success' | 'failure' | 'unknown'

/** How a transaction ended that the user had confirmed. */
export interface MoneyEnd {
  status: MoneyStatus
  /** Empty when the service told none. */
  transactionId: string
  /** The service's own words. */
  message: string
  /** When this became known, or the service was last heard of, by `Date.now()`. */
  at: number
  /** Under which it is kept in mind until the buyer has seen it: see `moveMoney`. */
  sent?: string
}

export const endOf = (status: MoneyStatus, transactionId: string, message = ''): MoneyEnd => ({
  ...{ status, transactionId, message },
  at: Date.now(),
})

/** Whether money may have moved: no answer tells, or the service itself has given up waiting for the bank. */
export const mayHaveMoved = (failure: WalletFailure): boolean =>
  mayHaveHappened(failure) || isUndecided(codeOf(failure))

export const isUndecided = (code: string): boolean => code === '39' || code === '-100'

/**
 * What comes of a code or a password that moves money. After a wrong one the user may type another. Any other refusal
 * ends the transaction, and so does silence: the money may have moved.
 */
export function moneyEnd(
  answer: Result<unknown, WalletFailure>,
  transactionId: string,
): CodeAnswer<MoneyEnd> {
  const end = (status: MoneyStatus, message?: string) => ({ end: endOf(status, transactionId, message) })
  if (answer.ok) return end('success')
  const { failure } = answer
  if (mayHaveMoved(failure)) return end('unknown', failure.kind === 'refused' ? failure.message : '')
  if (failure.kind !== 'refused') {
    void tellFailure(failure)
    return {}
  }
  const { code, message } = failure
  // Some refusals may as well mean an old token, and the next try has a new one.
  if (wrongCode.includes(code) || !isAnswered(failure)) return { error: message || 'Mã xác thực không đúng' }
  if (code === noTriesLeft) return end('failure', 'Nhập sai mã xác thực giao dịch quá số lần cho phép.')
  return end('failure', message)
}

const wrongCode = ['95']
const noTriesLeft = '96'
