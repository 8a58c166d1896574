import { copyWithToast } from '@/common/ui/toast/copy-with-toast'

interface CopyableTextProps {
  text: string
  /** Said once it is copied. */
  message?: string
  /** The text is a link, which does this; only the sign copies it. */
  onTap?: (() => void) | undefined
  className?: string
}

/** A number that the buyer may need elsewhere: a tap copies it. */
export function CopyableText({
  text,
  message = `Bạn đã sao chép ${text}.`,
  onTap,
  className = '',
}: CopyableTextProps) {
  const words = <span className="min-w-0 wrap-anywhere">{text}</span>
  const frame = `inline-flex max-w-full items-center gap-4 ${className}`
  const button = {
    type: 'button',
    'aria-label': `Sao chép ${text}`,
    onClick: () => void copyWithToast(text, message),
  } as const
  if (!onTap) {
    return (
      <button {...button} className={frame}>
        {words}
        <CopySign />
      </button>
    )
  }
  return (
    <span className={frame}>
      <button type="button" onClick={onTap} className="min-w-0 text-info">
        {words}
      </button>
      <button {...button} className="-m-8 p-8">
        <CopySign />
      </button>
    </span>
  )
}

const CopySign = () => (
  <svg
    viewBox="0 0 16 16"
    className="size-16 shrink-0 text-info"
    fill="none"
    stroke="currentColor"
    aria-hidden="true"
  >
    <path d="M5.5 5.5h8v8h-8zM10.5 5.5v-3h-8v8h3" />
  </svg>
)
