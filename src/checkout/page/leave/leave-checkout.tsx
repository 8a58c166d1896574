/*
 * Decides what happens when the buyer turns to leave: a dialog about an order on its way, closing
 * at once, or a card that asks them to stay. reasonToStay fills the card, and its answer returns
 * to leaveCheckout, which reports it and then opens the survey or the vouchers, closes the
 * checkout, or does nothing.
 */
import { closeCheckout, leaveForOrders, showWebPage } from '@/checkout/base/checkout-channel'
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { showCard } from '@/common/ui/dialog/show-card'
import { BigButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { listening, type Reason, reasonToStay } from './reason-to-stay'

/** Leaves the checkout; an order that could be placed is worth a word before. */
export async function leaveCheckout(): Promise<void> {
  const { errors, model, isPlacing, mayHaveOrder } = checkout.state
  // This comes before the look at errors, since an error still in the state would otherwise close
  // the checkout while the order is being placed.
  if (isPlacing) return leaveOpenOrder()
  // A missing model doesn't close at once: isSaveDisabled is then undefined, and the card appears
  // with the reason for a buyer without vouchers.
  if (errors.length > 0 || model?.isSaveDisabled || mayHaveOrder) return closeCheckout()
  const reason = reasonToStay(model?.vouchers)
  const surveyLink = model?.surveyLink ?? ''
  const answer = await showCard<Answer>(<LeaveCard {...reason} hasSurvey={surveyLink !== ''} />, {
    label: reason.title,
  })
  // Choosing vouchers, staying and leaving the card without an answer are all reported as 'stay';
  // the survey isn't reported here.
  if (answer === 'survey') await showWebPage(surveyLink)
  else
    trackingFirebaseEvent('checkout_confirmation_exit_click', { action: answer === 'quit' ? 'quit' : 'stay' })
  if (answer === 'vouchers') await openPage('vouchers')
  // After a survey this waits until showWebPage has settled; closing earlier could take the
  // checkout away under it.
  if (answer === 'quit' || answer === 'survey') await closeCheckout()
}

/** The app takes the module away, and with it the answer to an order that is being placed. */
async function leaveOpenOrder(): Promise<void> {
  // The button for waiting has no handler of its own, so it leaves the order alone; the other one
  // leads to leaveForOrders.
  await showBilvoDialog({
    title: 'Đang đặt hàng',
    content:
      'Đơn hàng của bạn có thể đã được tạo. Bạn hãy chờ thêm, hoặc xem kết quả trong danh sách đơn hàng.',
    leftButtonBuilder: { buttonText: 'Chờ thêm' },
    rightButtonBuilder: { buttonText: 'Xem đơn hàng', onClick: leaveForOrders },
  })
}

type Answer = 'quit' | 'survey' | 'stay' | 'vouchers'

/**
 * The invitation to give feedback is added for a survey unless the message already is that text,
 * which would then appear twice. The last button offers either the vouchers or staying, not both.
 */
function LeaveCard({
  title,
  message,
  image,
  offersVouchers = false,
  hasSurvey,
}: Reason & { hasSurvey: boolean }) {
  const close = useClose<Answer>()
  useBackHandler(() => true)
  return (
    <div className="pb-16">
      <ImageEx url={image} packageName="checkout" fit="cover" className="aspect-video w-full" />
      <div className="px-16 pt-24">
        <h2 className="text-16 font-bold">{title}</h2>
        <p className="mt-16 text-14 text-body">{message}</p>
        {hasSurvey && message !== listening && <p className="mt-16 text-14 text-body">{listening}</p>}
        <div className="mt-16 flex flex-wrap justify-end gap-8">
          <BigButton style="Ghost" label="Thoát" onTap={() => close('quit')} />
          {hasSurvey && <BigButton style="Ghost" label="Gửi ý kiến" onTap={() => close('survey')} />}
          {offersVouchers ? (
            <BigButton label="Chọn mã" onTap={() => close('vouchers')} />
          ) : (
            <BigButton label="Ở lại" onTap={() => close('stay')} />
          )}
        </div>
      </div>
    </div>
  )
}
