import { useId } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { InvoiceField } from './invoice-cubit'

interface IssueInvoiceFieldProps {
  field: InvoiceField
  isLast: boolean
  isReadOnly: boolean
  onChange: (value: string) => void
}

export function IssueInvoiceField({ field, isLast, isReadOnly, onChange }: IssueInvoiceFieldProps) {
  const { inputType, title, hint, value, errorText, isWrong } = field
  const id = useId()
  const attributes = {
    ...useTyping({ value, onChange }),
    id,
    placeholder: hint,
    readOnly: isReadOnly,
    autoCapitalize: 'none',
    enterKeyHint: isLast ? 'done' : 'next',
    'aria-invalid': isWrong,
    'aria-describedby': isWrong ? `${id}-error` : undefined,
    className: `block w-full rounded-4 border px-16 py-12 leading-20 -outline-offset-2 outline-[#3f81fe] placeholder:text-faint read-only:bg-surface focus:outline-2 ${isWrong ? 'border-[#f47c7b] outline-[#f47c7b]' : 'border-line-strong'}`,
  } as const
  return (
    <div>
      <label htmlFor={id} className="mb-8 block font-bold text-muted">
        {title}
      </label>
      {inputType === 'text_area' ? (
        <textarea {...attributes} rows={2} />
      ) : (
        <input
          {...attributes}
          inputMode={inputType === 'number' ? 'numeric' : inputType === 'email' ? 'email' : 'text'}
        />
      )}
      {isWrong && (
        <p id={`${id}-error`} className="mt-8 flex items-center gap-4 text-12 text-brand">
          <ZVResourceImage image="icon12_error_solid" width={12} height={12} />
          {errorText}
        </p>
      )}
    </div>
  )
}
