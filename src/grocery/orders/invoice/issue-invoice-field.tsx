/*
 * Draws one field of the invoice form and keeps no text of its own: typing goes out through
 * onChange and comes back in field. The error shows only while isWrong is set, and an unknown
 * inputType becomes one line of plain text.
 */
import { TextField } from '@/common/ui/input/text-field'
import type { InvoiceField } from './invoice-cubit'

interface IssueInvoiceFieldProps {
  field: InvoiceField
  isLast: boolean
  isReadOnly: boolean
  onChange: (value: string) => void
}

export const IssueInvoiceField = ({ field, isLast, isReadOnly, onChange }: IssueInvoiceFieldProps) => (
  <TextField
    label={field.title}
    labelClassName="font-bold text-muted"
    value={field.value}
    onChange={onChange}
    error={field.isWrong ? field.errorText : undefined}
    placeholder={field.hint}
    readOnly={isReadOnly}
    rows={field.inputType === 'text_area' ? 2 : 1}
    inputMode={field.inputType === 'number' ? 'numeric' : field.inputType === 'email' ? 'email' : 'text'}
    autoCapitalize="none"
    enterKeyHint={isLast ? 'done' : 'next'}
  />
)
