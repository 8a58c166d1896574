import { useEffect, useRef } from 'react'
import { useTyping } from '@/common/ui/input/use-typing'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { after } from '@/platform/time/timer'

interface AmountFieldProps {
  amount: number
  minAmount: number
  maxAmount: number
  isValid: boolean
  isFocused: boolean
  onFocusChanged: (isFocused: boolean) => void
  onChange: (amount: number) => void
}

/** An amount of money in large digits. What is wrong with it is said quietly until the buyer leaves the field. */
export function AmountField({
  amount,
  minAmount,
  maxAmount,
  isValid,
  isFocused,
  onFocusChanged,
  onChange,
}: AmountFieldProps) {
  const input = useRef<HTMLInputElement>(null)
  // Once the page stands: the keyboard would push it about.
  useEffect(() => after(300, () => input.current?.focus()), [])
  const typing = useTyping({
    value: formatCurrency(amount),
    onChange: (text) => onChange(amountOf(text)),
    format: (text) => formatCurrency(amountOf(text)),
  })
  const isWrong = !isValid && !isFocused
  const line = isFocused ? 'border-info' : isWrong ? 'border-brand' : 'border-line-strong'
  const hint =
    amount > maxAmount
      ? `Nạp tối đa ${formatCurrencyD(maxAmount)} bạn nhé`
      : `Nạp tối thiểu ${formatCurrencyD(minAmount)} bạn nhé`
  return (
    <div className="py-24">
      <div className={`relative flex h-48 items-center justify-center border-b ${line}`}>
        <input
          {...typing}
          ref={input}
          aria-label="Số tiền"
          aria-invalid={isWrong}
          inputMode="numeric"
          // One digit too many shows what is the most.
          maxLength={formatCurrency(maxAmount).length + 1}
          onFocus={() => onFocusChanged(true)}
          onBlur={() => onFocusChanged(false)}
          className="min-w-0 bg-transparent text-right text-32 font-bold outline-none"
          style={{ width: `${typing.value.length + 0.5}ch` }}
        />
        <span aria-hidden="true" className="pl-4 text-24 font-medium text-muted">
          ₫
        </span>
        {amount > 0 && (
          <button
            type="button"
            aria-label="Xoá số tiền"
            onClick={() => {
              onChange(0)
              input.current?.focus()
            }}
            className="absolute right-0 p-12"
          >
            <ZVResourceImage image="icon24_clear" width={24} height={24} />
          </button>
        )}
      </div>
      <p
        role="status"
        className={`mt-8 flex h-16 items-center justify-center gap-4 text-12 ${isWrong ? 'text-brand' : 'text-muted'}`}
      >
        {!isValid && (
          <>
            <StatusIcon
              status={isWrong ? 'error' : 'information'}
              size={12}
              {...(!isWrong && { color: 'var(--color-muted)' })}
            />
            {hint}
          </>
        )}
      </p>
    </div>
  )
}

const amountOf = (text: string): number => Number(text.replace(/\D/g, ''))
