import { type InputHTMLAttributes, type KeyboardEvent, type ReactNode, useId, useState } from 'react'
import { StatusIcon } from '../kit/status-icon'
import { Icon } from '../media/icon'
import { type Field, useTyping } from './use-typing'

type Attributes =
  | 'type'
  | 'inputMode'
  | 'enterKeyHint'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoFocus'
  | 'placeholder'
  | 'maxLength'
  | 'readOnly'
  | 'disabled'
  | 'onClick'
  | 'onFocus'
  | 'onBlur'

export interface TextFieldProps extends Pick<InputHTMLAttributes<Field>, Attributes> {
  value: string
  /** Hears every change. */
  onChange?: ((text: string) => void) | undefined
  /** Takes out of a text what may not be in it. */
  format?: ((text: string) => string) | undefined
  /** Stands above it. */
  label?: string | undefined
  /** What is wrong: it stands below and turns the frame red. */
  error?: string | undefined
  /**
   * What is wrong with a text, or nothing. The `<form>` around the field asks when it is submitted, or by
   * `checkValidity()`, and isn't submitted with a wrong text; the error goes when the text changes.
   */
  validate?: ((text: string) => string | undefined) | undefined
  /** More than one for longer texts; 'auto' grows with the text. */
  rows?: number | 'auto'
  /** Offers a cross that empties it. */
  isClearable?: boolean
  before?: ReactNode
  after?: ReactNode
  /** Where it stands. */
  className?: string
  labelClassName?: string
  ref?: ((field: Field | null) => void) | undefined
}

/** The text field of all forms: its label, its frame and its error. */
export function TextField({
  value,
  onChange,
  format,
  label,
  error: ownError,
  validate,
  rows = 1,
  isClearable = false,
  before,
  after,
  className = '',
  labelClassName = 'text-body',
  ref,
  ...attributes
}: TextFieldProps) {
  const id = useId()
  const [refused, setRefused] = useState<string>()
  const fault = validate?.(value)
  const error = ownError?.trim() || (refused === value && fault)
  const { readOnly = false, disabled = false, onClick } = attributes
  // One that opens a choice when it is tapped looks like any other.
  const isFixed = disabled || (readOnly && !onClick)
  const canClear = isClearable && value !== '' && !isFixed
  const opensChoice = readOnly && !disabled && onClick !== undefined

  const field = {
    ...attributes,
    // Forms skip what is read-only. A text that nobody changes and a missing keyboard come to the same.
    ...(validate && readOnly && ({ readOnly: false, 'aria-readonly': true, inputMode: 'none' } as const)),
    ...useTyping({ value, onChange: readOnly ? undefined : onChange, format }),
    ...(opensChoice && { 'aria-haspopup': 'dialog' as const, onKeyDown: clickByKey }),
    id,
    ref: (element: Field | null) => {
      element?.setCustomValidity(fault ?? '')
      if (element && rows === 'auto') growWithText(element)
      ref?.(element)
    },
    onInvalid: (event: { preventDefault: () => void }) => {
      event.preventDefault()
      setRefused(value)
    },
    'aria-invalid': Boolean(error),
    'aria-describedby': error ? `${id}-error` : undefined,
    className: `min-w-0 grow resize-none bg-transparent py-13 leading-20 outline-none placeholder:text-faint ${rows === 'auto' ? 'field-sizing-content' : ''}`,
  }
  return (
    <div className={className}>
      {label && (
        <label htmlFor={id} className={`mb-8 block ${labelClassName}`}>
          {label}
        </label>
      )}
      <div
        className={`flex items-center gap-8 rounded-4 border px-16 -outline-offset-2 focus-within:outline-2 ${error ? 'border-brand-line bg-brand-tint outline-brand-line' : `border-line-strong outline-focus ${isFixed ? 'bg-surface' : 'bg-white'}`}`}
      >
        {before}
        {rows === 1 ? <input {...field} /> : <textarea {...field} rows={rows === 'auto' ? 1 : rows} />}
        {canClear && (
          <button
            type="button"
            aria-label={`Xoá ${label ?? ''}`.trim()}
            onClick={() => onChange?.('')}
            className="-m-10 p-10 text-faint"
          >
            <Icon name="clear" className="size-20" />
          </button>
        )}
        {after}
      </div>
      {error && (
        <p
          id={`${id}-error`}
          role="alert"
          className="mt-8 flex items-center gap-4 text-12 font-medium text-brand"
        >
          <StatusIcon status="error" size={12} />
          {error}
        </p>
      )}
    </div>
  )
}

/** Opens a field's choice as a tap does. Enter would submit the form around it, and Space type nothing. */
function clickByKey(event: KeyboardEvent<Field>): void {
  if (!['Enter', ' ', 'ArrowDown'].includes(event.key)) return
  event.preventDefault()
  event.currentTarget.click()
}

/** For phones without `field-sizing`: iOS has it since 26.2, Chromium since 123. */
function growWithText(field: Field): void {
  const frame = field.parentElement
  if (!frame || CSS.supports('field-sizing', 'content')) return
  // iOS would scroll a page that becomes shorter, if only while this is measured.
  frame.style.minHeight = `${frame.offsetHeight}px`
  field.style.height = 'auto'
  // Nothing can be measured where the page isn't shown.
  if (field.scrollHeight > 0) field.style.height = `${field.scrollHeight}px`
  frame.style.minHeight = ''
}
