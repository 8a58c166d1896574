import type { Result } from '@/platform/result/result'
import { codeOf, isSessionOver, mayHaveHappened, type WalletFailure } from '../client/open-answer'
import type { CodeAnswer } from '../confirm/code-answer'
import { tellFailure } from '../kit/tell-failure'
import type { MoneyStatus } from './use-settled'

/** How a transaction ended that the user had confirmed. */
export interface MoneyEnd {
  status: MoneyStatus
  /** Empty when the service told none. */
  transactionId: string
  /** The service's own words. */
  message: string
}

/**
 * What comes of a code or a password that moves money. After a wrong one the user may type another. Any other refusal
 * ends the transaction, and so does silence: the money may have moved.
 */
export async function moneyEnd(
  answer: Result<unknown, WalletFailure>,
  transactionId: string,
): Promise<CodeAnswer<MoneyEnd>> {
  const end = (status: MoneyStatus, message = '') => ({ end: { status, transactionId, message } })
  if (answer.ok) return end('success')
  const { failure } = answer
  if (mayHaveHappened(failure)) return end('unknown')
  const code = codeOf(failure)
  const message = failure.kind === 'refused' ? failure.message : ''
  if (wrongCode.includes(code)) return { error: message || 'Mã xác thực không đúng' }
  if (code === noTriesLeft) return end('failure', 'Nhập sai mã xác thực giao dịch quá số lần cho phép.')
  if (undecided.includes(code)) return end('unknown', message)
  if (!isSessionOver(failure)) return end('failure', message)
  await tellFailure(failure)
  return {}
}

const wrongCode = ['12', '95']
const noTriesLeft = '96'
const undecided = ['39', '-100']
