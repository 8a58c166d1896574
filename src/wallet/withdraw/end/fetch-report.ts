import { DateTime } from '@/platform/format/date-time'
import { maybe, strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import type { WalletFailure } from '../../base/client/open-answer'
import { byUser, walletClient } from '../../base/client/wallet-client'
import type { MoneyStatus } from '../../base/results/money-end'
import { statusOfStep } from '../../base/results/transaction-status'
import { byAccount } from '../withdraw-api'
import type { WithdrawalEnd } from './withdrawal-end'

/** What the service tells of a withdrawal that was confirmed. */
export interface WithdrawalReport {
  status: MoneyStatus
  /** "Hoàn tất" */
  statusText: string
  /** When it was asked for, in milliseconds. */
  createdAt: number | undefined
  /** "Ví Tirsel" */
  source: string
  /** The bank is told to pay: to the user that is as good as done. */
  isOrdered: boolean
  errorCode: number
  message: string
}

/** Waits until the services know of a withdrawal that was confirmed at a moment: that takes them two seconds. */
export const untilKnown = (at: number): Promise<void> => pause(Math.max(0, at + 2000 - Date.now()))

/** Asks how a withdrawal stands. */
export async function fetchReport({
  slip: { transactionId, isDirect },
  at,
}: Pick<WithdrawalEnd, 'slip' | 'at'>): Promise<Result<WithdrawalReport, WalletFailure>> {
  await untilKnown(at)
  return isDirect ? fetchDirect(transactionId) : fetchOther(transactionId)
}

async function fetchDirect(transId: string): Promise<Result<WithdrawalReport, WalletFailure>> {
  const answer = await walletClient('transactions').get('/transactions/show', {
    query: { transType: 'withdraw', transId },
    as: record({
      createdDate: maybe.int(),
      steps: strict.list(record({ statusType: maybe.text() }), 'clearStatusList'),
    }),
  })
  return mapResult(answer, ({ createdDate, steps = [] }) => {
    const type = steps.at(-1)?.statusType
    return {
      status: statusOfStep(type) ?? 'unknown',
      statusText: texts.get(type) ?? '',
      createdAt: createdDate,
      source: 'Ví Tirsel',
      isOrdered: false,
      errorCode: 1,
      message: '',
    }
  })
}

async function fetchOther(id: string): Promise<Result<WithdrawalReport, WalletFailure>> {
  const answer = await walletClient('open').post(
    '/api/mobile/withdraw/inquiry',
    { ...byAccount(), PayWithdrawID: Number(id) },
    { headers: byUser, as: Inquiry },
  )
  return mapResult(answer, ({ statusType, createdDate, paymentSource, isUNC, errorCode, errorMessage }) => ({
    status: statusOfInquiry(statusType),
    statusText: texts.get(statusType) ?? '',
    createdAt: DateTime.parse(createdDate)?.valueOf(),
    source: sources.get(paymentSource) ?? '',
    isOrdered: isUNC ?? false,
    errorCode: errorCode ?? 0,
    message: errorMessage ?? '',
  }))
}

const Inquiry = record({
  errorCode: maybe.int(),
  errorMessage: maybe.text(),
  isUNC: maybe.bool(),
  statusType: maybe.text(),
  createdDate: maybe.text(),
  paymentSource: maybe.int(),
})

const sources = new Map<number | undefined, string>([
  [1, 'Ví Tirsel'],
  [2, 'Za Dirivar'],
])

/** Inquiries have more words for a failure. Nothing said is none: the money may be on its way. */
export const statusOfInquiry = (type: string | undefined): MoneyStatus =>
  statusOfStep(type) ?? (type ? 'failure' : 'unknown')

const texts = new Map<string | undefined, string>([
  ['finish', 'Hoàn tất'],
  ['pending', 'Đang xử lý'],
  ['refund', 'Đã hoàn tiền'],
  ['fail', 'Thất bại'],
])
