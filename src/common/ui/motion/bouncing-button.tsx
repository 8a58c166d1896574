import type { ButtonHTMLAttributes } from 'react'

interface BouncingButtonProps extends Omit<ButtonHTMLAttributes<HTMLButtonElement>, 'type' | 'onClick'> {
  onPressed?: (() => void) | undefined
  /** How small it gets under the finger. */
  scaleFactor?: number
  label?: string
}

/** Shrinks while it is pressed and acts once it has been let go. Without an action, it is its content alone. */
export function BouncingButton({
  children,
  onPressed,
  scaleFactor = 0.95,
  label,
  className = '',
  style,
  ...button
}: BouncingButtonProps) {
  if (!onPressed) return children
  return (
    <button
      type="button"
      aria-label={label}
      className={`transition-transform duration-70 ease-out enabled:active:scale-(--pressed) ${className}`}
      style={{ '--pressed': scaleFactor, ...style }}
      onClick={() => setTimeout(onPressed, 50)}
      {...button}
    >
      {children}
    </button>
  )
}
