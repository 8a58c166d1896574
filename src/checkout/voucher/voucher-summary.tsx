/*
 * Shows below the lists what the vouchers save and what remains to be paid. The savings come from
 * the info it is given, the totals straight from the checkout's state, so both move with each
 * answer of the service. The vouchers are already applied when they show up here; the button only
 * calls onApply, which the page uses to close the sheet. Whether the details are unfolded is the
 * only state of its own.
 */
import { type ReactNode, useState } from 'react'
import { checkout } from '@/checkout/base/checkout-session'
import type { VoucherInfo } from '@/checkout/base/vouchers'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { formatAmountText, formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { savingsOf } from './savings'

interface VoucherSummaryProps {
  info: VoucherInfo
  onApply: () => void
}

/** What the chosen vouchers save, what is left to pay, and the way back to the order. */
export function VoucherSummary({ info, onApply }: VoucherSummaryProps) {
  // Both are texts, empty while there is no model or total. They are compared as numbers further
  // down: as texts, "1000000" would come before "900000". Two empty ones give 0 > 0, so no
  // struck-out price appears.
  const { grandTotal = '', totalCost = '' } = useBloc(checkout).model?.total ?? {}
  const [isExpanded, setIsExpanded] = useState(false)
  const toggle = () => setIsExpanded(!isExpanded)
  const savings = savingsOf(info)
  // Money back is counted too, though it doesn't lower the price: 20000 off delivery and 15000
  // back make 35000, while the price falls by 20000. Without savings the sum is 0.
  const sum = savings.reduce((sum, { amount }) => sum + amount, 0)
  // The folded details stay in the document so that their row can glide between 0fr and 1fr;
  // "inert" keeps them from focus and screen readers meanwhile. The counts on the buttons are of
  // savings, so a voucher with the value 0 isn't among them.
  return (
    <footer className="-mx-16 shrink-0 border-t border-line bg-white text-14">
      <div
        inert={!isExpanded}
        className={`grid transition-[grid-template-rows] duration-200 ${isExpanded ? 'grid-rows-[1fr]' : 'grid-rows-[0fr]'}`}
      >
        <div className="overflow-hidden">
          <dl className="grid grid-cols-[1fr_auto] gap-y-6 px-16 pt-12 [&_dd]:text-right">
            {savings.map(({ label, amount, isMoneyBack }) => (
              <Line key={label} label={label}>
                {isMoneyBack ? '' : '-'}
                {formatCurrencyD(amount)}
              </Line>
            ))}
            <Line label="Tổng ưu đãi">
              <b>{formatCurrencyD(sum)}</b>
            </Line>
          </dl>
        </div>
      </div>
      <button
        type="button"
        aria-expanded={isExpanded}
        onClick={toggle}
        className="flex w-full items-center justify-center gap-4 py-8 text-info"
      >
        <Icon
          name="chevronDown"
          className={`size-16 transition-transform ${isExpanded ? '' : 'rotate-180'}`}
        />
        {isExpanded ? 'Thu gọn' : `Chi tiết mã ưu đãi (${savings.length})`}
      </button>
      <div className="grid grid-cols-2 items-center gap-8 px-16 pb-8">
        <p>
          <span className="block text-12 text-muted">Tổng thanh toán</span>
          <b className="text-16 text-primary">{formatAmountText(grandTotal)}</b>
          {Number(totalCost) > Number(grandTotal) && (
            <s className="ml-4 text-12 text-muted">{formatAmountText(totalCost)}</s>
          )}
        </p>
        <WideButton label={`Áp dụng (${savings.length})`} onTap={onApply} />
      </div>
    </footer>
  )
}

/**
 * A fragment, because dt and dd must be direct children of the dl to fall into its two columns.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </>
)
