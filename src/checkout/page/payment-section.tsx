import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { titleOf } from '@/checkout/base/payment'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'

/** How the order is paid. */
export default function PaymentSection() {
  const { payment } = useBloc(checkout)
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
        <span className="min-w-0 grow">{isChosen ? titleOf(payment) : 'Chọn phương thức thanh toán'}</span>
        <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
      </button>
    </section>
  )
}
