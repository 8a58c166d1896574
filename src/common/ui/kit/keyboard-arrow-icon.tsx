interface KeyboardArrowIconProps {
  isUp?: boolean
  size?: number
  /** A CSS colour. */
  color?: string
}

export const KeyboardArrowIcon = ({
  isUp = false,
  size = 24,
  color = 'currentColor',
}: KeyboardArrowIconProps) => (
  <svg viewBox="0 0 24 24" width={size} height={size} className="shrink-0" aria-hidden="true">
    <path d={isUp ? 'M7 14.5l5-5 5 5' : 'M7 9.5l5 5 5-5'} fill="none" stroke={color} strokeWidth="2" />
  </svg>
)

/** The green arrow behind the texts that open and close something. */
export const ArrowPill = ({ isUp = false }: { isUp?: boolean }) => (
  <span className="flex h-14 w-24 items-center justify-center rounded-full bg-success-tint">
    <KeyboardArrowIcon isUp={isUp} size={16} color="var(--color-success)" />
  </span>
)
