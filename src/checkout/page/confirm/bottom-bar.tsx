/*
 * Draws the foot of the confirm page from the checkout state: the error list, a fold with the
 * lines of the bill, the grand total and the button that places the order. The amounts come from
 * the model's total, while the chosen payment decides whether the parts of a combined payment are
 * listed too. Whether the fold is open is known to this component alone.
 */
import { useState } from 'react'
import type { TotalLine } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { formatAmountText } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { ErrorList } from '../errors/error-list'
import { ConfirmButton } from './confirm-button'

/** What is wrong, what has to be paid, and the button that places the order. */
export function BottomBar() {
  const { model, payment } = useBloc(checkout)
  const [isExpanded, setIsExpanded] = useState(false)
  const toggle = () => setIsExpanded(!isExpanded)
  // The defaults stand in while there is no model: the bar then shows a total of '0' and no lines.
  const { grandTotal = '0', details = [], summary = [] } = model?.total ?? {}
  // For a combined payment the summary tells how the sum is split. Its grand_total line is
  // dropped, since the total already stands beside the button.
  const parts =
    payment?.method === 'combined_payment' ? summary.filter(({ field }) => field !== 'grand_total') : []
  // The folded lines stay rendered so that the row height can glide between 0fr and 1fr; inert
  // keeps them out of reach of focus and taps meanwhile.
  return (
    <footer className="shrink-0 bg-white pb-[env(safe-area-inset-bottom)] text-14">
      <ErrorList />
      <button
        type="button"
        aria-expanded={isExpanded}
        onClick={toggle}
        className="flex w-full items-center gap-4 border-t border-line px-16 pt-12 pb-4 text-12 text-info"
      >
        <Icon
          name="chevronDown"
          className={`size-16 transition-transform ${isExpanded ? '' : 'rotate-180'}`}
        />
        {isExpanded ? 'Thu gọn' : 'Chi tiết thanh toán'}
      </button>
      <div
        inert={!isExpanded}
        className={`grid transition-[grid-template-rows] duration-200 ${isExpanded ? 'grid-rows-[1fr]' : 'grid-rows-[0fr]'}`}
      >
        <div className="overflow-hidden">
          <Lines lines={details} />
          {parts.length > 0 && <Lines lines={parts} />}
        </div>
      </div>
      <div className="grid grid-cols-2 items-center gap-16 px-16 py-8">
        <p>
          <span className="block text-12 text-muted">Tổng thanh toán</span>
          <b className="text-16 text-primary">{formatAmountText(grandTotal)}</b>
        </p>
        <ConfirmButton />
      </div>
    </footer>
  )
}

/**
 * The minus comes from sign, not from value: a sign of -1 with the value '5000' gives '-' and then
 * the formatted 5000. Field and label together form the key, so a field may repeat under another
 * label.
 */
const Lines = ({ lines }: { lines: readonly TotalLine[] }) => (
  <ul className="mx-16 border-b border-line py-4">
    {lines.map(({ field, label, sign, value }) => (
      <li key={`${field} ${label}`} className="flex justify-between gap-16 py-2 text-12">
        <HtmlView html={label} className="text-body" />
        <b className="shrink-0">
          {sign < 0 && '-'}
          {value && formatAmountText(value)}
        </b>
      </li>
    ))}
  </ul>
)
