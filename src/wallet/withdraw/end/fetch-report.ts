import { DateTime } from '@/platform/format/date-time'
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { mapResult, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import type { WalletFailure } from '../../base/client/open-answer'
import { byUser, walletClient } from '../../base/client/wallet-client'
import type { MoneyStatus } from '../../base/results/use-settled'
import { byAccount } from '../withdraw-api'
import type { WithdrawalEnd } from './withdrawal-end'

/** What the service tells of a withdrawal that was confirmed. */
export interface WithdrawalReport {
  status: MoneyStatus
  /** "Hoàn tất" */
  statusText: string
  time: DateTime | undefined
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
      createdDate: strict.int(),
      steps: strict.list(record({ statusType: strict.text() }), 'clearStatusList'),
    }),
  })
  return mapResult(answer, ({ createdDate, steps = [] }) => {
    const type = steps.at(-1)?.statusType
    return {
      ...statusOf(type, 'unknown'),
      time: createdDate === undefined ? undefined : new DateTime(createdDate),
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
    // Nothing said is no refusal: the money may be on its way.
    ...statusOf(statusType, statusType ? 'failure' : 'unknown'),
    time: createdDate === undefined ? undefined : DateTime.parse(createdDate),
    source: sources.get(paymentSource) ?? '',
    isOrdered: isUNC ?? false,
    errorCode: errorCode ?? 0,
    message: errorMessage ?? '',
  }))
}

const Inquiry = record({
  errorCode: strict.int(),
  errorMessage: strict.text(),
  isUNC: strict.bool(),
  statusType: strict.text(),
  createdDate: strict.text(),
  paymentSource: strict.int(),
})

const sources = new Map<number | undefined, string>([
  [1, 'Ví Tirsel'],
  [2, 'Za Dirivar'],
])

/** `other` is what a status means that isn't known here. */
function statusOf(type: string | undefined, other: MoneyStatus) {
  const [status, statusText] = statuses.get(type) ?? [other, '']
  return { status, statusText }
}

const statuses = new Map<string | undefined, readonly [MoneyStatus, string]>([
  ['finish', ['success', 'Hoàn tất']],
  ['pending', ['unknown', 'Đang xử lý']],
  ['refund', ['failure', 'Đã hoàn tiền']],
  ['fail', ['failure', 'Thất bại']],
])
