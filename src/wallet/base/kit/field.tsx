import { type ReactNode, useEffect, useId, useRef, useState } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { Icon } from '@/common/ui/media/icon'
import { after } from '@/platform/time/timer'
import { type FieldKind, kinds } from './field-kinds'

export interface FieldProps {
  title: string
  /** As it is kept: amounts and cards are digits only, however they are shown. */
  value: string
  onChange: (text: string) => void
  kind?: FieldKind
  placeholder?: string
  /** The most characters of the value. */
  maxLength?: number
  /** What is wrong with a text, or nothing. It takes the title's place once nobody has typed for two seconds. */
  validate?: (text: string) => string | undefined
  /** What is wrong by the service's word; it shows at once. */
  error?: string | undefined
  before?: ReactNode
  /** In place of the cross that empties it. */
  after?: ReactNode
  /** The line below is there without the cursor, too. */
  hasLine?: boolean
  keyboard?: 'text' | 'numeric' | 'tel' | 'email'
  /** What the keyboard's key does. */
  onEnter?: () => void
  onFocusChanged?: (isFocused: boolean) => void
  autoFocus?: boolean
  className?: string
}

/** The text field of the wallet's forms: its title, what is typed, and a line that follows the cursor. */
export function Field({
  title,
  value,
  onChange,
  kind = 'text',
  placeholder,
  maxLength = 10_000,
  validate,
  error: ownError,
  before,
  after: end,
  hasLine = true,
  keyboard,
  onEnter,
  onFocusChanged,
  autoFocus = false,
  className = 'px-16',
}: FieldProps) {
  const id = useId()
  const input = useRef<HTMLInputElement>(null)
  const { keep, write, inputMode } = kinds[kind]
  const checked = useSettled(value)
  const error = ownError || (validate && checked === value && validate(value)) || undefined
  const kept = (text: string) => keep(text).slice(0, maxLength)
  const typing = useTyping({
    value: write(value),
    onChange: (text) => onChange(kept(text)),
    format: (text) => write(kept(text)),
  })
  return (
    <div className={className}>
      <TitleLine htmlFor={id} title={title} error={error} errorId={`${id}-error`} />
      <div className={`group mt-4 flex min-h-38 items-center pb-4 ${lineOf(hasLine)}`}>
        {before && <span className="mr-12 shrink-0">{before}</span>}
        <input
          {...typing}
          {...{ autoFocus, placeholder }}
          ref={input}
          id={id}
          aria-label={title}
          aria-invalid={error !== undefined}
          aria-describedby={error && `${id}-error`}
          inputMode={keyboard ?? inputMode}
          enterKeyHint="done"
          autoComplete="off"
          autoCorrect="off"
          spellCheck={false}
          onKeyDown={({ key, nativeEvent: { isComposing } }) => {
            if (key !== 'Enter' || isComposing) return
            input.current?.blur()
            onEnter?.()
          }}
          onFocus={() => onFocusChanged?.(true)}
          onBlur={() => onFocusChanged?.(false)}
          className="min-w-0 grow bg-transparent font-bold caret-wallet outline-none placeholder:font-normal placeholder:text-ink/30"
        />
        {end ??
          (value !== '' && (
            <button
              type="button"
              aria-label={`Xoá ${title}`}
              // The keyboard stays.
              onMouseDown={(event) => event.preventDefault()}
              onClick={() => onChange('')}
              className="invisible -my-10 -mr-10 p-10 text-faint group-focus-within:visible"
            >
              <Icon name="clear" className="size-20" />
            </button>
          ))}
      </div>
    </div>
  )
}

/** The last text that nobody has changed for two seconds; nothing until somebody has typed. */
function useSettled(text: string): string | undefined {
  const first = useRef<string | undefined>(text)
  const [settled, setSettled] = useState<string>()
  useEffect(() => {
    if (text === first.current) return
    first.current = undefined
    return after(2000, () => setSettled(text))
  }, [text])
  return settled
}

interface FixedFieldProps {
  title: string
  value: ReactNode
  /** Stands behind the value: "VCB - 0123". */
  subValue?: ReactNode
  before?: ReactNode
  after?: ReactNode
  /** Opens a choice. */
  onTap?: () => void
  /** Stands in place of a value that is still to be chosen. */
  placeholder?: string
  error?: string | undefined
  hasLine?: boolean
  className?: string
}

/** A field that isn't typed into: it shows a value, or opens a choice. */
export function FixedField({
  title,
  value,
  subValue,
  before,
  after: end,
  onTap,
  placeholder,
  error,
  hasLine = true,
  className = 'px-16',
}: FixedFieldProps) {
  const id = useId()
  const isEmpty = value === undefined || value === ''
  const content = (
    <>
      {before && <span className="mr-12 shrink-0">{before}</span>}
      <span id={`${id}-value`} className={`min-w-0 grow text-14 ${isEmpty ? 'text-ink/30' : 'font-bold'}`}>
        {isEmpty ? placeholder : value}
        {subValue && <span className="font-normal"> - {subValue}</span>}
      </span>
      {end}
    </>
  )
  const look = `mt-4 flex min-h-38 w-full items-center pb-4 text-left ${lineOf(hasLine)}`
  return (
    <div className={className}>
      <TitleLine id={id} title={title} error={error} errorId={`${id}-error`} />
      {onTap ? (
        <button type="button" aria-labelledby={`${id} ${id}-value`} onClick={onTap} className={look}>
          {content}
        </button>
      ) : (
        <div className={look}>{content}</div>
      )}
    </div>
  )
}

interface TitleLineProps {
  id?: string
  htmlFor?: string
  title: string
  error: string | undefined
  errorId: string
}

/** What is wrong takes the title's place. */
const TitleLine = ({ id, htmlFor, title, error, errorId }: TitleLineProps) => (
  <label id={id} htmlFor={htmlFor} className="flex min-h-36 items-end pt-8 text-14 text-ink/80">
    {error ? (
      <span id={errorId} role="alert" className="text-error">
        {error}
      </span>
    ) : (
      title
    )}
  </label>
)

const lineOf = (hasLine: boolean) =>
  `border-b focus-within:border-wallet ${hasLine ? 'border-line' : 'border-transparent'}`
