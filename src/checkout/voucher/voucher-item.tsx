/*
 * Joins the check box, the ticket and the detail sheet of one voucher. It keeps no state and sends
 * no request: a tap on the box or the ticket, or the answer of the detail sheet, ends in one of
 * three callbacks, and the new state comes back through the props. A message from the service
 * hangs below the ticket, with its own way to follow the proposal.
 */
import type { Voucher } from '@/checkout/base/vouchers'
import { CheckBox } from '@/common/ui/input/check-box'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { VoucherCard } from './voucher-card'
import { showVoucherDetail } from './voucher-detail'

interface VoucherItemProps {
  voucher: Voucher
  isChosen: boolean
  /** It doesn't fit the order. */
  isDisabled: boolean
  onToggle: () => void
  /** Does what the service proposes. */
  onFollow: () => void
  /** Back to the order, where another carrier can be chosen. */
  onLeave: () => void
}

/** A voucher in the list: a tap chooses it or drops it. */
export function VoucherItem({
  voucher,
  isChosen,
  isDisabled,
  onToggle,
  onFollow,
  onLeave,
}: VoucherItemProps) {
  // Either reason takes the handlers from both the box and the ticket, but only isDisabled greys
  // the ticket. A voucher with unableToSelect alone keeps its usual look.
  const isFixed = isDisabled || voucher.unableToSelect
  const showDetail = async () => {
    // Waits until the sheet has closed. No answer, or an action that isn't named below, changes
    // nothing. The toggle goes by what is in use at that later moment, not by the isChosen shown
    // in the sheet.
    const choice = await showVoucherDetail({ voucher, isChosen, isDisabled })
    if (choice === 'toggle') onToggle()
    if (choice === 'select-payment-method-from-voucher-detail') onFollow()
    if (choice === 'select-shipping-method-from-voucher-detail') onLeave()
  }
  // The message has a negative z-index to slip under the ticket; "isolate" keeps that order within
  // this article, so it can't sink behind the backgrounds around it.
  return (
    <article aria-label={voucher.name} className="isolate">
      <div className="flex items-center gap-12">
        <CheckBox
          label={voucher.name || voucher.code}
          isChecked={isChosen}
          onChange={isFixed ? undefined : onToggle}
        />
        <VoucherCard
          voucher={voucher}
          look={isDisabled ? 'disabled' : isChosen ? 'chosen' : 'offered'}
          onTap={isFixed ? undefined : onToggle}
          onDetail={showDetail}
        />
      </div>
      {voucher.message && (
        <VoucherMessage voucher={voucher} isQuiet={isDisabled || isChosen} onFollow={onFollow} />
      )}
    </article>
  )
}

interface VoucherMessageProps {
  voucher: Voucher
  isQuiet: boolean
  onFollow: () => void
}

/** Looks out from below the ticket. */
function VoucherMessage({ voucher: { message, errorActions }, isQuiet, onFollow }: VoucherMessageProps) {
  // The same first entry that the list's follow reads, so the label shown belongs to the action
  // that is carried out.
  const [action] = errorActions
  // An action makes the message a warning even on a disabled or chosen voucher: isQuiet true with
  // an action gives false here. The detail sheet differs, as its tint ignores the action.
  const isInformation = isQuiet && !action
  return (
    <div
      className={`relative -z-1 -mt-8 ml-36 flex gap-8 rounded-b-8 px-12 pt-16 pb-8 text-12 ${isInformation ? 'bg-info-tint' : 'bg-[#fdede2]'}`}
    >
      <StatusIcon status={isInformation ? 'information' : 'warning'} size={12} />
      <div className="min-w-0 grow">
        <HtmlView html={message} />
        {action && (
          <button type="button" onClick={onFollow} className="py-4 text-info">
            {action.label}
          </button>
        )}
      </div>
    </div>
  )
}
