import type { Payment } from '@/checkout/base/payment'
import { showCard } from '@/common/ui/dialog/show-card'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { formatCurrencyD } from '@/platform/format/money'
import { readInt } from '@/platform/json/readers'
import { useClose } from '@/platform/navigation/use-route'

/** Shows how much the e-wallet pays now and how much is left for the delivery; true when the buyer agrees. */
export const agreesToCombine = async (payment: Payment): Promise<boolean> =>
  (await showCard<boolean>(<CombinedPaymentCard {...payment} />, { label: title })) === true

const title = 'Thanh toán kết hợp'

function CombinedPaymentCard({ grandTotal, prePurchaseAmount, popupMessage, popupMessageType }: Payment) {
  const close = useClose<boolean>()
  const total = readInt(grandTotal)
  const now = Math.min(readInt(prePurchaseAmount), total)
  const look = popupMessageType === 'info' ? 'bg-info-tint text-info' : 'bg-warning-tint text-warning'
  return (
    <div className="p-16 text-14">
      <header className="flex items-center justify-between">
        <h2 className="text-16 font-bold">{title}</h2>
        <CloseButton className="text-muted" />
      </header>
      {popupMessage && <HtmlView html={popupMessage} className={`mt-16 rounded-8 p-12 ${look}`} />}
      <dl className="my-16 grid grid-cols-[1fr_auto] gap-x-16 gap-y-12 [&_dd]:text-right">
        <dt>Tổng thanh toán</dt>
        <dd>{formatCurrencyD(total)}</dd>
        <dt>Trả trước bằng ví TirSel</dt>
        <dd>{formatCurrencyD(now)}</dd>
        <dt>Trả tiền mặt khi nhận hàng</dt>
        <dd className="font-bold">{formatCurrencyD(total - now)}</dd>
      </dl>
      <WideButton label="Đồng ý" onTap={() => close(true)} />
    </div>
  )
}
