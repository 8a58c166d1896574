import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { ScaledToFit } from './scaled-to-fit'

interface DialogButtonProps {
  label: string
  onTap: () => void
  isQuiet?: boolean
  /** Its width, where it may not be as wide as its place. */
  className?: string
}

/** A button of a popup card: red, or grey for the way out. */
export function DialogButton({ label, onTap, isQuiet = false, className = '' }: DialogButtonProps) {
  const navigator = useNavigator()
  const route = useRoute()
  return (
    <BouncingButton
      scaleFactor={0.9}
      // A second tap may be on its way while the first one closes the card.
      onPressed={() => navigator.isOpen(route) && onTap()}
      className={`flex h-48 min-w-120 items-center rounded-4 px-8 text-14 font-bold ${isQuiet ? 'bg-line text-body' : 'bg-brand text-white'} ${className}`}
    >
      <ScaledToFit>{label}</ScaledToFit>
    </BouncingButton>
  )
}
