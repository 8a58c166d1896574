import type { ReactNode } from 'react'

interface MainButtonProps {
  label: ReactNode
  onTap: () => void
  isDisabled?: boolean
  /** `plain` for the way that is less often taken. */
  look?: keyof typeof looks
  /** Where it stands: its width and margins. */
  className?: string
}

/** The wallet's button: the one that goes on, confirms or tries again. */
export const MainButton = ({
  label,
  onTap,
  isDisabled = false,
  look = 'filled',
  className = 'w-full',
}: MainButtonProps) => (
  <button
    type="button"
    disabled={isDisabled}
    onClick={() => onTap()}
    className={`flex h-48 items-center justify-center rounded-8 px-16 text-14 font-medium enabled:active:brightness-92 disabled:bg-[#e7e9ed] disabled:text-muted ${looks[look]} ${className}`}
  >
    {label}
  </button>
)

const looks = {
  filled: 'bg-wallet text-white',
  plain: 'bg-white text-wallet',
}
