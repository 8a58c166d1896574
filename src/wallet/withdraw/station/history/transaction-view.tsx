/*
 * Draws the details of one withdrawal, both for a line of the history and for a request that was
 * just made. The status picks the text, colour and icon from `statusLooks`, and also decides
 * whether the service's message or the time of arrival is shown. Values that aren't known reach
 * `Row` as empty strings and appear there as dots.
 */
import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { PageFrame } from '../../../base/kit/page-frame'
import { StationColors } from '../station-colors'
import { statusLooks } from './status-looks'
import type { StationTransaction } from './transaction'

interface TransactionViewProps {
  transaction: StationTransaction
  /**
   * The result page puts its buttons here; the history's page leaves it out.
   */
  footer?: ReactNode
}

/** A page that tells all of a withdrawal from a station's wallet. */
export function TransactionView({ transaction, footer }: TransactionViewProps) {
  // The amount is shown through `-Math.abs(amount)`, so 50000 and -50000 both appear as money
  // going out, whichever sign the source uses.
  const { id, amount, fee, bankName, accountNumber, holder, at, status, message, receivedAt } = transaction
  const { text, color, icon } = statusLooks[status]
  return (
    <StationColors>
      <PageFrame title="Chi tiết giao dịch" className="bg-surface" footer={footer}>
        <section className="mx-16 mt-44 flex flex-col items-center gap-12 rounded-8 bg-white px-16 pb-24 text-center text-14">
          <span className="-mt-28">
            <StatusIcon status={icon} size={56} />
          </span>
          <p>Đã gửi yêu cầu rút tiền</p>
          <b className="text-28">{formatCurrencyD(-Math.abs(amount))}</b>
          <p role="status" className={`font-medium ${color}`}>
            {text}
          </p>
          {status !== 'success' && message && (
            <p
              className={`w-full rounded-8 p-12 leading-21 ${status === 'failure' ? 'bg-brand-tint' : 'bg-warning-tint'}`}
            >
              {withBoldDate(message)}
            </p>
          )}
        </section>
        <div
          aria-hidden="true"
          className="mx-16 h-1 bg-[repeating-linear-gradient(90deg,var(--color-line-strong)_0_5px,transparent_5px_10px)]"
        />
        <dl className="mx-16 mb-16 rounded-8 bg-white px-16 py-8 text-14">
          <Row label="Mã giao dịch" value={id} isCopied />
          <Row label="Thời gian yêu cầu" value={shownTime(at)} />
          {status === 'success' && <Row label="Thời gian nhận" value={shownTime(receivedAt)} />}
          <Row label="Ngân hàng" value={bankName} />
          <Row label="Số tài khoản" value={accountNumber} isCopied />
          <Row label="Tên chủ thẻ" value={holder} />
          <Row label="Phí rút tiền" value={fee === 0 ? 'Miễn phí' : formatCurrencyD(fee)} />
        </dl>
      </PageFrame>
    </StationColors>
  )
}

/**
 * Both 0 and undefined mean that no time is known. Without this check, 0 would be shown as a day
 * in 1970.
 */
const shownTime = (moment: number | undefined): string =>
  moment ? new DateTime(moment).format('dd/MM/yyyy HH:mm') : ''

/** Many messages end with the day on which the money will be there. */
function withBoldDate(message: string): ReactNode {
  // Matches when the date is the very end of the message and has white space before it. "Nhận tiền
  // ngày 20/11/2023" splits into "Nhận tiền ngày " and "20/11/2023"; with a full stop after the
  // date nothing matches. The `s` flag lets the text before it span several lines.
  const [, text, date] = /^(.*\s)(\d{2}\/\d{2}\/\d{4})$/s.exec(message) ?? []
  // Without a match the destructured array is empty, so `date` is undefined and the message stays
  // whole.
  if (!date) return message
  return (
    <>
      {text}
      <b>{date}</b>
    </>
  )
}

interface RowProps {
  label: string
  value: string
  /** A sign beside it puts it on the clipboard. */
  isCopied?: boolean
}

/**
 * The copy button needs a value, so the dots that stand for an empty one can't be copied.
 */
const Row = ({ label, value, isCopied = false }: RowProps) => (
  <div className="flex min-h-40 items-center justify-between gap-16">
    <dt className="shrink-0">{label}</dt>
    <dd className="flex min-w-0 items-center gap-8 font-bold">
      <span className="min-w-0 text-right break-words">{value || '...'}</span>
      {isCopied && value && (
        <button
          type="button"
          aria-label={`Sao chép ${label}`}
          onClick={() => void copyWithToast(value, 'Sao chép thành công')}
          className="-m-12 p-12 text-muted"
        >
          <svg viewBox="0 0 16 16" className="size-16" fill="none" stroke="currentColor" aria-hidden="true">
            <rect x="5.5" y="5.5" width="8" height="8" rx="1.5" />
            <path d="M10.5 3.5v-1h-8v8h1" />
          </svg>
        </button>
      )}
    </dd>
  </div>
)
