import type { ReactNode } from 'react'
import { Icon } from '../media/icon'

interface CheckBoxProps {
  isChecked: boolean
  /** Some of what it stands for is chosen: a stroke shows in place of the tick. */
  isPartlyChecked?: boolean
  /** Gets the opposite of the present value; without it the box is greyed out. */
  onChange?: ((isChecked: boolean) => void) | undefined
  /** Its name, where no text stands beside it. */
  label?: string
  /** Stands beside the box; a tap on it counts, too. */
  children?: ReactNode
  /** The text's look, and where box and text stand. */
  className?: string
}

/** A square box with a tick. It waits for its owner to change it. */
export function CheckBox({
  isChecked,
  isPartlyChecked = false,
  onChange,
  label,
  children,
  className,
}: CheckBoxProps) {
  const isPartial = isPartlyChecked && !isChecked
  const box = (
    <span className="relative flex size-20 shrink-0">
      <input
        ref={(box) => {
          if (box) box.indeterminate = isPartial
        }}
        type="checkbox"
        aria-label={label}
        checked={isChecked}
        disabled={!onChange}
        onChange={() => onChange?.(!isChecked)}
        className="m-0 size-full appearance-none rounded-4 border border-muted bg-white transition-colors duration-150 checked:border-transparent checked:bg-brand indeterminate:border-transparent indeterminate:bg-brand disabled:border-line-strong disabled:bg-surface checked:disabled:bg-brand/25"
      />
      {(isChecked || isPartial) && (
        <Icon
          name={isChecked ? 'check' : 'minus'}
          className="pointer-events-none absolute inset-2 size-16 text-white"
        />
      )}
    </span>
  )
  if (children === undefined) return box
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the box is in it
    <label className={`flex ${className ?? 'items-center gap-8 text-body'}`}>
      {box}
      {children}
    </label>
  )
}
