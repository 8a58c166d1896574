import { BouncingButton } from '../motion/bouncing-button'

interface RoundedButtonProps {
  actionText: string
  /** Without it the button is grey and deaf. */
  onTapActionButton?: (() => void) | undefined
  /** Classes of ground and letters, and of both when the button is grey. */
  colors?: string
  disabledColors?: string
  /** Classes of size, inner room, corners and letters. */
  className?: string
}

/** As wide as its label, or as the grid or column it stands in. */
export function RoundedButton({
  actionText,
  onTapActionButton,
  colors = 'bg-primary text-white',
  disabledColors = 'bg-[#9b9b9b] text-[#4a4a4a]',
  className = 'rounded-24 px-30 py-12 text-16',
}: RoundedButtonProps) {
  const face = (
    <span
      className={`flex items-center justify-center ${onTapActionButton ? colors : disabledColors} ${className}`}
    >
      {actionText}
    </span>
  )
  return onTapActionButton ? (
    <BouncingButton onPressed={onTapActionButton}>{face}</BouncingButton>
  ) : (
    <button type="button" disabled>
      {face}
    </button>
  )
}
