import { type ReactNode, useState } from 'react'
import { formatCurrencyD } from '@/platform/format/money'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { Field } from '../../base/kit/field'
import { suggestedWithdrawals } from './amount-rules'

interface AmountFieldProps {
  /** 0 while nothing is typed. */
  amount: number
  onChange: (amount: number) => void
  /** What is wrong with the amount. */
  error?: ReactNode
}

/** The amount to withdraw. While it is typed, four that may be meant stand below. */
export function AmountField({ amount, onChange, error }: AmountFieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <div>
      <Field
        title="Số tiền"
        kind="money"
        value={amount === 0 ? '' : String(amount)}
        onChange={(digits) => onChange(Number(digits))}
        maxLength={12}
        placeholder="Nhập số tiền cần rút"
        onFocusChanged={setIsFocused}
        before={<span className="text-16 text-muted">đ</span>}
      />
      {error && (
        <p role="alert" className="px-16 pt-8 text-12 text-error">
          {error}
        </p>
      )}
      <div className="grid h-48 grid-cols-[repeat(4,minmax(max-content,1fr))] items-center gap-8 px-16">
        {isFocused &&
          suggestedWithdrawals(amount).map((suggested, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a suggestion is its place
            <Suggestion key={place} amount={suggested} onChoose={onChange} />
          ))}
      </div>
    </div>
  )
}

interface SuggestionProps {
  /** None leaves its place empty. */
  amount: number | undefined
  onChoose: (amount: number) => void
}

const Suggestion = ({ amount, onChoose }: SuggestionProps) =>
  amount === undefined ? (
    <span />
  ) : (
    <button
      type="button"
      // With the cursor gone from the field, it would be gone before the tap has ended.
      onMouseDown={(event) => event.preventDefault()}
      onClick={() => {
        onChoose(amount)
        hideKeyboard()
      }}
      className="h-28 rounded-full bg-wallet-tint px-4 text-12 text-wallet"
    >
      {formatCurrencyD(amount)}
    </button>
  )
