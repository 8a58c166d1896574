import { useState } from 'react'
import { BaseInputTextFields, type BaseInputTextFieldsProps } from './base-input-text-fields'

interface CustomTextFormFieldProps
  extends Omit<BaseInputTextFieldsProps, 'errorText' | 'isNewDesign' | 'onInvalid' | 'ref'> {
  /** What is wrong with a text, or nothing. */
  validator?: ((text: string) => string | undefined) | undefined
}

/**
 * A text field that the `<form>` around it validates: when it is submitted, or by `checkValidity()`. A form with a
 * wrong text isn't submitted; the error goes when the text changes.
 */
export function CustomTextFormField({ validator, readOnly = false, ...props }: CustomTextFormFieldProps) {
  const [refused, setRefused] = useState<string>()
  const error = validator?.(props.value) ?? ''
  return (
    <BaseInputTextFields
      {...props}
      // Forms skip what is read-only. A text that nobody changes and a missing keyboard come to the same.
      {...(readOnly && { onChange: undefined, inputMode: 'none' })}
      ref={(field) => field?.setCustomValidity(error)}
      isNewDesign
      errorText={refused === props.value ? error : undefined}
      onInvalid={(event) => {
        event.preventDefault()
        setRefused(props.value)
      }}
    />
  )
}
