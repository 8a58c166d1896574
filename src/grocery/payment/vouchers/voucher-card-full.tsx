/*
 * Draws a voucher as a ticket with a button in its stub, a link to its details and, if there is
 * one, the server's message below. The card keeps no state and asks the server for nothing: its
 * taps, and the choice that comes back from the detail sheet, end in the two callbacks of its
 * props. How it looks follows from the flags on the voucher, with `isDisable` from the owner going
 * before them.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Ticket } from '@/common/ui/kit/ticket'
import { HtmlView } from '@/common/ui/media/html-view'
import { RemovedProductIds } from '@/grocery/base/vouchers/removed-product-ids'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { VoucherContent } from '@/grocery/base/vouchers/voucher-content'
import { useMaybeProvided } from '@/platform/state/provide'
import { messageLook } from './message-look'
import { showVoucherDetail } from './show-voucher-detail'

interface VoucherCardFullProps {
  voucher: Voucher
  /** It can't be used for this order. */
  isDisable?: boolean
  /**
   * One callback for both directions. The card doesn't say which is meant, so the owner has to
   * look at `voucher.isSelected`.
   */
  onApplyOrDrop?: () => void
  onChangePaymentMethod?: () => void
}

/** A voucher in the list, with its button, and below it what the server has to say. */
export function VoucherCardFull({
  voucher,
  isDisable = false,
  onApplyOrDrop,
  onChangePaymentMethod,
}: VoucherCardFullProps) {
  const { isSelected, isUnableSelect, typeMessage, voucherMessage, labelBestVoucher, labelButton } = voucher
  // Read during the render because a hook can't be called in `openDetail`, which runs on a tap.
  const removedProductIds = useMaybeProvided(RemovedProductIds)
  // A selected voucher loses its frame when something is wrong with it: with 'warning' it is drawn
  // as 'raised', with 'info' it stays 'selected'. Grey goes before both.
  const isFramed = isSelected && typeMessage !== 'error' && typeMessage !== 'warning'
  // `isUnableSelect` changes the button alone; `isDisable` turns the ticket grey too.
  const isButtonDisabled = isDisable || isUnableSelect
  const openDetail = async () => {
    const choice = await showVoucherDetail({ voucher, isDisable, isSelected, removedProductIds })
    // 'use' comes back for a selected voucher as well, from the button 'Để sau', and then the
    // owner drops it. The back button gives no choice, and neither callback runs.
    if (choice === 'use') onApplyOrDrop?.()
    if (choice === 'changePaymentMethod') onChangePaymentMethod?.()
  }
  // `isolate` makes the article a stacking context of its own. Without it the `-z-1` of the
  // message could put it behind the background of the page, not just behind the ticket.
  return (
    <article
      aria-label={voucher.voucherName}
      className={`relative isolate ${labelBestVoucher ? 'pt-20' : 'pt-1'}`}
    >
      {labelBestVoucher && (
        <p className="absolute top-8 left-8 z-1 rounded-4 bg-focus px-8 py-4 text-11 text-white">
          Gợi ý tốt nhất
        </p>
      )}
      <Ticket
        stubWidth={98}
        look={isDisable ? 'grey' : isFramed ? 'selected' : 'raised'}
        stub={
          <SmallButton
            style={isButtonDisabled ? 'Disable' : 'Secondary'}
            label={labelButton}
            onTap={onApplyOrDrop}
          />
        }
      >
        <VoucherContent voucher={voucher} isDisable={isDisable}>
          <button
            type="button"
            onClick={() => void openDetail()}
            className="relative shrink-0 text-12 leading-20 text-info after:absolute after:-inset-10"
          >
            Chi tiết
          </button>
        </VoucherContent>
      </Ticket>
      {voucherMessage && (
        <VoucherMessage
          voucher={voucher}
          isDisable={isDisable}
          onChangePaymentMethod={onChangePaymentMethod}
        />
      )}
    </article>
  )
}

type VoucherMessageProps = Pick<VoucherCardFullProps, 'voucher' | 'isDisable' | 'onChangePaymentMethod'>

/** Looks out from below the ticket. */
function VoucherMessage({ voucher, isDisable = false, onChangePaymentMethod }: VoucherMessageProps) {
  const { typeMessage, voucherMessage, voucherErrorAction } = voucher
  const { status, ground } = messageLook(typeMessage, isDisable)
  // The first action is the one offered; an empty list leaves `action` undefined and no button is
  // drawn.
  const [action] = voucherErrorAction
  // The block is pulled 10 up under the ticket and padded by 18, so its text starts 18 - 10 = 8
  // below the ticket's edge. Change the two together.
  return (
    <div className={`relative -z-1 -mt-10 rounded-b-8 px-12 pt-18 pb-8 text-12 ${ground}`}>
      <div className="flex gap-8">
        {status && <StatusIcon status={status} size={12} />}
        <HtmlView html={voucherMessage} className="min-w-0 text-body" />
      </div>
      {action && (
        <button
          type="button"
          onClick={() => onChangePaymentMethod?.()}
          className="py-4 pl-20 text-14 text-info"
        >
          {action.label}
        </button>
      )}
    </div>
  )
}
