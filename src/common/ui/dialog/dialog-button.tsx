import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScaledToFit } from './scaled-to-fit'

interface DialogButtonProps {
  label: string
  onTap: () => void
  isQuiet?: boolean
  /** Its width, where it may not be as wide as its place. */
  className?: string
}

/** A button of a popup card: red, or grey for the way out. */
export const DialogButton = ({ label, onTap, isQuiet = false, className = '' }: DialogButtonProps) => (
  <BouncingButton
    scaleFactor={0.9}
    onPressed={onTap}
    className={`flex h-48 min-w-120 items-center rounded-4 px-8 text-14 font-bold ${isQuiet ? 'bg-line text-body' : 'bg-brand text-white'} ${className}`}
  >
    <ScaledToFit>{label}</ScaledToFit>
  </BouncingButton>
)
