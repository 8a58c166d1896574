/*
 * Shows one withdrawal from the `end` it is given. Amount, id and fee come straight from the slip,
 * while status text, source and time need a report. Waiting dots hold their places until it comes,
 * and a failed request replaces the details with an error page that can load again.
 */
import { useEffect } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { ok } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { WaitingDots } from '../../base/kit/loading-marks'
import { PageFrame } from '../../base/kit/page-frame'
import { Details } from '../../base/kit/receipt'
import type { Pages } from '../../base/wallet-pages'
import { fetchReport } from './fetch-report'

const title = 'Chi tiết giao dịch'

/** A withdrawal as the service tells it; what it hasn't told yet is asked for. */
export default function WithdrawalDetailPage({ end }: Pages['withdraw_detail']['arguments']) {
  const { slip, report: known } = end
  // A known report is wrapped as a success, so both cases take the same path and only the unknown
  // one asks the service.
  const report = useOwnBloc(() => new Fetched(async () => (known ? ok(known) : fetchReport(end))))
  const { isLoading, answer } = useBloc(report)
  useEffect(() => void report.load(), [report])

  // During a retry the old failure may still be there; `isLoading` then brings back the details
  // with their dots.
  if (!answer?.ok && !isLoading)
    return (
      <PageFrame title={title} isStill>
        <ErrorLoadingPage onRetry={() => void report.load()} />
      </PageFrame>
    )
  // Without a report only the status has a fallback, the one from `end`; the others stay
  // undefined, which is what shows the dots.
  const { status = end.status, statusText, createdAt, source } = answer?.ok ? answer.value : {}
  const awaited = <WaitingDots size={4} />
  return (
    <PageFrame title={title} className="bg-surface">
      <div className="px-16 py-24 text-center">
        <p className="text-14 text-body">Rút tiền về NH {slip.bankName}</p>
        <b className="mt-8 block text-28">-{formatCurrencyD(slip.amount)}</b>
        <div className={`mt-8 flex min-h-20 justify-center text-14 font-medium ${colors[status]}`}>
          {statusText ?? awaited}
        </div>
      </div>
      <div className="mx-16 rounded-10 bg-white p-16">
        <Details
          rows={[
            { label: 'Mã giao dịch', value: slip.transactionId },
            { label: 'Phí giao dịch', value: formatCurrencyD(slip.fee || undefined) || 'Miễn phí' },
            { label: 'Nguồn tiền', value: source ?? awaited },
            {
              label: 'Thời gian yêu cầu',
              value: isLoading
                ? awaited
                : createdAt && new DateTime(createdAt).format('HH:mm:ss - dd/MM/yyyy'),
            },
          ]}
        />
      </div>
    </PageFrame>
  )
}

/**
 * Looked up by status, so each `MoneyStatus` needs its entry here.
 */
const colors = { success: 'text-success', unknown: 'text-[#f69800]', failure: 'text-brand' }
