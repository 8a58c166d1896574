/*
 * A page of radio buttons that closes with the `Choice` the buyer confirms. Tapping a radio
 * changes only this page's state; nothing reaches the opener before the footer button is tapped.
 * If nothing is chosen by then, the page stays open and shows `missing`.
 */
import { type ReactNode, useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { CarePage } from '../../../base/ui/care-page'
import { showCareMessage } from '../../../base/ui/show-care-message'
import type { Choice } from '../../base/claim-detail'

interface ChoicePageProps {
  title: string
  name: string
  choices: readonly Choice[]
  chosen: Choice | undefined
  /** Said when none is chosen. */
  missing: string
  /**
   * Stands above the radios. A caller may pass `false` to leave it out, since React draws nothing
   * for it.
   */
  header?: ReactNode
  /** Draws a choice; its text when absent. */
  children?: (choice: Choice, isChosen: boolean) => ReactNode
}

/** Chooses one of what the order's check has brought. */
export function ChoicePage({ title, name, choices, missing, header, children, ...before }: ChoicePageProps) {
  const close = useClose<Choice>()
  // The prop is only the starting value: a later change of it would not move the selection.
  const [chosen, setChosen] = useState(before.chosen)
  return (
    <CarePage
      title={title}
      name={name}
      footer={
        <WideButton label="Xác nhận" onTap={() => (chosen ? close(chosen) : void showCareMessage(missing))} />
      }
    >
      {header}
      <RadioGroup label={title} className="flex flex-col gap-16 p-16">
        {choices.map((choice) => {
          // Compared by code and not by object, so a choice kept from an earlier visit is still
          // marked when the list has been read anew.
          const isChosen = choice.code === chosen?.code
          return (
            <Radio key={choice.code} isChosen={isChosen} onChoose={() => setChosen(choice)}>
              {children?.(choice, isChosen) ?? choice.text}
            </Radio>
          )
        })}
      </RadioGroup>
    </CarePage>
  )
}
