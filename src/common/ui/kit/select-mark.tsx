/*
 * Draws options to choose from, either as a card with room for an icon on each side or as a row
 * with a radio mark. Nothing here keeps the choice or handles taps; the parent passes the state
 * in.
 */
import type { ReactNode } from 'react'
import { CardContainer } from './card-container'

interface SelectProps {
  title: string
  /**
   * Its 24-wide place stays when there is no icon, so titles line up.
   */
  leftIcon?: ReactNode
  rightIcon?: ReactNode
}

/** An option on a card of its own. What it stands in takes the taps. */
export const SelectMark = ({ title, leftIcon, rightIcon }: SelectProps) => (
  <CardContainer hasBorderRadius isSmallPadding shadow="Depth_0">
    <div className="flex items-start gap-8">
      <div className="size-24 shrink-0">{leftIcon}</div>
      <p className="min-w-0 grow pt-4 font-bold text-body">{title}</p>
      <div className="size-24 shrink-0">{rightIcon}</div>
    </div>
  </CardContainer>
)

export type RadioMarkStyle = 'alt_selected' | 'alt_unselect'

interface SelectRadioProps {
  style: RadioMarkStyle
  title: string
  trailing?: ReactNode
}

/** An option of a list. What it stands in takes the taps. */
export function RadioDot({ style, title, trailing }: SelectRadioProps) {
  const isSelected = style === 'alt_selected'
  return (
    <div className={`rounded-4 p-8 pb-16 ${isSelected ? 'bg-surface' : 'bg-white'}`}>
      <div className="flex items-center gap-8 pr-8">
        <RadioMark isSelected={isSelected} />
        <p className="min-w-0 grow text-body">{title}</p>
        {trailing}
      </div>
    </div>
  )
}

/**
 * One circle draws both states. Selected, a stroke of 6 around radius 7 covers 4 to 10, a thick
 * ring with a small hole; otherwise 1.5 around 9 leaves a thin outline.
 */
const RadioMark = ({ isSelected }: { isSelected: boolean }) => (
  <svg viewBox="0 0 24 24" width="24" height="24" className="shrink-0" aria-hidden="true">
    <circle
      cx="12"
      cy="12"
      r={isSelected ? 7 : 9}
      fill="none"
      stroke={isSelected ? 'var(--color-brand)' : 'var(--color-faint)'}
      strokeWidth={isSelected ? 6 : 1.5}
    />
  </svg>
)
