import type { ReactNode } from 'react'
import { Icon } from '@/common/ui/media/icon'

interface ChoiceProps {
  /** One of several, or as many as the buyer likes. */
  type: 'single' | 'multi'
  isChosen: boolean
  isEnabled?: boolean
  /** Told of every tap, also on what is chosen already. */
  onTap: () => void
  children: ReactNode
}

/** Something that can be taken. */
export const Choice = ({ type, isChosen, isEnabled = true, onTap, children }: ChoiceProps) => (
  <label className="relative flex items-center gap-12 has-focus-visible:outline-2">
    <input
      type={type === 'multi' ? 'checkbox' : 'radio'}
      className="absolute inset-0 m-0 appearance-none opacity-0"
      checked={isChosen}
      disabled={!isEnabled}
      readOnly
      onClick={onTap}
    />
    {type === 'single' ? (
      <Icon
        name={isChosen ? 'radioOn' : 'radioOff'}
        className={`size-24 ${isEnabled ? (isChosen ? 'text-brand' : 'text-muted') : 'text-line-strong'}`}
      />
    ) : (
      <span
        className={`m-2 flex size-20 shrink-0 items-center justify-center rounded-4 border ${isChosen ? 'border-brand bg-brand text-white' : isEnabled ? 'border-muted' : 'border-line-strong bg-surface'}`}
      >
        {isChosen && <Icon name="check" className="size-16" />}
      </span>
    )}
    {children}
  </label>
)
