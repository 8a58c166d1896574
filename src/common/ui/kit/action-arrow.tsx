import { BouncingButton } from '../motion/bouncing-button'

interface ActionArrowProps {
  size: number
  isDark?: boolean
  /** A CSS colour in place of the two greys. */
  color?: string
}

export const ActionArrow = ({
  size,
  isDark = false,
  color = isDark ? '#6f787e' : 'var(--color-utility-muted)',
}: ActionArrowProps) => (
  <svg viewBox="0 0 24 24" width={size} height={size} className="shrink-0" aria-hidden="true">
    <path d="M7.5 3.5l8.5 8.5-8.5 8.5" fill="none" stroke={color} strokeWidth="2" />
  </svg>
)

interface ActionArrowButtonProps {
  text: string
  onTap: () => void
  /** The text's classes. */
  style?: string
  arrowSize?: number
}

/** A small link: a text and an arrow. */
export const ActionArrowButton = ({
  text,
  onTap,
  style = 'text-12 font-light text-utility-muted',
  arrowSize = 16,
}: ActionArrowButtonProps) => (
  <BouncingButton onPressed={onTap} scaleFactor={0.9}>
    <span className="flex items-center gap-4">
      <span className={style}>{text}</span>
      <ActionArrow size={arrowSize} />
    </span>
  </BouncingButton>
)
