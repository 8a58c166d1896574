import { useEffect, useRef } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import type { Field } from '@/common/ui/input/use-typing'
import { parseHtml } from '@/common/ui/media/sanitise-html'
import { after } from '@/platform/time/timer'

interface VoucherCodeFieldProps {
  code: string
  onChange: (code: string) => void
  /** Only for a code that isn't empty. */
  onUse: () => void
  /** HTML */
  error: string
  onFocusChange: (hasFocus: boolean) => void
  /** There is nothing else to do: the cursor waits in it. */
  isFirst: boolean
}

/** Takes a code that the buyer has from elsewhere. */
export function VoucherCodeField({ code, onFocusChange, isFirst, ...props }: VoucherCodeFieldProps) {
  const { onChange, onUse, error } = props
  const field = useRef<Field>(null)
  const wasFirst = useRef(isFirst)
  // The keyboard would disturb the sheet's way in.
  useEffect(() => (wasFirst.current ? after(300, () => field.current?.focus()) : undefined), [])
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault()
        field.current?.blur()
        if (code.trim() !== '') onUse()
      }}
      className="flex shrink-0 items-start gap-8 py-12 text-14"
    >
      <TextField
        value={code}
        onChange={onChange}
        placeholder="Nhập mã ưu đãi"
        autoCapitalize="characters"
        autoComplete="off"
        enterKeyHint="done"
        isClearable
        error={error && (parseHtml(error).textContent ?? '')}
        onFocus={() => onFocusChange(true)}
        onBlur={() => onFocusChange(false)}
        ref={(element) => {
          field.current = element
        }}
        className="min-w-0 grow"
      />
      <UseButton />
    </form>
  )
}

const UseButton = () => (
  <button type="submit" className="h-48 shrink-0 rounded-4 bg-line px-12 font-bold text-body">
    Dùng mã
  </button>
)
