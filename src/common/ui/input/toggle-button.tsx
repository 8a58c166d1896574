/**
 * Draws a switch as a button with two spans, a track and a thumb, and keeps no state. The value
 * alone decides the colours, the thumb's place and what screen readers hear, while a tap only
 * calls onTap. The colours are inline styles because they come in as props.
 */
interface ToggleButtonProps {
  value: boolean
  /** The switch doesn't move by itself: its owner changes the value. */
  onTap?: (() => void) | undefined
  label: string
  activeColor?: string
  inactiveColor?: string
  activeThumbColor?: string
  inactiveThumbColor?: string
  /** A thumb that is larger than its track. */
  isNewDesign?: boolean
}

/** A switch that is on or off. */
export function ToggleButton({
  value,
  onTap,
  label,
  activeColor = '#ff4651',
  inactiveColor = '#9b9b9b',
  activeThumbColor = 'white',
  inactiveThumbColor = 'white',
  isNewDesign = false,
}: ToggleButtonProps) {
  // The thumb starts 1 from the left and must end 1 from the right, so its way is the box less the
  // thumb less 2: 42 - 24 - 2 = 16, and 46 - 23 - 2 = 21. Change these sizes together.
  const [box, track, thumb, moved] = isNewDesign
    ? ['h-24 w-42', 'h-16 w-34', 'size-24', 'translate-x-16']
    : ['h-24 w-46', 'size-full', 'size-23', 'translate-x-21']
  return (
    <button
      type="button"
      role="switch"
      aria-checked={value}
      aria-label={label}
      onClick={onTap}
      className={`relative grid shrink-0 place-items-center transition-transform duration-70 ease-out active:scale-90 ${box}`}
    >
      <span
        className={`rounded-12 transition-colors duration-150 ${track}`}
        style={{ backgroundColor: value ? activeColor : inactiveColor }}
      />
      <span
        className={`absolute left-1 rounded-full shadow-[0_1px_2px_#00000040] transition duration-150 ${thumb} ${value ? moved : ''}`}
        style={{ backgroundColor: value ? activeThumbColor : inactiveThumbColor }}
      />
    </button>
  )
}
