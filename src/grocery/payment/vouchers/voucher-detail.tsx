/*
 * Shows a voucher in full and closes its route with what the buyer has chosen. It changes nothing
 * on the order: whoever opened the sheet gets the choice and acts on it. The message's action
 * closes with 'changePaymentMethod', the footer's button with 'use', and the back button with
 * nothing.
 */
import { SmallButton, WideButton } from '@/common/ui/kit/buttons'
import { Divider } from '@/common/ui/kit/divider'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { TitleBar } from '@/common/ui/kit/title-bar'
import { HtmlView } from '@/common/ui/media/html-view'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { VoucherCardBrief } from '@/grocery/base/vouchers/voucher-card-brief'
import { useClose } from '@/platform/navigation/use-route'
import { messageLook } from './message-look'

/**
 * 'use' means that the footer's button was tapped, whatever its label: 'Dùng mã', 'Để sau' or 'Đã
 * hiểu'. The opener has to know from `isSelected` whether to apply or drop, and one that opens the
 * sheet for reading ignores the choice.
 */
export type VoucherDetailChoice = 'use' | 'changePaymentMethod'

export interface VoucherDetailProps {
  voucher: Voucher
  /** It can't be used from here. */
  isDisable?: boolean
  /** It is on the order. */
  isSelected?: boolean
  /** The buyer only reads about it. */
  isUnderstandOnly?: boolean
}

/** All about a voucher, with the button that uses it or puts it off. */
export function VoucherDetail({ voucher, isDisable = false, ...state }: VoucherDetailProps) {
  const { voucherConditionLabel, voucherConditionDetail } = voucher
  const close = useClose<VoucherDetailChoice>()
  // `min-h-0` lets the middle part shrink below the height of its content, so that it scrolls
  // while the title bar and the footer stay in place.
  return (
    <section className="flex h-[95dvh] min-h-0 flex-col pt-16">
      <TitleBar title="Chi tiết" leading={<PageBackButton onTap={() => close()} className="text-muted" />} />
      <Divider />
      <div className="min-h-0 grow overflow-y-auto overscroll-contain p-16 text-body">
        <VoucherCardBrief voucher={voucher} isDisable={isDisable} />
        <div className="mt-16 flex flex-col gap-16">
          {voucher.voucherMessage && (
            <DetailMessage
              voucher={voucher}
              isDisable={isDisable}
              onAction={() => close('changePaymentMethod')}
            />
          )}
          <h3 className="font-bold">{voucher.voucherUsedTimeLabel}</h3>
          <HtmlView html={voucher.voucherUsedTimeDetail} />
          {voucherConditionDetail && (
            <>
              <h3 className="font-bold">{voucherConditionLabel}</h3>
              <HtmlView html={voucherConditionDetail} />
            </>
          )}
        </div>
      </div>
      <footer className="shrink-0 border-t border-line px-16 py-8">
        <DetailButton voucher={voucher} isDisable={isDisable} {...state} onTap={() => close('use')} />
      </footer>
    </section>
  )
}

interface DetailMessageProps {
  voucher: Voucher
  isDisable: boolean
  onAction: () => void
}

/**
 * The same message and first action as below the ticket in the list. Here the action just closes
 * the sheet; the page with the payment methods is opened afterwards by the owner of the list.
 */
function DetailMessage({ voucher, isDisable, onAction }: DetailMessageProps) {
  const { typeMessage, voucherMessage, voucherErrorAction } = voucher
  const { status, ground } = messageLook(typeMessage, isDisable)
  const [action] = voucherErrorAction
  return (
    <div className={`flex gap-12 rounded-8 p-12 ${ground}`}>
      {status && <StatusIcon status={status} />}
      <div className="flex min-w-0 flex-col items-start gap-8">
        <HtmlView html={voucherMessage} />
        {action && <SmallButton style="Ghost" label={action.label} onTap={onAction} />}
      </div>
    </div>
  )
}

function DetailButton({
  voucher,
  isDisable,
  isSelected,
  isUnderstandOnly,
  onTap,
}: VoucherDetailProps & { onTap: () => void }) {
  // Comes before the check of the voucher, so a sheet for reading has a working button even when
  // the voucher can't be used.
  if (isUnderstandOnly) return <WideButton label="Đã hiểu" onTap={onTap} />
  // Stricter than the frame in the list: 'info' counts here too. A voucher that isn't disabled but
  // has typeMessage 'info' gets the button without `onTap`.
  const isUsable = !isDisable && !['info', 'warning', 'error'].includes(voucher.typeMessage)
  if (!isUsable) return <WideButton style="Disable" label="Dùng mã" />
  return <WideButton label={isSelected ? 'Để sau' : 'Dùng mã'} onTap={onTap} />
}
