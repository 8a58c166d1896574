/*
 * Shows a number between two buttons that only ask for a change: the callbacks get no number, so
 * the owner works out the next value and passes it in.
 */
import { Icon } from '../media/icon'

interface QuantityPickerProps {
  value: number
  minValue: number
  /** Without it there is no upper limit. */
  maxValue?: number | undefined
  onPlus: () => void
  onMinus: () => void
}

/** A number between a minus and a plus button; its owner changes it. */
export function QuantityPicker({
  value,
  minValue,
  maxValue = Infinity,
  onPlus,
  onMinus,
}: QuantityPickerProps) {
  // Each button looks at its own limit only. With a minimum of 1, a value of 0 disables minus but
  // leaves plus, so the number can come back into range.
  return (
    <div className="inline-flex items-center">
      <RoundButton sign="minus" label="Giảm" isEnabled={value > minValue} onClick={onMinus} />
      <output className="w-40 text-center text-22 text-[#4a4a4a]">{value}</output>
      <RoundButton sign="plus" label="Tăng" isEnabled={value < maxValue} onClick={onPlus} />
    </div>
  )
}

interface RoundButtonProps {
  sign: 'minus' | 'plus'
  label: string
  isEnabled: boolean
  onClick: () => void
}

/**
 * Being disabled also keeps the click from reaching `onClick`.
 */
const RoundButton = ({ sign, label, isEnabled, onClick }: RoundButtonProps) => (
  <button
    type="button"
    aria-label={label}
    disabled={!isEnabled}
    onClick={onClick}
    className="grid size-30 place-items-center rounded-full bg-black/40 text-white transition-transform duration-70 ease-out active:scale-90 disabled:scale-100 disabled:opacity-40"
  >
    <Icon name={sign} className="size-20" />
  </button>
)
