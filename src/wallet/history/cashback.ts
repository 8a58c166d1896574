import { DateTime } from '@/platform/format/date-time'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { walletClient } from '../base/client/wallet-client'
import { type Entry, type EntryPage, type EntryStatus, type Period, periodOf, signed } from './entry'

/** A movement of the cashback, which stands beside the wallet's main balance. */
const Movement = record({
  type: strict.text(),
  amount: strict.real(),
  status: strict.text(),
  transactionId: strict.int('transactionID'),
  /** In milliseconds. */
  createdTime: strict.int(),
  /** What was paid with it. */
  orderId: maybe.text('sourceOrderCode'),
})

/** The newest come first. */
export async function fetchCashback(page: number, period: Period) {
  const answer = await fetchMovements({ ...period, page, limit: 20, id: '' })
  return mapResult(
    answer,
    ({ contents = [], totalPages = 0 }): EntryPage => ({
      entries: contents.map(entryOf),
      isLast: page >= totalPages,
    }),
  )
}

export async function fetchCashbackMovement(id: string): Promise<Result<Entry, WalletFailure>> {
  const answer = await fetchMovements({ ...periodOf(undefined), page: 1, limit: 1, id })
  if (!answer.ok) return answer
  const [movement] = answer.value.contents ?? []
  return movement ? ok(entryOf(movement)) : fail({ kind: 'empty' })
}

const fetchMovements = ({
  from,
  to,
  page,
  limit,
  id,
}: Period & { page: number; limit: number; id: string }) =>
  walletClient('mobile', { mayBeEmpty: true }).get('/cashback/account/history', {
    query: { from_time: from, to_time: to, page, limit, type: '', status: '', transaction_id: id },
    as: record({ contents: strict.rows(Movement), totalPages: strict.int() }),
  })

export function entryOf({
  type = '',
  amount,
  status,
  transactionId,
  createdTime = 0,
  orderId = '',
}: Of<typeof Movement>): Entry {
  const id = String(transactionId ?? '')
  const isIncome = ['TOPUP', 'REFUND', 'CASHIN'].includes(type)
  return {
    id: id && `${type} ${id}`,
    title: titles.get(type) ?? '',
    time: new DateTime(createdTime),
    amount: signed(amount, isIncome),
    isIncome,
    status: statuses.get(status) ?? refused,
    reference: {
      ...{ transType: type, transId: id, paymentSourceType: '2', flowType: '' },
      orderId: type === 'PAYOUT' ? orderId : '',
    },
    rows: [
      { label: 'Mã giao dịch', value: id },
      { label: 'Nguồn tiền', value: 'Tài khoản khuyến mại' },
    ],
  }
}

const titles = new Map([
  ['TOPUP', 'Nhận tiền khuyến mại'],
  ['REFUND', 'Nhận tiền hoàn lại'],
  ['PAYOUT', 'Thanh toán tài khoản KM'],
  ['CASHIN', 'Nhận tiền tài khoản KM'],
  ['CASHOUT', 'Thanh toán tài khoản KM'],
  ['COLLECT', 'Truy thu tài khoản KM'],
  ['TRANSFER', 'Chuyển tiền tài khoản KM'],
])

const refused: EntryStatus = { label: 'Từ chối', color: '#d0021b' }
const statuses = new Map<string | undefined, EntryStatus>([
  ['HOLD', { label: 'Tạm giữ', color: '#9e9e9e' }],
  ['APPROVED', { label: 'Hoàn thành', color: '#05c571' }],
])
