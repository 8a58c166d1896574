import { Icon } from '../media/icon'

interface CheckBoxProps {
  value: boolean
  /** Gets the opposite of the present value; without it the box can't be changed. */
  onChanged?: ((value: boolean) => void) | undefined
  /** Its name for screen readers. */
  label: string
}

interface CustomCheckBoxProps extends CheckBoxProps {
  size?: number
  checkedColor?: string
  uncheckedColor?: string
  /** Its corners, and another border than the grey one. */
  className?: string
}

/** A square box with a white tick. */
export function CustomCheckBox({
  size = 20,
  checkedColor = 'var(--color-primary)',
  uncheckedColor = 'transparent',
  className = 'rounded-4',
  ...box
}: CustomCheckBoxProps) {
  return (
    <span className="relative inline-flex shrink-0" style={{ width: size, height: size }}>
      <Box
        {...box}
        className={`size-full border border-[#9b9b9b] checked:border-0 ${className}`}
        style={{ backgroundColor: box.value ? checkedColor : uncheckedColor }}
      />
      {box.value && (
        <Icon name="check" className="pointer-events-none absolute inset-0 m-auto size-[85%] text-white" />
      )}
    </span>
  )
}

/** A small ring with a dot. */
export function CircleCheckBox(props: CheckBoxProps) {
  return (
    <Box
      {...props}
      className="size-16 shrink-0 rounded-full border-2 border-muted bg-white checked:border-[#ff4651] checked:bg-[#ff4651] checked:inset-shadow-[0_0_0_1px_white]"
    />
  )
}

interface BoxProps extends CheckBoxProps {
  className: string
  style?: { backgroundColor: string }
}

function Box({ value, onChanged, label, className, style }: BoxProps) {
  return (
    <input
      type="checkbox"
      aria-label={label}
      checked={value}
      onChange={() => onChanged?.(!value)}
      className={`m-0 block appearance-none transition-colors duration-150 ${className}`}
      style={style}
    />
  )
}
