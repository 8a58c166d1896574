import { getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { TextField } from '@/common/ui/input/text-field'
import { emailValidator, phoneValidator, type Validator } from '@/common/ui/input/validators'
import { isNotEmpty } from '@/platform/format/empty'

export interface FormField {
  /** Under which the service takes the text. */
  name: string
  label: string
  hint: string
  /** What the buyer reads about a text that isn't valid; a field without it takes any. */
  error?: string
  /** Any text but a blank one when absent. */
  isValid?: Validator
  kind?: keyof typeof looks
}

/** What was typed, by the names of the fields. */
export type FormTexts = Readonly<Record<string, string>>

interface FormTextFieldProps {
  field: FormField
  texts: FormTexts
  onChange: (texts: FormTexts) => void
}

/** A text field of a `<form>`, which asks it whether it is valid. */
export const FormTextField = ({ field, texts, onChange }: FormTextFieldProps) => {
  const { name, label, hint, error, isValid = isNotEmpty, kind } = field
  return (
    <TextField
      label={label}
      placeholder={hint}
      value={texts[name] ?? ''}
      onChange={(text) => onChange({ ...texts, [name]: text })}
      validate={(text) => (error && !isValid(text) ? error : undefined)}
      {...(kind && looks[kind])}
    />
  )
}

const looks = {
  phone: { inputMode: 'tel', format: (text: string) => text.replace(/\D/g, '').slice(0, 10) },
  email: { inputMode: 'email' },
  long: { rows: 5, maxLength: 1000 },
} as const

/** Whom to answer. */
export const contactFields: readonly FormField[] = [
  {
    name: 'contactName',
    label: 'Họ và tên (*)',
    hint: 'Nhập họ và tên',
    error: 'Họ tên không hợp lệ',
  },
  {
    name: 'contactPhoneNumber',
    label: 'Số điện thoại (*)',
    hint: 'Nhập số điện thoại',
    error: 'Số điện thoại không hợp lệ',
    isValid: (text) => phoneValidator(phonePrefixesOf(getLocalConfig()))(text),
    kind: 'phone',
  },
  {
    name: 'contactEmail',
    label: 'Email (*)',
    hint: 'Nhập email',
    error: 'Email không hợp lệ',
    isValid: emailValidator,
    kind: 'email',
  },
]
