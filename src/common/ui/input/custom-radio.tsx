import type { CSSProperties, ReactNode } from 'react'
import { Icon } from '../media/icon'

interface RadioProps<T> {
  /** What is chosen in the whole group. */
  groupValue: T
  value: T
  /** Told of every tap, also on what is chosen already. */
  onChanged: (value: T) => void
  /** The text of the option. */
  children: ReactNode
}

interface CustomRadioProps<T> extends RadioProps<T> {
  checkboxSize?: number
  iconColor?: string
  activeCheckboxBackgroundColor?: string
  inactiveCheckboxBackgroundColor?: string
  activeBackgroundColor?: string
  /** Its padding, where the disc stands, and the gap before the text. */
  className?: string
}

/** An option with a tick in a disc. */
export function CustomRadio<T>({ className = 'items-center gap-4 p-8', ...look }: CustomRadioProps<T>) {
  const isChosen = look.value === look.groupValue
  const disc = {
    width: look.checkboxSize ?? 24,
    height: look.checkboxSize ?? 24,
    color: look.iconColor,
    backgroundColor: isChosen ? look.activeCheckboxBackgroundColor : look.inactiveCheckboxBackgroundColor,
  }
  return (
    <Option
      option={look}
      className={className}
      style={{ backgroundColor: isChosen ? look.activeBackgroundColor : undefined }}
    >
      <span
        className={`grid shrink-0 place-items-center rounded-full transition-colors duration-150 ${isChosen ? '' : 'border border-[#9b9b9b]'}`}
        style={disc}
      >
        {isChosen && <Icon name="check" className="size-[85%]" />}
      </span>
    </Option>
  )
}

/** An option of a filter: its whole row turns grey when it is chosen. */
export function FilterCustomCheckbox<T>(option: RadioProps<T>) {
  return (
    <Option option={option} className="items-center gap-8 px-16 py-12 has-checked:bg-surface">
      <Ring option={option} className="size-20" />
    </Option>
  )
}

interface CustomRadioContactProps<T> extends RadioProps<T> {
  /** Where the ring stands beside several lines, the gap before the text and the text's look. */
  className?: string
}

/** An option without ground or padding, whose text may be rich. */
export function CustomRadioContact<T>({
  className = 'items-center gap-4',
  ...option
}: CustomRadioContactProps<T>) {
  return (
    <Option option={option} className={className}>
      <Ring option={option} className="size-24" />
    </Option>
  )
}

interface OptionProps<T> {
  option: RadioProps<T>
  className: string
  style?: CSSProperties
  children: ReactNode
}

function Option<T>({ option: { groupValue, value, onChanged, children: text }, ...row }: OptionProps<T>) {
  return (
    <label className={`flex ${row.className}`} style={row.style}>
      <input
        type="radio"
        className="sr-only"
        checked={value === groupValue}
        readOnly
        onClick={() => onChanged(value)}
      />
      {row.children}
      <span className="min-w-0 grow">{text}</span>
    </label>
  )
}

function Ring<T>({ option, className }: { option: RadioProps<T>; className: string }) {
  const isChosen = option.value === option.groupValue
  return (
    <Icon
      name={isChosen ? 'radioOn' : 'radioOff'}
      className={`${className} ${isChosen ? 'text-primary' : 'text-muted'}`}
    />
  )
}
