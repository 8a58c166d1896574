/*
 * Keeps the text of a labelled field in its own state and reports each change to the owner. The
 * initial value is read at mount only; a later one neither replaces the text nor is reported.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { isNotEmpty } from '@/platform/format/empty'
import { BaseInputTextFields } from './base-input-text-fields'

interface InputBoxProps {
  label: string
  errorText?: string | undefined
  /** Reported at once, as if it had been typed. */
  initialValue?: string | undefined
  onChanged: (text: string) => void
}

/** A small labelled field that keeps its text itself. */
export function InputBox({ label, errorText, initialValue = '', onChanged }: InputBoxProps) {
  const [text, setText] = useState(initialValue)
  const reportInitial = useEffectEvent(() => isNotEmpty(initialValue) && onChanged(initialValue))
  // `void` drops the result, since React takes what an effect returns for its cleanup.
  useEffect(() => void reportInitial(), [])

  return (
    <BaseInputTextFields
      isNewDesign
      value={text}
      onChange={(next) => {
        setText(next)
        onChanged(next)
      }}
      textLabel={label}
      errorText={errorText}
      className=""
      labelClassName="mb-8 text-14 text-body"
    />
  )
}
