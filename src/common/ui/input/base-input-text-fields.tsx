import { type InputHTMLAttributes, type ReactNode, useId } from 'react'
import { isNotEmpty } from '@/platform/format/empty'
import { type Field, useTyping } from './use-typing'

type Attributes =
  | 'inputMode'
  | 'type'
  | 'placeholder'
  | 'maxLength'
  | 'readOnly'
  | 'disabled'
  | 'autoFocus'
  | 'autoCapitalize'

export interface BaseInputTextFieldsProps
  extends Pick<InputHTMLAttributes<Field>, Attributes | 'onClick' | 'onInvalid'> {
  value: string
  /** Hears every change. */
  onChange?: ((text: string) => void) | undefined
  /** Takes out of a text what may not be in it. */
  format?: ((text: string) => string) | undefined
  textLabel?: string | undefined
  /** Stands below and turns the frame red. */
  errorText?: string | undefined
  /** `Infinity` lets the field grow with its text. */
  maxLines?: number
  prefixIcon?: ReactNode
  /** Only there while the field holds a text. */
  suffixIcon?: ReactNode
  alwaysShowSuffixIcon?: boolean
  /** A white box below its label; else an underlined text whose label moves out of its way. */
  isNewDesign?: boolean
  /** The height of the field itself. */
  maxHeight?: number | undefined
  /** The margins around it. */
  className?: string
  labelClassName?: string
  textClassName?: string
  ref?: ((field: Field | null) => void) | undefined
}

/** A text field with its label and its error. */
export function BaseInputTextFields({
  value,
  onChange,
  format,
  textLabel,
  errorText,
  maxLines = 1,
  prefixIcon,
  suffixIcon,
  alwaysShowSuffixIcon = false,
  isNewDesign = false,
  maxHeight,
  className = 'mt-16',
  labelClassName = 'mb-6 text-12 font-bold text-[#4a4a4a]',
  textClassName = 'text-14 text-muted',
  ref,
  ...attributes
}: BaseInputTextFieldsProps) {
  const id = useId()
  const hasLabel = isNotEmpty(textLabel)
  const hasError = isNotEmpty(errorText)
  const padding = isNewDesign ? 'py-12' : hasLabel ? 'pt-18 pb-6' : 'pb-6'
  const isGrowing = maxLines === Number.POSITIVE_INFINITY
  const field = {
    ...attributes,
    ...useTyping({ value, onChange, format }),
    id,
    // The label inside has to know whether the field is empty.
    placeholder: isNewDesign ? attributes.placeholder : ' ',
    'aria-invalid': hasError,
    'aria-describedby': hasError ? `${id}-error` : undefined,
    className: `peer min-w-0 grow bg-transparent caret-[#9e9e9e] outline-none resize-none placeholder:text-[#9b9b9b] ${isGrowing ? 'field-sizing-content' : ''} ${padding} ${textClassName}`,
  }
  const frame = isNewDesign
    ? `rounded-4 border bg-white px-16 ${hasError ? 'border-primary' : 'border-line-strong'}`
    : 'border-b-[0.5px] border-[#9e9e9e]'

  return (
    <div className={className}>
      {isNewDesign && hasLabel && (
        <label htmlFor={id} className={`block ${labelClassName}`}>
          {textLabel}
        </label>
      )}
      <div className={`relative flex items-center gap-8 ${frame}`} style={{ height: maxHeight }}>
        {prefixIcon}
        {maxLines === 1 ? (
          <input ref={ref} {...field} />
        ) : (
          <textarea ref={ref} {...field} rows={isGrowing ? value.split('\n').length : maxLines} />
        )}
        {!isNewDesign && hasLabel && (
          <label htmlFor={id} className={movingLabel}>
            {textLabel}
          </label>
        )}
        {(alwaysShowSuffixIcon || value !== '') && suffixIcon}
      </div>
      {hasError && (
        <p id={`${id}-error`} className="mt-8 text-12 text-primary">
          {errorText}
        </p>
      )}
    </div>
  )
}

const movingLabel =
  'pointer-events-none absolute top-18 left-0 origin-top-left text-14 text-[#9b9b9b] transition-transform duration-150 peer-focus:-translate-y-18 peer-focus:scale-75 peer-not-placeholder-shown:-translate-y-18 peer-not-placeholder-shown:scale-75'
