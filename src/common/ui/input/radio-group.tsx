import { createContext, type KeyboardEvent, type ReactNode, use, useId } from 'react'
import { Icon } from '../media/icon'

interface RadioGroupProps {
  /** What is to be chosen, for those who don't see it. */
  label: string
  /** The first choice closes the group's view: the arrow keys only lead to an option, Enter and Space choose it. */
  closesOnChoice?: boolean
  className?: string
  children: ReactNode
}

/** Holds options of which one is chosen: the arrow keys go through them. */
export const RadioGroup = ({
  label,
  closesOnChoice = false,
  className = 'flex flex-col gap-12',
  children,
}: RadioGroupProps) => (
  <div
    role="radiogroup"
    aria-label={label}
    className={className}
    onKeyDown={closesOnChoice ? goByKey : undefined}
  >
    <GroupName value={useId()}>{children}</GroupName>
  </div>
)

function goByKey(event: KeyboardEvent<HTMLElement>): void {
  const { key, target, currentTarget } = event
  const step = steps[key]
  if (!(target instanceof HTMLInputElement) || (!step && key !== 'Enter')) return
  event.preventDefault()
  const options = [...currentTarget.querySelectorAll<HTMLElement>('input:enabled')]
  if (step) options.at((options.indexOf(target) + step) % options.length)?.focus()
  else target.click()
}

const steps: Record<string, 1 | -1> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }

const GroupName = createContext<string | undefined>(undefined)

interface RadioProps {
  isChosen: boolean
  /** Told of every tap, also on what is chosen already. */
  onChoose: () => void
  isEnabled?: boolean
  /** The text of the option, or all that belongs to it. */
  children: ReactNode
  /** Where the ring stands beside it, the gap between them, the row's own look. */
  className?: string
}

/** One option of a `RadioGroup`. */
export const Radio = ({
  isChosen,
  onChoose,
  isEnabled = true,
  children,
  className = 'items-center gap-8',
}: RadioProps) => (
  <label className={`flex rounded-4 has-focus-visible:outline-2 ${className}`}>
    <span className="relative shrink-0">
      <input
        type="radio"
        name={use(GroupName)}
        className="absolute inset-0 m-0 size-full appearance-none opacity-0"
        checked={isChosen}
        disabled={!isEnabled}
        readOnly
        onClick={onChoose}
      />
      <Icon
        name={isChosen ? 'radioOn' : 'radioOff'}
        className={`block size-24 ${isEnabled ? (isChosen ? 'text-brand' : 'text-muted') : 'text-line-strong'}`}
      />
    </span>
    {children}
  </label>
)
