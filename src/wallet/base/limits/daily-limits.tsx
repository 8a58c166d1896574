/*
 * Loads the limits of all transaction types when it is first shown, and lists their daily totals
 * under fixed labels. It draws nothing at all while the answer is on its way, after a failure, or
 * when no label finds a total.
 */
import { useEffect } from 'react'
import { formatCurrencyD } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchLimits, transactionTypes } from './limits'

/** How much the user may move in a day. What isn't known has no row. */
export function DailyLimits() {
  const limits = useOwnBloc(() => new Fetched(() => fetchLimits('all')))
  const { answer } = useBloc(limits)
  useEffect(() => void limits.load(), [limits])

  const rows = answer?.ok ? answer.value.rows : []
  // Types are read as real numbers, so they are cut to whole ones before comparing: 6.0 finds the
  // label for 6. A row without a type counts as 0, which no label has. A total of 0 is still
  // shown, since only undefined drops the row.
  const known = labels.flatMap(({ id, label }) => {
    const total = rows.find(({ type = 0 }) => Math.trunc(type) === id)?.totalLimit
    return total === undefined ? [] : { label, total }
  })
  if (known.length === 0) return null
  return (
    <section className="mt-8 bg-white px-16 pt-16 text-14">
      <h2 className="font-bold">Hạn mức giao dịch</h2>
      <dl>
        {known.map(({ label, total }) => (
          <div
            key={label}
            className="flex min-h-48 items-center justify-between gap-16 border-line border-b last:border-none"
          >
            <dt className="text-muted">{label}</dt>
            <dd>{formatCurrencyD(total)}</dd>
          </div>
        ))}
      </dl>
    </section>
  )
}

/**
 * The rows appear in this order, whatever the order of the answer.
 */
const labels = [
  { id: transactionTypes.payment, label: 'Thanh toán/ ngày' },
  { id: transactionTypes.topup, label: 'Nạp tiền/ ngày' },
  { id: transactionTypes.transfer, label: 'Chuyển tiền/ ngày' },
  { id: transactionTypes.withdraw, label: 'Rút tiền/ ngày' },
  { id: transactionTypes.receiving, label: 'Nhận tiền/ ngày' },
]
