import { CloseButton } from '@/common/ui/kit/close-button'
import { useClose } from '@/platform/navigation/use-route'
import { trackPaymentInput } from './order-tracking'

interface SheetHeaderProps {
  title: string
  /** In place of closing the sheet. */
  onClose?: () => void
}

/** The title of the checkout's sheets, with a way out. */
export function SheetHeader({ title, onClose }: SheetHeaderProps) {
  const close = useClose()
  const leave = () => {
    trackPaymentInput('close')
    if (onClose) onClose()
    else close()
  }
  return (
    <header className="relative -mx-16 flex h-52 shrink-0 items-center justify-center border-b border-line px-48">
      <CloseButton onClose={leave} className="absolute left-16 text-body" />
      <h2 className="line-clamp-2 text-center text-16 font-bold">{title}</h2>
    </header>
  )
}
