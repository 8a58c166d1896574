/*
 * Shows the amounts of an order, its payment method and what is wrong with that method. It keeps
 * no state: a wish to enter a card goes up through `onCard`, and a new `repayment` comes down when
 * the page has loaded it.
 */
import { SmallButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatAmountText } from '@/platform/format/money'
import type { Repayment } from './repayment-api'

/**
 * The action's name tells which way the buyer took, and the page tracks the click under that same
 * name.
 */
interface PaymentCardProps {
  repayment: Repayment
  /** The buyer wants to enter a card, or another one. */
  onCard: (action: 'edit_payment_info' | 'input_payment_info') => void
}

/** What is to be paid, and by what. */
export function PaymentCard({ repayment: { total, payment }, onCard }: PaymentCardProps) {
  // `error.message` decides where a card is entered. While it is empty and a card is needed, the
  // edit link stands beside the method; once there is a message, the link goes and the alert's own
  // button takes over.
  const { needsCard, logo, detail, error } = payment
  // Only the first action gets a button. With an empty list `action` is undefined, and the message
  // stands alone.
  const [action] = error.actions
  return (
    <section className="flex flex-col gap-12 bg-white p-16 shadow-[0_1px_4px_#00000026]">
      {total.details.map(({ field, label, value }) => (
        <div key={`${field} ${label}`} className="flex justify-between gap-16">
          <HtmlView html={label} className="min-w-0 truncate" />
          <b className="shrink-0 text-primary">{formatAmountText(value)}</b>
        </div>
      ))}
      <div className="flex items-center gap-8">
        <span className="grow">Thanh toán bằng</span>
        {logo && <ImageEx url={logo} width={28} height={24} />}
        <HtmlView html={detail} />
        {needsCard && !error.message && (
          <button type="button" className="text-info" onClick={() => onCard('edit_payment_info')}>
            Sửa
          </button>
        )}
      </div>
      {error.message && (
        <div role="alert" className="flex gap-12 rounded-8 bg-brand-tint p-12">
          <StatusIcon status="error" />
          <div className="flex min-w-0 grow flex-col items-start gap-12">
            <HtmlView html={error.message} />
            {action && (
              <SmallButton
                style="Ghost"
                label={action.label}
                onTap={() => action.action === 'add-new-card' && onCard('input_payment_info')}
              />
            )}
          </div>
        </div>
      )}
    </section>
  )
}
