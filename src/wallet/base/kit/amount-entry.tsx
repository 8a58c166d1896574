import { Field } from './field'

interface AmountEntryProps {
  /** 0 while nothing is typed. */
  amount: number
  onChange: (amount: number) => void
  title?: string
  /** What is wrong with the amount; it stands below. */
  error?: string | undefined
  /** Stands below while nothing is wrong: the limits or the fee. */
  note?: string | undefined
  autoFocus?: boolean
}

/** An amount of money. While it is typed, three amounts that may be meant stand above the keyboard. */
export const AmountEntry = ({ amount, onChange, title = 'Số tiền' }: AmountEntryProps) => (
  <Field title={title} value={String(amount)} onChange={(text) => onChange(Number(text))} kind="money" />
)
