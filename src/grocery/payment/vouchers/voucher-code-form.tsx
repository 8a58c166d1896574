/*
 * Keeps the typed code in its own state, while the error belongs to the owner and comes in as a
 * prop. Typing and the clear button go through the same `change`, which tells the owner when the
 * field has become empty. Submitting hands the code over and leaves it in the field, so that a
 * refused one can be corrected.
 */
import { useId, useState } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface VoucherCodeFormProps {
  /** Why the last code doesn't do. */
  error: string
  /**
   * Lets the owner take the error away. Editing a code without emptying the field doesn't call it,
   * so the old error stays until the next answer.
   */
  onCleared: () => void
  onSubmit: (code: string) => void
}

/** Takes a code that the buyer has from elsewhere. */
export function VoucherCodeForm({ error, onCleared, onSubmit }: VoucherCodeFormProps) {
  // Ties the error text to the field for screen readers, and stays unique if the form is on the
  // page twice.
  const id = useId()
  const [code, setCode] = useState('')
  const change = (next: string) => {
    setCode(next)
    // Looks at `next`, since `code` still holds the old text until the next render.
    if (next === '') onCleared()
  }
  // A typed 'hethan' becomes 'HETHAN' here. `autoCapitalize` below is no substitute: it is a hint
  // to on-screen keyboards.
  const typing = useTyping({ value: code, onChange: change, format: (text) => text.toUpperCase() })
  const look = error
    ? 'border-brand-line bg-brand-tint outline-brand-line'
    : 'border-line-strong bg-white outline-focus'
  return (
    <div className="flex shrink-0 gap-8 px-16 pt-16">
      <div className="min-w-0 grow">
        <div
          className={`flex h-40 items-center rounded-4 border pr-8 pl-12 -outline-offset-2 focus-within:outline-2 ${look}`}
        >
          <input
            {...typing}
            aria-label="Mã ưu đãi"
            placeholder="Nhập mã ưu đãi"
            maxLength={50}
            autoCapitalize="characters"
            autoComplete="off"
            aria-invalid={error !== ''}
            aria-describedby={error ? id : undefined}
            className="min-w-0 grow bg-transparent leading-18 outline-none placeholder:text-faint"
          />
          {code !== '' && (
            <button
              type="button"
              aria-label="Xoá mã"
              onClick={() => change('')}
              className="relative flex size-24 items-center justify-center after:absolute after:-inset-8"
            >
              <ZVResourceImage image="icon24_clear" width={16} height={16} />
            </button>
          )}
        </div>
        {error && (
          <p id={id} role="alert" className="mt-8 flex items-center gap-4 text-12 font-medium text-brand">
            <ZVResourceImage image="icon12_alert_circle_solid_default" width={12} height={12} />
            {error}
          </p>
        )}
      </div>
      <MediumButton
        style={code === '' ? 'Disable' : 'Secondary'}
        label="Dùng mã"
        onTap={() => onSubmit(code)}
      />
    </div>
  )
}
