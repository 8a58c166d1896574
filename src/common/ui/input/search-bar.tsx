/*
 * Two search fields of different look over one hook, `useSearchText`, which keeps the text and
 * passes each change on at once. The owner only listens: it can't set the text from outside.
 */
import { useState } from 'react'
import { Icon } from '../media/icon'
import { useTyping } from './use-typing'

interface SearchBarProps {
  /** Hears every change at once; nothing when the field was cleared by its button. */
  onChanged: (text: string | undefined) => void
  hintText?: string
}

/** A light box to search a list on the same page. */
export function SearchBar({ onChanged, hintText = 'Tìm kiếm tiện ích' }: SearchBarProps) {
  // `text` is needed here to show the clear button only while there is something to clear.
  const { text, typing, clear } = useSearchText(onChanged)
  return (
    <search className="flex h-40 items-center gap-7 rounded-8 border border-[#e7e9ed] bg-white px-7 text-[#172b4b]">
      <Icon name="search" className="size-24 opacity-60" />
      <input
        type="search"
        enterKeyHint="done"
        aria-label={hintText}
        placeholder={hintText}
        className={`${field} text-16 placeholder:text-[#172b4b]/30`}
        {...typing}
      />
      {text !== '' && (
        <button type="button" aria-label="Xoá" className="-m-10 p-10 text-[#172b4b]/40" onClick={clear}>
          <Icon name="clear" className="size-20" />
        </button>
      )}
    </search>
  )
}

interface CitySearchBarProps {
  onChanged: (text: string) => void
  hintText?: string
}

/** The dark strip above a list of cities. */
export function CitySearchBar({ onChanged, hintText = 'Tìm kiếm thành phố' }: CitySearchBarProps) {
  // The hook may report `undefined`, which this owner's callback doesn't take; the default turns
  // it into an empty text.
  const { typing } = useSearchText((text = '') => onChanged(text))
  return (
    <search className="flex items-center gap-8 bg-[#313131] px-24 py-8 text-16 text-[#9b9b9b]">
      <Icon name="search" />
      <input
        type="search"
        aria-label={hintText}
        placeholder={hintText}
        className={`${field} placeholder:text-[#9b9b9b]`}
        {...typing}
      />
    </search>
  )
}

/**
 * Hides the clear button that WebKit browsers draw in search inputs, so that it doesn't stand
 * beside the one of `SearchBar`.
 */
const field =
  'min-w-0 grow appearance-none bg-transparent caret-current outline-none [&::-webkit-search-cancel-button]:hidden'

function useSearchText(onChanged: (text: string | undefined) => void) {
  const [text, setText] = useState('')
  // The input needs a string, so `undefined` is kept as an empty text, while the owner gets it as
  // it is and can tell clearing by button from deleting by hand.
  const change = (next: string | undefined) => {
    setText(next ?? '')
    onChanged(next)
  }
  const clear = () => {
    change(undefined)
    // Puts the keyboard away.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  }
  // `typing` holds the props to spread on the input; `clear` is for a button and may be left out.
  return { text, typing: useTyping({ value: text, onChange: change }), clear }
}
