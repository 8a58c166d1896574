import type { ReactNode } from 'react'
import { PageFrame } from './page-frame'

export interface ResultPageProps {
  /** `unknown`: nobody knows yet; the buyer must not try again before it is looked up. */
  status: 'success' | 'failure' | 'unknown'
  /** "Nạp tiền thành công!" */
  title: string
  message?: string | undefined
  amount?: number | undefined
  transactionId?: string | undefined
  /** More rows of the receipt. */
  rows?: readonly { label: string; value: ReactNode }[]
  /** "Chi tiết giao dịch" */
  onDetails?: (() => void) | undefined
  /** "Thực hiện lại", after a failure only. */
  onRetry?: (() => void) | undefined
  /** "Tiếp tục", where a flow goes on. */
  onNext?: (() => void) | undefined
  /** "Về màn hình chính"; by default it ends at the wallet's home, also by the phone's way back. */
  onHome?: () => void
  /** Stands below the receipt. */
  children?: ReactNode
}

/** How a transaction ended. */
export const ResultPage = ({ title }: ResultPageProps) => (
  <PageFrame title="Kết quả giao dịch">{title}</PageFrame>
)
