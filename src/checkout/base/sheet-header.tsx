import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { CloseButton } from '@/common/ui/kit/close-button'
import { useClose } from '@/platform/navigation/use-route'

interface SheetHeaderProps {
  title: string
  /** In place of closing the sheet. */
  onClose?: () => void
}

/** The title of the checkout's sheets, with a way out. */
export function SheetHeader({ title, onClose }: SheetHeaderProps) {
  const close = useClose()
  const leave = () => {
    // Called so for every sheet of the checkout.
    trackingFirebaseEvent('repayment_payment_input_click', { action: 'close' })
    if (onClose) onClose()
    else close()
  }
  return (
    <header className="relative -mx-16 flex h-52 shrink-0 items-center justify-center border-b border-line px-48">
      <CloseButton onClose={leave} className="absolute left-16 text-body" />
      <h2 className="truncate text-16 font-bold">{title}</h2>
    </header>
  )
}
