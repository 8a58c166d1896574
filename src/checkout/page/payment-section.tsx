/*
 * Shows the chosen way to pay on a button that opens the payment methods, with an error and a hint
 * below. The choice comes from the state's own payment, the two texts from the model's, so they
 * can appear while nothing is chosen.
 */
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { titleOf } from '@/checkout/base/payment'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'

/** How the order is paid. */
export default function PaymentSection() {
  const { payment, model } = useBloc(checkout)
  const { hint = '', error = '' } = model?.payment ?? {}
  // A payment with an empty method counts as not chosen: the prompt appears, and logo, subtitle
  // and period stay hidden even if they are filled. The test for undefined also lets TypeScript
  // accept the payment's fields wherever isChosen holds.
  const isChosen = payment !== undefined && payment.method !== ''
  return (
    <section className="bg-white p-16 text-14">
      <h2 className="font-bold">Phương thức thanh toán</h2>
      <button
        type="button"
        onClick={() => openPage('paymentMethods')}
        className="mt-12 flex w-full items-center gap-12 text-left"
      >
        {isChosen && payment.logo && <ImageEx url={payment.logo} className="size-24 shrink-0" />}
        <span className="min-w-0 grow">
          {isChosen ? titleOf(payment) : 'Chọn phương thức thanh toán'}
          {isChosen && payment.subTitle && (
            <HtmlView html={payment.subTitle} className="text-12 text-muted" />
          )}
          {isChosen && payment.installmentPeriod && (
            <span className="block text-12 text-muted">Kỳ hạn {payment.installmentPeriod} tháng</span>
          )}
        </span>
        <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
      </button>
      {error && <HtmlView html={error} className="mt-12 text-12 text-brand" />}
      {hint && <HtmlView html={hint} className="mt-12 rounded-8 bg-success-tint p-8 text-12 text-success" />}
    </section>
  )
}
