interface SwitchProps {
  isOn: boolean
  /** It doesn't move by itself: its owner changes it. */
  onToggle?: (() => void) | undefined
  /** Its name for screen readers. */
  label: string
}

/** A switch that is on or off. */
export const Switch = ({ isOn, onToggle, label }: SwitchProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={isOn}
    aria-label={label}
    onClick={onToggle}
    className="relative grid h-24 w-42 shrink-0 place-items-center"
  >
    <span
      className={`h-16 w-34 rounded-full transition-colors duration-150 ${isOn ? 'bg-brand-line' : 'bg-line'}`}
    />
    <span
      className={`absolute left-1 size-24 rounded-full shadow-[0_1px_2px_#00000040] transition duration-150 ${isOn ? 'translate-x-16 bg-brand' : 'bg-faint'}`}
    />
  </button>
)
