import { useEffect } from 'react'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import type { CheckoutModel } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { dropRefused } from '@/checkout/base/remove-voucher'
import { tellUnknown } from '@/checkout/base/save-order'
import { refusalIn } from '@/checkout/base/vouchers'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { parseHtml } from '@/common/ui/media/sanitise-html'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { BottomBar } from './confirm/bottom-bar'
import { useErrorDialog } from './errors/use-error-dialog'
import { leaveCheckout } from './leave/leave-checkout'
import { OrderSection } from './order/order-section'
import PaymentSection from './payment-section'
import { AddressSection } from './shipping/address-section'
import { CarrierSection } from './shipping/carrier-section'
import { TicketSection } from './ticket/ticket-section'
import VoucherSection from './voucher-section'

export default function CheckoutPage() {
  const { model, isLoading } = useBloc(checkout, { select: ({ model, isLoading }) => ({ model, isLoading }) })
  useEffect(() => {
    const isNew = checkout.state.isNewBuyer
    trackingScreen(isNew ? 'checkout confirmation newbuyer page' : 'checkout confirmation page')
    dropBroughtAlong()
    // The module was loaded anew before the end of an order was known.
    if (checkout.state.mayHaveOrder) void tellUnknown()
  }, [])
  useErrorDialog()
  useBackHandler(() => {
    void leaveCheckout()
    return true
  })
  return (
    <div className="flex size-full flex-col bg-surface">
      <AppBar title="Thông tin mua hàng" centerTitle leading={<BackButton onClick={leaveCheckout} />} />
      <div className="relative flex min-h-0 grow flex-col">
        <Scroller className="min-h-0 grow">{model && <Sections model={model} />}</Scroller>
        <BottomBar />
        <CheckoutLoading isShown={isLoading} />
      </div>
    </div>
  )
}

/** The app may have opened the checkout with vouchers that the service refuses: they go, and the buyer reads why. */
function dropBroughtAlong(): void {
  const { vouchers } = checkout.state.model ?? {}
  const refusal = vouchers && refusalIn(vouchers)
  if (refusal) showToast(parseHtml(refusal).textContent ?? '', { status: 'warning', bottom: 104 })
  void dropRefused()
}

function Sections({ model }: { model: CheckoutModel }) {
  const isTicket = sellsTickets(model)
  return (
    <div className="flex flex-col gap-8 pb-8">
      {isTicket && <TicketSection />}
      {isTicket && <VoucherSection />}
      {!model.isAddressHidden && <AddressSection />}
      {!model.isShippingHidden && <CarrierSection />}
      {!isTicket && <OrderSection />}
      {!isTicket && <VoucherSection />}
      <PaymentSection />
    </div>
  )
}

/** E-vouchers are bought for a day; some shops sell both. */
export const sellsTickets = ({ orderType, isDateHidden }: CheckoutModel): boolean =>
  orderType === '3' || (orderType === '2' && !isDateHidden)
