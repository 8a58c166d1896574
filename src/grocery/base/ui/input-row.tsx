import { useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'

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

/** A field that says what is wrong as soon as the buyer has typed, or with a wrong text from before. */
export function InputRow({
  label,
  value,
  kind = 'text',
  errorText,
  onChange,
  showClearButton = false,
}: InputProps) {
  const [isTouched, setIsTouched] = useState(value !== '')
  return (
    <TextField
      label={label}
      value={value}
      inputMode={kind === 'phone' ? 'tel' : 'text'}
      maxLength={50}
      error={isTouched && !isValidInput(value, kind) ? errorText : undefined}
      isClearable={showClearButton}
      onChange={(text) => {
        setIsTouched(true)
        onChange(text)
      }}
    />
  )
}

export const isValidInput = (text: string, kind: InputKind = 'text'): boolean =>
  kind === 'phone' ? /^0\d{9}$/.test(text) : text !== ''
