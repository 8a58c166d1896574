import { useEffect, useEffectEvent } from 'react'
import { listenForSms } from './listen-for-sms'
import { useTyping } from './use-typing'

interface PinEntryTextFieldProps {
  value: string
  onChange: (text: string) => void
  /** Gets every code that has become complete. */
  onSubmit: (code: string) => void
  /** Who sends the code by SMS; the phone then offers to fill it in. */
  senderPhoneNumber: string
  fields?: number
  /** Takes more out of the code than separators. */
  format?: (text: string) => string
  isDisable?: boolean
  /** Look of the digits. */
  className?: string
}

/** A code of some digits on underlines, filled in by hand or from the SMS that brings it. */
export function PinEntryTextField({
  value,
  onChange,
  onSubmit,
  senderPhoneNumber,
  fields = 6,
  format = (text) => text,
  isDisable = false,
  className = 'text-28 font-bold',
}: PinEntryTextFieldProps) {
  // Separators go first: a pasted "123-456" keeps all its digits.
  const clean = (text: string) => format(text.replace(/[/\\., -]/g, '').slice(0, fields))
  const change = (code: string) => {
    onChange(code)
    if (code.length === fields) onSubmit(code)
  }

  const fillIn = useEffectEvent((code: string) => isDisable || change(clean(code)))
  useEffect(() => listenForSms(senderPhoneNumber, fillIn), [senderPhoneNumber])

  return (
    <div className="relative mx-auto flex w-fit">
      {Array.from({ length: fields }, (_, index) => {
        const color = isDisable
          ? 'bg-[#cecece]/56'
          : index === value.length
            ? 'bg-[#4a90e2]'
            : 'bg-utility-ink'
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a digit is known by its place
          <span key={index} aria-hidden="true" className="flex flex-col gap-8 px-5 text-center">
            <span
              className={`h-[1.2em] ${className} ${isDisable ? 'text-[#cecece]/56' : 'text-utility-ink'}`}
            >
              {value[index]}
            </span>
            <span className={`h-[1.5px] w-30 ${color}`} />
          </span>
        )
      })}
      <input
        {...useTyping({ value, onChange: change, format: clean })}
        {...{ autoFocus: true }}
        aria-label="Mã xác thực"
        inputMode="numeric"
        autoComplete="one-time-code"
        disabled={isDisable}
        className="absolute inset-0 size-full bg-transparent text-16 text-transparent caret-transparent outline-none select-none"
      />
    </div>
  )
}
