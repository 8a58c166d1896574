/*
 * Lets a buyer type an amount of money or tap a suggested one, and reports either through
 * onChange. The amount lives with the caller and comes back as a prop; only the last typed amount
 * is kept here, to work out the suggestions. An amount below the least one brings up a hint but is
 * reported all the same, so the caller decides what may go on.
 */
import { useId, useState } from 'react'
import { suggestedAmounts } from '@/common/ui/input/suggested-amounts'
import { useTyping } from '@/common/ui/input/use-typing'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'

interface AmountFieldsProps {
  amount: number
  least: number
  onChange: (amount: number) => void
}

/** An amount of money, typed or chosen. */
export function AmountFields({ amount, least, onChange }: AmountFieldsProps) {
  const id = useId()
  // A tap on a suggestion leaves the others where they are.
  const [typed, setTyped] = useState(0)
  const typing = useTyping({
    value: written(amount),
    onChange: (text) => {
      // Typing moves both amounts, a tap on a suggestion only the caller's. After typing 5 and
      // tapping a suggestion, typed is still 5 and the list stays as it was.
      setTyped(amountOf(text))
      onChange(amountOf(text))
    },
    format: (text) => written(amountOf(text)),
  })
  // Both are reset, or the suggestions would still follow the digits that were removed.
  const clear = () => {
    setTyped(0)
    onChange(0)
  }
  return (
    <div>
      <label htmlFor={id} className="mb-8 block text-body">
        Số tiền
      </label>
      <div className="flex h-48 items-center rounded-4 border border-line-strong px-12 focus-within:border-info">
        <input
          {...typing}
          id={id}
          inputMode="numeric"
          placeholder="Nhập số tiền"
          maxLength={15}
          className="min-w-0 grow bg-transparent text-16 font-bold outline-none placeholder:text-14 placeholder:font-normal"
        />
        {amount > 0 && (
          <button type="button" aria-label="Xoá số tiền" onClick={clear} className="-m-8 p-8">
            <Icon name="clear" className="size-20 text-muted" />
          </button>
        )}
      </div>
      {amount > 0 && amount < least && (
        <p role="status" className="mt-8 flex items-center gap-4 text-12 text-brand">
          <StatusIcon status="error" size={12} />
          Nạp tối thiểu {formatCurrencyD(least)} bạn nhé.
        </p>
      )}
      <ul className="mt-12 grid grid-cols-3 gap-12">
        {suggestedAmounts(typed).map((suggested) => (
          <li key={suggested}>
            <button
              type="button"
              aria-pressed={suggested === amount}
              onClick={() => onChange(suggested)}
              className="h-40 w-full rounded-4 border border-transparent bg-surface font-bold aria-pressed:border-info aria-pressed:bg-info-tint aria-pressed:text-info"
            >
              {formatCurrencyD(suggested)}
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}

// Without the sign for the currency: it would stand in the way of the key that deletes.
const written = (amount: number): string => (amount === 0 ? '' : formatCurrencyD(amount).slice(0, -1))

/**
 * Keeps only the digits: 50.000 and 50,000 both give 50000, and an empty field gives 0, as
 * Number('') does. The 15 characters that can be typed hold at most 15 digits, which a number
 * still represents exactly.
 */
const amountOf = (text: string): number => Number(text.replace(/\D/g, ''))
