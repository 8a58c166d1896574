import type { ReactNode } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { Radio } from '@/common/ui/input/radio-group'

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
export const Choice = ({ type, isChosen, isEnabled = true, onTap, children }: ChoiceProps) =>
  type === 'single' ? (
    <Radio isChosen={isChosen} isEnabled={isEnabled} onChoose={onTap} className="items-center gap-12">
      {children}
    </Radio>
  ) : (
    <CheckBox isChecked={isChosen} onChange={isEnabled ? onTap : undefined} className="items-center gap-12">
      {children}
    </CheckBox>
  )
