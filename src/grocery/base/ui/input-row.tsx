import { useId, useState } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

export type InputKind = 'text' | 'phone'

interface InputProps {
  label: string
  value: string
  /** What may stand in it: something, or a Vietnamese phone number. */
  kind?: InputKind
  /** Stands below a wrong text. */
  errorText: string
  onChange: (text: string) => void
  showClearButton?: boolean
}

/** A labelled field of one line. It says what is wrong as soon as the buyer has typed, or with a wrong text from before. */
export function InputRow({
  label,
  value,
  kind = 'text',
  errorText,
  onChange,
  showClearButton = false,
}: InputProps) {
  const id = useId()
  const [isTouched, setIsTouched] = useState(value !== '')
  const change = (text: string) => {
    setIsTouched(true)
    onChange(text)
  }
  const isWrong = isTouched && !isValidInput(value, kind)
  const look = isWrong
    ? 'border-[#f47c7b] bg-brand-tint outline-[#f47c7b]'
    : 'border-line-strong bg-white outline-[#3f81fe]'
  return (
    <div>
      <label htmlFor={id} className="mb-8 block text-body">
        {label}
      </label>
      <div
        className={`flex h-48 items-center rounded-4 border px-16 -outline-offset-2 focus-within:outline-2 ${look}`}
      >
        <input
          {...useTyping({ value, onChange: change })}
          id={id}
          inputMode={kind === 'phone' ? 'tel' : 'text'}
          maxLength={50}
          aria-invalid={isWrong}
          aria-describedby={isWrong ? `${id}-error` : undefined}
          className="min-w-0 grow bg-transparent outline-none"
        />
        {showClearButton && value !== '' && (
          <button type="button" aria-label={`Xoá ${label}`} onClick={() => change('')} className="-m-8 p-8">
            <ZVResourceImage image="icon24_clear" width={24} height={24} />
          </button>
        )}
      </div>
      {isWrong && errorText && (
        <p id={`${id}-error`} className="mt-8 flex items-center gap-4 text-12 font-medium text-brand">
          <ZVResourceImage
            image="icon12_alert_circle_solid_default"
            width={12}
            height={12}
            iconColor="currentColor"
          />
          {errorText}
        </p>
      )}
    </div>
  )
}

export const isValidInput = (text: string, kind: InputKind = 'text'): boolean =>
  kind === 'phone' ? /^0\d{9}$/.test(text) : text !== ''
