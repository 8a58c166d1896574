/*
 * Shows an order that is still unpaid and leads the buyer through paying it. A `RepaymentBloc`
 * holds the order, the loading flag and the notice, while this page connects it to the card sheet,
 * the question about paying twice and the `payOrder` page. The first load uses the request started
 * before the page opened. When the bloc sends `ended`, the page for the end takes this one's
 * place.
 */
import { useEffect } from 'react'
import { addCard } from '@/checkout/base/card/add-card'
import { leaveFor } from '@/checkout/base/checkout-channel'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import { type ArgumentsOf, openPage, replacePage } from '@/checkout/base/checkout-pages'
import { paymentsOf } from '@/checkout/base/open-payments'
import { trackPaymentInput, trackRepaymentClick } from '@/checkout/base/order-tracking'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { CloseButton } from '@/common/ui/kit/close-button'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { thisVisit } from '@/platform/host/native-methods'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { askCard } from './ask-card'
import { OrderedProducts } from './ordered-products'
import { PaymentCard } from './payment-card'
import { fetchRepayment, type Repayment } from './repayment-api'
import { RepaymentBloc } from './repayment-bloc'

/** Pays an order whose payment has failed or was never finished. */
export default function RepaymentPage({ orderNumber, answer }: ArgumentsOf<'repayment'>) {
  // The bloc belongs to this page; the effect below starts its first load.
  const bloc = useOwnBloc(() => new RepaymentBloc(orderNumber))
  const { repayment, isLoading, hasFailed, notice } = useBloc(bloc)
  const route = useRoute()
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the page opens
  useEffect(() => void bloc.load(answer), [bloc])
  useSignal(bloc.ended, (error) => {
    // Read from the bloc at the moment of the signal, not from the last render. While no order is
    // held, the list is empty.
    const shopIds = bloc.state.repayment?.shops.map(({ shop }) => shop.id) ?? []
    void replacePage('repaymentEnd', { error, orderNumber, shopIds }, { old: route })
  })

  // The app shows the order; the module goes with that.
  const showOrder = () => void leaveFor(`sales/order/view/order_nr/${encodeURIComponent(orderNumber)}`)
  // Used by the button in the bar and by the back handler, so both are tracked alike. The dialog
  // about paying twice calls `showOrder` alone, which leaves without tracking a step back.
  const leave = () => {
    trackRepaymentClick('back')
    showOrder()
  }
  useBackHandler(() => {
    leave()
    return true
  })

  // Has a card typed, registers it, then asks for the order anew with that card. Nothing on the
  // page changes until that last answer arrives; it replaces the order in the bloc, and with it
  // the payment data that a later `repay` sends. It never pays by itself.
  const enterCard = async (action: 'edit_payment_info' | 'input_payment_info', order: Repayment) => {
    trackRepaymentClick(action)
    const { payment, customer } = order
    // A linked wallet only sets the first position of the switch for keeping the card; the buyer
    // can still turn it.
    const entered = await askCard(payment.isWalletLinked)
    // The sheet was closed without confirming, so the order stays as it is.
    if (!entered) return
    // Needs the customer and the token from the loaded order, besides what the sheet returned. The
    // outcome is tracked whether or not a card comes back.
    const card = await addCard(
      { ...entered, customer, token: payment.token },
      { onAnswer: (status) => trackPaymentInput('confirm', status) },
    )
    // The card has to go with this request: a plain `load()` asks without it.
    if (card) await bloc.load(fetchRepayment(orderNumber, card))
  }
  /** Once at a time, until the payment's page has ended: the service prepares a payment for every request. */
  const pay = useOneAtATime(async (repayment: Repayment) => {
    const { needsCard, error } = repayment.payment
    // A card that is needed and has an error message must be entered first. `pay` ends there, and
    // the buyer presses again once the order has been reloaded. If a card is needed but there is
    // no message, the payment goes ahead.
    if (needsCard && error.message) return enterCard('input_payment_info', repayment)
    // Earlier payments of this order may still be open, so the buyer is asked first. Any answer
    // but the left button stops here.
    if (paymentsOf(orderNumber).length > 0 && !(await wantsToPayAgain(showOrder))) return
    // Taken before the request, so that it stands for the visit in which the buyer pressed. Asking
    // only afterwards would describe whatever visit is current by then.
    const isHere = thisVisit()
    // Undefined means that no payment was prepared. The bloc's own `isLoading` guard is over once
    // this returns, which is why the whole of `pay` is held to one run at a time.
    const order = await bloc.repay()
    if (order && isHere()) await openPage('payOrder', { order, grandTotal: repayment.total.grandTotal })
  })

  // A failed load sets `hasFailed` only while there is no order, so the error page doesn't cover
  // one that is already shown; a later failure appears as a notice above it. The retry calls
  // `load()` without the `answer` it was opened with, since that promise would only bring the same
  // failure again.
  return (
    <div className="flex size-full flex-col bg-surface text-14">
      <AppBar title="Xác nhận thanh toán lại" centerTitle leading={<BackButton onClick={leave} />} />
      <div className="relative flex min-h-0 grow flex-col">
        {notice && (
          <div role="alert" className="flex shrink-0 items-center gap-12 bg-brand-tint p-16">
            <StatusIcon status="error" />
            <HtmlView html={notice} className="min-w-0 grow" />
            <CloseButton size={16} onClose={() => bloc.closeNotice()} />
          </div>
        )}
        {hasFailed && <ErrorLoadingPage onRetry={() => bloc.load()} />}
        {repayment && (
          <>
            <main className="flex min-h-0 grow flex-col gap-8 overflow-y-auto overscroll-contain pb-8">
              <PaymentCard repayment={repayment} onCard={(action) => enterCard(action, repayment)} />
              <OrderedProducts orderNumber={orderNumber} shops={repayment.shops} />
              {repayment.orderType !== 3 && <Delivery {...repayment.delivery.address} />}
            </main>
            <BottomButton
              label="Thanh toán"
              onTap={repayment.isDisabled ? undefined : () => pay(repayment)}
            />
          </>
        )}
        <CheckoutLoading isShown={isLoading} />
      </div>
    </div>
  )
}

/** The money may have been taken, though the service doesn't say so. */
const wantsToPayAgain = async (showOrder: () => void) =>
  (await showBilvoDialog({
    title: 'Thanh toán lại đơn hàng?',
    content: 'Lần thanh toán trước có thể đã thành công. Nếu thanh toán lại, bạn có thể bị trừ tiền hai lần.',
    leftButtonBuilder: { buttonText: 'Thanh toán lại' },
    rightButtonBuilder: { buttonText: 'Xem đơn hàng', onClick: showOrder },
  })) === 'left'

/**
 * Follows the address in the repayment record, so both change together.
 */
type DeliveryProps = Repayment['delivery']['address']

/**
 * The address type stands before the address only when there is one; an empty text would otherwise
 * leave a lone colon.
 */
const Delivery = ({ firstName, lastName, telephone, typeText, fullAddress }: DeliveryProps) => (
  <section className="bg-white p-16">
    <b>{`${firstName} ${lastName} - ${telephone}`}</b>
    <p className="mt-4">
      {typeText && <b>{typeText}: </b>}
      {fullAddress}
    </p>
  </section>
)
