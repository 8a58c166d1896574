/*
 * Lets a passenger's title be chosen with two radios and makes the surrounding form insist on it.
 * While no gender is set, an invisible required checkbox makes the form invalid; it goes once
 * there is one. The caller holds the gender, and only the refusal is kept here.
 */
import { useRef, useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import type { Gender, PassengerType } from '../../base/passengers/passenger-info'
import { genderTitles } from '../passenger-titles'
import { wrong } from './text-rules'

interface GenderChoiceProps {
  label: PassengerType
  gender: Gender | undefined
  onChoose: (gender: Gender) => void
}

/** A field of the form around it, which isn't valid without a choice. */
export function GenderChoice({ label, gender, onChoose }: GenderChoiceProps) {
  const group = useRef<HTMLDivElement>(null)
  // Never goes back to false. The message also asks that `gender` is missing, so a choice takes it
  // away.
  const [isRefused, setIsRefused] = useState(false)
  return (
    <div ref={group} className="relative">
      <RadioGroup label="Danh xưng" className="flex gap-36">
        {(['Male', 'Female'] as const).map((one, place) => (
          <Radio key={one} isChosen={gender === one} onChoose={() => onChoose(one)}>
            {genderTitles[label][place]}
          </Radio>
        ))}
      </RadioGroup>
      {!gender && (
        // Forms don't ask the radios themselves. It hands the focus on to them.
        <input
          type="checkbox"
          required
          tabIndex={-1}
          className="absolute inset-0 -z-1 appearance-none"
          onFocus={() => group.current?.querySelector<HTMLElement>('[type=radio]')?.focus()}
          onInvalid={(event) => {
            // Stops the browser's own bubble, as the message below the radios takes its place.
            event.preventDefault()
            setIsRefused(true)
          }}
        />
      )}
      {isRefused && !gender && (
        <p role="alert" className="mt-8 text-12 text-brand">
          {wrong}
        </p>
      )}
    </div>
  )
}
