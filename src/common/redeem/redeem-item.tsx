import type { ReactNode } from 'react'
import { CodeLabels, CodeTicket, DetailsLink, ExpiryDate } from './code-ticket'
import { formatCurrencyPercent, formatCurrencyToMoney } from './code-values'
import { getCategoryName, type RedeemCode } from './redeem-code'

interface RedeemItemProps {
  code: RedeemCode
  /** Uses the code; without it the ticket has no button. */
  onApply?: () => void
  /** Shows the conditions. */
  onRule?: () => void
  isSelected?: boolean
  isNew?: boolean
}

/** A code as a ticket: what it is worth, where and how long it counts. */
export const RedeemItem = ({ code, onApply, onRule, isSelected = false, isNew = false }: RedeemItemProps) => (
  <CodeTicket
    isSelected={isSelected}
    isNew={isNew}
    stub={onApply && <ApplyButton isDisabled={isSelected} onTap={onApply} />}
  >
    <CodeFacts code={code} details={onRule && <DetailsLink onTap={onRule} />} />
  </CodeTicket>
)

interface ApplyButtonProps {
  /** The code is chosen already. */
  isDisabled: boolean
  onTap: () => void
}

const ApplyButton = ({ isDisabled, onTap }: ApplyButtonProps) => (
  <button
    type="button"
    disabled={isDisabled}
    onClick={onTap}
    className="h-32 w-82 rounded-4 bg-line text-12 font-bold text-body active:brightness-92 disabled:bg-surface disabled:text-faint"
  >
    Dùng ngay
  </button>
)

/** What stands on every code's ticket. The link to its details stands beside the first line. */
export function CodeFacts({ code, details }: { code: RedeemCode; details?: ReactNode }) {
  const category = getCategoryName(code)
  return (
    <>
      {category && (
        <div className="mb-8 flex items-center gap-8">
          <p className="min-w-0 grow truncate text-14 font-bold">{category}</p>
          {details}
        </div>
      )}
      <div className="mb-8 flex gap-8">
        <CodeTitle code={code} />
        {!category && details}
      </div>
      <ExpiryDate {...code} />
      <CodeLabels {...code} />
    </>
  )
}

/** "Hoàn 10% tối đa 50K đơn từ 100K", in the colour of its kind. What the server didn't tell is left out. */
export function CodeTitle({ code }: { code: RedeemCode }) {
  const kind = kindOf(code)
  const { amount, percent, maxVoucherDiscountAmount: most, minOrderAmount: least } = code
  const value =
    code.cashbackType === 'percent'
      ? [percent !== undefined && formatCurrencyPercent(percent), part('tối đa', most)]
      : [amount !== undefined && formatCurrencyToMoney(amount)]
  return (
    <h3 className="line-clamp-2 min-w-0 grow text-16 leading-20 font-bold" style={{ color: kind?.color }}>
      {kind && [kind.word, ...value, part('đơn từ', least)].filter(Boolean).join(' ')}
    </h3>
  )
}

const part = (words: string, amount: number | undefined) =>
  amount !== undefined && `${words} ${formatCurrencyToMoney(amount)}`

/** Nothing for a kind that this version doesn't know. */
export const kindOf = ({ type }: RedeemCode) => kinds.get(type ?? '')

const kinds = new Map([
  ['cashback', { word: 'Hoàn', color: '#112b86', header: '#4259ab' }],
  ['voucher', { word: 'Giảm', color: '#d5600c', header: '#f1893e' }],
  ['freeship', { word: 'Freeship', color: '#0d8183', header: '#14babd' }],
])
