import { showToast } from '@/common/ui/toast/show-toast'
import { copyText } from '@/platform/device/copy-text'

interface CopyableTextProps {
  text: string
  /** Said once it is copied. */
  message?: string
  className?: string
}

/** A number that the buyer may need elsewhere: a tap copies it. */
export const CopyableText = ({
  text,
  message = `Bạn đã sao chép ${text}.`,
  className = '',
}: CopyableTextProps) => (
  <button
    type="button"
    aria-label={`Sao chép ${text}`}
    className={`inline-flex max-w-full items-center gap-4 ${className}`}
    onClick={async () => {
      if (await copyText(text)) showToast(message)
    }}
  >
    <span className="min-w-0 wrap-anywhere">{text}</span>
    <svg
      viewBox="0 0 16 16"
      className="size-16 shrink-0 text-info"
      fill="none"
      stroke="currentColor"
      aria-hidden="true"
    >
      <path d="M5.5 5.5h8v8h-8zM10.5 5.5v-3h-8v8h3" />
    </svg>
  </button>
)
