import { type ReactNode, use, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { suggestedAmounts } from '@/common/ui/input/suggested-amounts'
import { visibleHeight } from '@/platform/device/visible-height'
import { formatCurrency } from '@/platform/format/money'
import { after } from '@/platform/time/timer'
import { AboveKeyboard } from './above-keyboard'
import { Field } from './field'

interface AmountEntryProps {
  /** 0 while nothing is typed. */
  amount: number
  onChange: (amount: number) => void
  title?: string
  /** What is wrong with the amount; it stands below. */
  error?: ReactNode
  /** Stands below while nothing is wrong: the limits or the fee. */
  note?: string | undefined
  autoFocus?: boolean
}

/** An amount of money. While it is typed, three amounts that may be meant stand above the keyboard. */
export function AmountEntry({
  amount,
  onChange,
  title = 'Số tiền',
  error,
  note,
  autoFocus = false,
}: AmountEntryProps) {
  const [isFocused, setIsFocused] = useState(false)
  const hasSuggestions = useLinger(isFocused)
  const place = use(AboveKeyboard)
  const suggestions = <Suggestions amount={amount} onChoose={onChange} />
  return (
    <div>
      <Field
        title={title}
        kind="money"
        value={amount === 0 ? '' : String(amount)}
        onChange={(digits) => onChange(Number(digits))}
        maxLength={12}
        placeholder="0"
        before={<span className="text-16 text-muted">đ</span>}
        autoFocus={autoFocus}
        onFocusChanged={setIsFocused}
      />
      <p role="status" className={`min-h-30 px-16 pt-8 text-12 ${error ? 'text-error' : 'text-muted'}`}>
        {error || note}
      </p>
      {hasSuggestions && (place ? createPortal(suggestions, place) : suggestions)}
    </div>
  )
}

/** True a while longer: a button that the cursor's leaving moved away would miss the very tap that took the cursor. */
function useLinger(isOn: boolean): boolean {
  const [isStillOn, setIsStillOn] = useState(isOn)
  useEffect(() => after(isOn ? 0 : 300, () => setIsStillOn(isOn)), [isOn])
  return isOn || isStillOn
}

interface SuggestionsProps {
  amount: number
  onChoose: (amount: number) => void
}

function Suggestions({ amount, onChoose }: SuggestionsProps) {
  const [typed, setTyped] = useState(amount)
  const [chosen, setChosen] = useState<number>()
  // They change in a pause, and stay when one of them is tapped.
  useEffect(() => {
    if (amount !== chosen) return after(500, () => setTyped(amount))
  }, [amount, chosen])
  const isOpen = useKeyboardIsOpen()
  if (!isOpen) return
  return (
    <ul className="flex h-60 items-center justify-between gap-8 overflow-x-auto bg-[#d5d8dd] px-12">
      {(typed === 0 ? usualAmounts : suggestedAmounts(typed)).map((suggested) => (
        <li key={suggested}>
          <button
            type="button"
            // The keyboard stays.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => {
              setChosen(suggested)
              onChoose(suggested)
            }}
            className="h-34 w-110 rounded-20 bg-[#f8f8f8] text-14"
          >
            {formatCurrency(suggested)}
          </button>
        </li>
      ))}
    </ul>
  )
}

const usualAmounts = [200_000, 500_000, 1_000_000]

/**
 * For a field that has the cursor: false from when the keyboard is put away, which leaves the cursor there, until it
 * comes again.
 */
function useKeyboardIsOpen(): boolean {
  const [isOpen, setIsOpen] = useState(true)
  useEffect(() => {
    const viewport = window.visualViewport
    if (!viewport) return
    let last = visibleHeight(viewport)
    const measure = () => {
      const grown = visibleHeight(viewport) - last
      // A keyboard may also change its height a little.
      if (Math.abs(grown) < 100) return
      last += grown
      setIsOpen(grown < 0)
    }
    viewport.addEventListener('resize', measure)
    return () => viewport.removeEventListener('resize', measure)
  }, [])
  return isOpen
}
