import { type ChangeEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Unsubscribe } from '@/platform/state/signal'

export interface CodeFieldProps {
  value: string
  onChange: (code: string) => void
  /** Gets each code once: when its last digit comes, or by the keyboard's key. */
  onSubmit?: ((code: string) => void) | undefined
  length?: number
  look?: keyof typeof looks
  /** Shows dots in place of the digits. */
  isHidden?: boolean
  /** While a code is being checked. Afterwards, the same code can be submitted again. */
  isDisabled?: boolean
  /** The code was wrong. */
  isWrong?: boolean
  autoFocus?: boolean
  /** What a screen reader calls it. */
  label?: string
  /** Starts to hear of codes that come by SMS, and answers how to stop: see `listenForSms`. Called once. */
  listenForCode?: ((onCode: (code: string) => void) => Unsubscribe) | undefined
  /** A CSS colour for the cell that is typed into and for the filled lines. */
  color?: string
}

/**
 * A code of some digits, one to a cell. A tap on a digit lets the next one take its place; who types on after a full
 * code begins another.
 */
export function CodeField({
  value,
  onChange,
  onSubmit,
  length = 6,
  look = 'lines',
  isHidden = false,
  isDisabled = false,
  isWrong = false,
  autoFocus = true,
  label = 'Mã xác thực',
  listenForCode,
  color = 'var(--color-info)',
}: CodeFieldProps) {
  const input = useRef<HTMLInputElement>(null)
  const [cursor, setCursor] = useState<number>()
  const submitted = useRef<string>(undefined)
  useEffect(() => {
    if (!isDisabled) submitted.current = undefined
  }, [isDisabled])

  const submit = (code: string) => {
    if (code.length < length || submitted.current === code) return
    submitted.current = code
    input.current?.blur()
    onSubmit?.(code)
  }
  const change = (code: string) => {
    submitted.current = undefined
    onChange(code)
    submit(code)
  }
  const type = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const digits = target.value.replace(/\D/g, '')
    // The key that deletes takes the last digit, wherever the cursor is.
    const isShorterByOne = digits.length === value.length - 1
    const isNext = value.length === length && digits.startsWith(value)
    const code = isShorterByOne
      ? value.slice(0, -1)
      : (isNext ? digits.slice(length) : digits).slice(0, length)
    if (code !== value) change(code)
  }

  const fillIn = useEffectEvent((code: string) => {
    if (!isDisabled && code.length === length) change(code)
  })
  const listen = useEffectEvent(() => listenForCode?.((code) => fillIn(code)))
  useEffect(() => listen(), [])

  /** Puts the cursor on a digit, so that the next one replaces it, or behind the last. */
  const select = (place: number) => input.current?.setSelectionRange(place, place + 1)

  const { cell, gap } = looks[look]
  return (
    <div className={`relative mx-auto flex w-fit max-w-full ${gap}`}>
      {Array.from({ length }, (_, place) => {
        const digit = value[place]
        const isNext = place === cursor
        const line = isWrong ? 'var(--color-brand)' : isNext || digit ? color : 'var(--color-line-strong)'
        return (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a digit is known by its place
            key={place}
            aria-hidden="true"
            data-next={isNext || undefined}
            className={`flex min-w-0 items-center justify-center text-24 font-medium ${cell} ${isDisabled ? 'opacity-50' : ''}`}
            style={{ borderColor: line }}
          >
            {digit && isHidden ? <span className="size-10 rounded-full bg-ink" /> : digit}
          </span>
        )
      })}
      <input
        ref={input}
        {...{ autoFocus }}
        type={isHidden ? 'password' : 'text'}
        inputMode="numeric"
        enterKeyHint="done"
        autoComplete={isHidden || length < 4 ? 'off' : 'one-time-code'}
        aria-label={label}
        aria-invalid={isWrong}
        disabled={isDisabled}
        value={value}
        onChange={type}
        onKeyDown={({ key }) => key === 'Enter' && submit(value)}
        onSelect={({ currentTarget: { selectionStart, selectionEnd } }) => {
          const place = selectionStart ?? value.length
          setCursor(place)
          if (place === selectionEnd && place < value.length) select(place)
        }}
        onClick={({ currentTarget, nativeEvent }) =>
          // Behind a wrong code the next digit begins another.
          select(isWrong ? length : Math.floor((nativeEvent.offsetX / currentTarget.clientWidth) * length))
        }
        onBlur={() => setCursor(undefined)}
        className="absolute inset-0 size-full bg-transparent text-16 text-transparent caret-transparent outline-none selection:bg-transparent"
      />
    </div>
  )
}

const looks = {
  lines: { gap: 'gap-8', cell: 'h-42 w-40 border-b-2' },
  boxes: { gap: 'gap-8', cell: 'h-48 w-48 rounded-6 border' },
}
