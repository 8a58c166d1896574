import { use } from 'react'
import { RouteContext } from '@/platform/navigation/route-context'
import { Icon } from '../media/icon'

interface CloseButtonProps {
  /** Else it closes the page, sheet or dialog that it stands on. */
  onClose?: (() => void) | undefined
  size?: keyof typeof sizes
  /** Its place, and another colour than the text's. */
  className?: string
  'data-testid'?: string
}

/** A cross, larger to the finger than to the eye. */
export function CloseButton({ onClose, size = 24, className = '', ...names }: CloseButtonProps) {
  const own = use(RouteContext)
  return (
    <button
      {...names}
      type="button"
      aria-label="Đóng"
      onClick={() => (onClose ? onClose() : own?.navigator.close(own.route))}
      className={`block shrink-0 ${className}`}
    >
      <span className="relative block after:absolute after:-inset-12">
        <Icon name="close" className={`block ${sizes[size]}`} />
      </span>
    </button>
  )
}

const sizes = { 16: 'size-16', 24: 'size-24', 32: 'size-32' }
