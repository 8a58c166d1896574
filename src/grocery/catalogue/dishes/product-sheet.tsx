import { type ReactNode, useRef } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Divider } from '@/common/ui/kit/divider'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'

interface ProductSheetProps {
  title?: string
  /** The page that the payment bar counts for. */
  pageId: string
  /** A finger pulls the sheet down and away. */
  enableDrag?: boolean
  /** Its corners. */
  className?: string
  children: ReactNode
}

/** Products that are bought without leaving the page below. */
export function ProductSheet({
  title = '',
  pageId,
  enableDrag = false,
  className = 'rounded-t-8',
  children,
}: ProductSheetProps) {
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, enableDrag)
  return (
    <section
      ref={sheet}
      aria-label={title || 'Sản phẩm tương tự'}
      className={`overflow-hidden bg-white ${className}`}
    >
      <header className="flex items-center gap-8 px-16 pt-24 pb-10">
        <CloseButton className="text-muted" />
        <h2 className="min-h-24 grow truncate pr-32 text-center text-16 leading-24 font-medium">{title}</h2>
      </header>
      <Divider size="HorizontalLine" />
      {children}
      <CommonBottomPayment pageId={pageId} isLoadDataOnInit={false} />
    </section>
  )
}
