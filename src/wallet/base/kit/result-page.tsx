import type { ReactNode } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { goHome } from '../wallet-pages'
import { MainButton } from './main-button'
import { PageFrame } from './page-frame'
import { type Detail, Details, Receipt } from './receipt'

export interface ResultPageProps {
  /** `unknown`: nobody knows yet; the buyer must not try again before it is looked up. */
  status: keyof typeof looks
  /** "Nạp tiền thành công!" */
  title?: string | undefined
  message?: ReactNode
  amount?: number | undefined
  transactionId?: string | undefined
  /** More rows of the receipt. */
  rows?: readonly Detail[]
  /** "Chi tiết giao dịch" */
  onDetails?: (() => void) | undefined
  /** "Thực hiện lại", after a failure only. */
  onRetry?: (() => void) | undefined
  /** "Tiếp tục", where a flow goes on. */
  onNext?: (() => void) | undefined
  /** "Về màn hình chính", also by the arrow and the phone's way back; by default the wallet's home. */
  onHome?: () => void
  /** Stands below the receipt. */
  children?: ReactNode
}

/** How a transaction ended. */
export function ResultPage({
  status,
  title = looks[status].title,
  message,
  amount,
  transactionId = '',
  rows = [],
  onDetails,
  onRetry,
  onNext,
  onHome = goHome,
  children,
}: ResultPageProps) {
  const mayRetry = status === 'failure' && onRetry
  const allRows = [
    { label: 'Số tiền', value: formatCurrencyD(amount) },
    { label: 'Mã giao dịch', value: shownId(transactionId) },
    ...rows,
  ]
  return (
    <PageFrame
      title="Kết quả giao dịch"
      onBack={onHome}
      className="bg-surface"
      footer={
        <div className="flex flex-col gap-8">
          {mayRetry && <MainButton label="Thực hiện lại" onTap={onRetry} />}
          {onNext && <MainButton label="Tiếp tục" onTap={onNext} />}
          <MainButton
            label="Về màn hình chính"
            look={mayRetry || onNext ? 'plain' : 'filled'}
            onTap={onHome}
          />
        </div>
      }
    >
      <div className="flex flex-col gap-16 p-16">
        <Receipt
          head={
            <>
              <span className="flex justify-center">
                <StatusIcon status={looks[status].icon} size={56} />
              </span>
              <h2 className="mt-20 text-16 leading-24 font-bold">{title}</h2>
              {message && (
                <p className="mt-8 line-clamp-10 text-14 leading-21 font-medium whitespace-pre-line">
                  {message}
                </p>
              )}
            </>
          }
        >
          <Details rows={allRows} />
          {onDetails && (
            <button
              type="button"
              onClick={onDetails}
              className="-mb-16 mt-16 flex h-48 w-full items-center gap-8 border-line border-t border-dashed text-14 font-medium text-wallet"
            >
              <StatusIcon status="information" color="var(--color-wallet)" />
              <span className="grow text-left">Chi tiết giao dịch</span>
              <Icon name="chevronDown" className="size-20 -rotate-90" />
            </button>
          )}
        </Receipt>
        {children}
      </div>
    </PageFrame>
  )
}

const looks = {
  success: { icon: 'success', title: 'Giao dịch thành công!' },
  failure: { icon: 'error', title: 'Giao dịch thất bại!' },
  unknown: { icon: 'waiting', title: 'Giao dịch đang chờ xử lý!' },
} as const

/** The services write in front what kind of transaction it was. */
export const shownId = (transactionId: string): string => transactionId.replace(/^(TUD|PWD|TUI)/, '')
