import { CircularLoading } from '@/common/ui/kit/circular-loading'

interface ButtonProps {
  text: string
  onPressed: () => void
  /** A turning arc takes the text's place. Taps still count: who must not start twice sees to that. */
  isLoading?: boolean
  isEnabled?: boolean
  /** Ground, text and where it stands, as long as it is enabled. */
  className?: string
}

/** The grocery's big red button. */
export const MainButton = ({
  text,
  onPressed,
  isLoading = false,
  isEnabled = true,
  className = 'w-full bg-brand text-14 font-bold text-white',
}: ButtonProps) => (
  <button
    type="button"
    disabled={!isEnabled}
    aria-label={text}
    aria-busy={isLoading}
    onClick={() => onPressed()}
    className={`flex h-48 min-w-0 items-center justify-center rounded-4 px-16 enabled:active:brightness-92 disabled:bg-surface! disabled:text-faint! ${className}`}
  >
    {isLoading ? (
      <CircularLoading size={24} color="currentColor" />
    ) : (
      <span className="truncate">{text}</span>
    )}
  </button>
)
