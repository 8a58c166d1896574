import { useEffect, useRef } from 'react'
import { after } from '@/platform/time/timer'
import { Icon } from '../media/icon'
import { useTyping } from './use-typing'

interface SearchFieldProps {
  value: string
  onChange: (text: string) => void
  hint: string
  /** The keyboard's own key. */
  onSubmit?: () => void
  /** Takes the cursor as soon as the page stands. */
  autoFocus?: boolean
}

/** A grey field with a magnifying glass, and a cross while it holds a text. */
export function SearchField({ value, onChange, hint, onSubmit, autoFocus = false }: SearchFieldProps) {
  const field = useRef<HTMLInputElement>(null)
  // The keyboard would disturb the page's way in.
  useEffect(() => (autoFocus ? after(300, () => field.current?.focus()) : undefined), [autoFocus])
  const clear = () => {
    onChange('')
    field.current?.focus()
  }
  return (
    <search className={box}>
      <Icon name="search" className="size-20 text-muted" />
      <input
        ref={field}
        type="search"
        enterKeyHint="done"
        autoCapitalize="sentences"
        autoComplete="off"
        maxLength={250}
        aria-label={hint}
        placeholder={hint}
        {...useTyping({ value, onChange })}
        onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && onSubmit?.()}
        className="h-full min-w-0 grow appearance-none bg-transparent text-ink caret-brand outline-none placeholder:text-muted [&::-webkit-search-cancel-button]:hidden"
      />
      {value !== '' && (
        <button type="button" aria-label="Xoá" onClick={clear} className="-mr-8 p-10 text-faint">
          <Icon name="clear" className="size-20" />
        </button>
      )}
    </search>
  )
}

interface SearchFieldButtonProps {
  text: string
  hint: string
  onTap: () => void
}

/** Looks like the field and leads to the page where one types. */
export const SearchFieldButton = ({ text, hint, onTap }: SearchFieldButtonProps) => (
  <button type="button" onClick={onTap} className={`${box} text-left`}>
    <Icon name="search" className="size-20 text-muted" />
    <span className={`min-w-0 grow truncate ${text ? 'text-ink' : 'text-muted'}`}>{text || hint}</span>
  </button>
)

const box = 'flex h-40 w-full min-w-0 items-center gap-8 rounded-8 bg-surface px-12'
