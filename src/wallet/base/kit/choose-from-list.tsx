/*
 * Draws a searchable list inside a wallet sheet and hands the tapped item back through the sheet's
 * `close`. The typed text is the list's own state, and each change filters the items anew by name.
 */
import { useState } from 'react'
import { SearchField } from '@/common/ui/input/search-field'
import { Icon } from '@/common/ui/media/icon'
import { normalizeString } from '@/platform/format/search-text'
import { useClose } from '@/platform/navigation/use-route'
import { showWalletSheet } from './show-wallet-sheet'

interface Choice<Id> {
  id: Id
  name: string
}

interface Choices<Id> {
  title: string
  items: readonly Choice<Id>[]
  /**
   * Compared with each id by `===`; undefined leaves every row without a check mark.
   */
  chosen: Id | undefined
}

/** Lets the user choose from a long list that can be searched; nothing when they close it. */
export const chooseFromList = <Id extends string | number>(choices: Choices<Id>) =>
  showWalletSheet<Choice<Id>>(<List {...choices} />, { title: choices.title, share: 0.85 })

function List<Id extends string | number>({ title, items, chosen }: Choices<Id>) {
  // This type has to agree with the one given to `showWalletSheet` above: the whole item is handed
  // over, not its id.
  const close = useClose<Choice<Id>>()
  const [text, setText] = useState('')
  // Names below go through the same normalizing, so both sides are compared in one form.
  const wanted = normalizeString(text)
  return (
    <>
      <div className="sticky top-0 bg-white px-16 py-8">
        <SearchField value={text} onChange={setText} hint={title} />
      </div>
      <ul>
        {items
          .filter(({ name }) => normalizeString(name).includes(wanted))
          .map((item) => (
            <li key={item.id}>
              <button
                type="button"
                aria-pressed={item.id === chosen}
                onClick={() => close(item)}
                className="flex min-h-48 w-full items-center px-16 text-left text-14 active:bg-surface"
              >
                <span className="grow">{item.name}</span>
                {item.id === chosen && <Icon name="check" className="size-20 text-wallet" />}
              </button>
            </li>
          ))}
      </ul>
    </>
  )
}
