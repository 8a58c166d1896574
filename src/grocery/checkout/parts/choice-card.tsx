import type { ReactNode } from 'react'
import { Icon } from '@/common/ui/media/icon'

interface ChoiceCardProps {
  isSelected: boolean
  /** What a tap chooses, for those who don't see it. */
  label: string
  onSelected: () => void
  /** Buttons in it need `relative`, so that they lie above the card's own one. */
  children: ReactNode
}

/** One of several cards; the chosen one has a frame and a tick. */
export const ChoiceCard = ({ isSelected, label, onSelected, children }: ChoiceCardProps) => (
  <div
    className={`relative rounded-4 bg-white p-16 ${isSelected ? 'border-2 border-info pr-48' : 'border border-line'}`}
  >
    <button
      type="button"
      aria-label={label}
      aria-pressed={isSelected}
      onClick={onSelected}
      className="absolute inset-0"
    />
    {children}
    {isSelected && <Icon name="check" className="absolute top-12 right-12 size-24 text-brand" />}
  </div>
)
