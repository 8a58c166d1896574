/*
 * Opens a sheet with all that is known of a voucher and turns the buyer's tap into a text for the
 * caller. Nothing is applied here: the buttons only close the sheet, with "toggle" or with the
 * code of the service's action, and the caller acts on it. The props are those of the moment of
 * opening, so the sheet doesn't follow later changes of the checkout.
 */
import { SheetHeader } from '@/checkout/base/sheet-header'
import type { Voucher } from '@/checkout/base/vouchers'
import { SmallButton, WideButton } from '@/common/ui/kit/buttons'
import { SectionHeader } from '@/common/ui/kit/section-header'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { VoucherCard } from './voucher-card'

interface VoucherDetailProps {
  voucher: Voucher
  isChosen: boolean
  isDisabled: boolean
}

/** Shows all about a voucher. Answers "toggle" when the buyer chooses or drops it, or an action of the service's. */
export const showVoucherDetail = (props: VoucherDetailProps): Promise<string | undefined> =>
  showSheet<string>(<VoucherDetail {...props} />, { label: 'Chi tiết' })

function VoucherDetail({ voucher, isChosen, isDisabled }: VoucherDetailProps) {
  // What is passed to close becomes the answer of showVoucherDetail, hence the same string type in
  // both.
  const close = useClose<string>()
  const { conditionLabel, conditionDetail, detailMessage, detailErrorActions } = voucher
  // Only the first action gets a button; an empty list leaves action undefined and the message
  // stands alone.
  const [action] = detailErrorActions
  // The message warns only while the voucher could still be chosen. With isDisabled false and
  // isChosen false it has the warning tint and icon; if either is true, it is mere information.
  const isQuiet = isDisabled || isChosen
  return (
    <div className="flex min-h-0 flex-col px-16 pb-8 text-14">
      <SheetHeader title="Chi tiết" />
      <div className="-mx-16 min-h-0 overflow-y-auto overscroll-contain p-16">
        <VoucherCard voucher={voucher} look={isDisabled ? 'disabled' : isChosen ? 'chosen' : 'offered'} />
        {detailMessage && (
          <div className={`mt-16 flex gap-8 rounded-8 p-12 ${isQuiet ? 'bg-info-tint' : 'bg-warning-tint'}`}>
            <StatusIcon status={isQuiet ? 'information' : 'warning'} />
            <div className="flex min-w-0 grow flex-col items-start gap-8">
              <HtmlView html={detailMessage} />
              {action && (
                <SmallButton style="Ghost" label={action.label} onTap={() => close(action.action)} />
              )}
            </div>
          </div>
        )}
        <SectionHeader style="Header01" title={voucher.usedTimeLabel} />
        <p className="text-muted">{voucher.usedTimeDetail}</p>
        {conditionLabel && <SectionHeader style="Header01" title={conditionLabel} />}
        {conditionDetail && <HtmlView html={conditionDetail} className="text-muted" />}
      </div>
      <WideButton
        style={isDisabled || voucher.unableToSelect ? 'Disable' : 'Primary'}
        label={isChosen ? 'Áp dụng sau' : 'Chọn'}
        onTap={() => close('toggle')}
        className="shrink-0"
      />
    </div>
  )
}
