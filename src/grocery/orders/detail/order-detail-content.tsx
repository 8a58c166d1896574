/*
 * Lays out a loaded order as one scrolling column with its buttons in a footer beneath. The order
 * comes in as a prop, while taps go out through `orderActions`, bound to the OrderDetailBloc that
 * a parent provides. Two things are held here: whether the time to pay has run out, which the
 * status block reports and the payment section and footer read, and a ref to the claim block for
 * scrolling. Each optional block brings its own divider, so an absent one leaves no doubled band.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showDeliveryListTimes } from '@/grocery/base/delivery/show-delivery-list-times'
import { handleOpenNotificationSystemSetting } from '@/grocery/base/notifications/suggest-notification'
import { nameWithCard } from '@/grocery/base/orders/payment-records'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { ClaimsInDetail } from '../refund/refund'
import { OrderProcess } from '../status/order-process'
import { CancelOrderButton } from './cancel/cancel-order-button'
import { Complaint } from './complaint'
import { NotificationSuggestionCubit } from './notification-suggestion-cubit'
import { NotificationSuggestionSnackBar } from './notification-suggestion-snack-bar'
import { orderActions } from './order-actions'
import { placeButtons } from './order-button'
import type { OrderDetail } from './order-detail'
import { OrderDetailBloc } from './order-detail-bloc'
import { OrderFooter } from './order-footer'
import { OrderInfoSection } from './order-info-section'
import { showOrderMessage } from './order-message'
import { PaymentSection } from './payment-section'
import { PickupSection } from './pickup-section'
import { RatingInformation } from './rating-information'

interface OrderDetailContentProps {
  order: OrderDetail
  /** Every time the order has been loaded, the claim comes into view. */
  isViewClaimInfo: boolean
  /** The package has something to say about its days. */
  onPackageMessage: () => void
}

/** The order from its way to the buyer down to its buttons. */
export function OrderDetailContent({ order, isViewClaimInfo, onPackageMessage }: OrderDetailContentProps) {
  const bloc = useProvided(OrderDetailBloc)
  const { tap, cancel } = orderActions(bloc)
  // Set to true by `OrderProcess` and never set back here, so it lasts as long as this component
  // stays mounted, through reloads too.
  const [isTimedOut, setIsTimedOut] = useState(false)
  // Null while the order has no `claimInfo`, because the div that carries it isn't rendered then;
  // `showClaim` does nothing in that case.
  const claim = useRef<HTMLDivElement>(null)
  const showClaim = () => claim.current?.scrollIntoView({ behavior: 'smooth' })
  // Being an effect event, it reads the current `isViewClaimInfo` without making the mount effect
  // depend on it. On mount, what `after` returns is handed on to React as the effect's cleanup.
  const showClaimSoon = useEffectEvent(() => (isViewClaimInfo ? after(1000, showClaim) : undefined))
  // The view comes with the first answer, and stays for the next ones.
  useEffect(() => showClaimSoon(), [])
  // The component stays mounted when the order is loaded again, so the mount effect doesn't run a
  // second time; this signal repeats the scroll.
  useSignal(bloc.reloaded, () => void showClaimSoon())

  // The order of the checks decides what a tap does. A package message wins even when there are
  // days to choose from, then comes the list of days, and the station's warning is told only when
  // that list is empty. With none of the three nothing happens, and a list closed without a day
  // sends no event.
  const changeDay = async () => {
    const { deliveryTimes, messageWarning } = order.stationInfo
    if (order.packageMessage.message) return onPackageMessage()
    if (deliveryTimes.length > 0) {
      const day = await showDeliveryListTimes(deliveryTimes)
      if (day) void bloc.add({ kind: 'UpdateDeliveryTimeEvent', deliveryTimestamp: day.deliveryTimestamp })
    } else if (messageWarning) showOrderMessage({ type: 'info', message: messageWarning }, order)
  }

  const { claimInfo, paymentInfo, orderRatingInfo, orderFeedback } = order
  const { name, card, logo } = paymentInfo
  const band = <Divider size="HorizontalFilled" />
  // `OrderFooter` runs `placeButtons` on the same buttons, so both places agree on where the
  // cancel button belongs. Whichever shows it, the tap ends in the same `cancel`.
  return (
    <>
      <Scroller className="min-h-0 grow">
        <Suggestion />
        <OrderProcess order={order} onTimeOut={() => setIsTimedOut(true)} />
        {band}
        <PickupSection order={order} />
        {band}
        <OrderInfoSection order={order} onChangeDay={() => void changeDay()} onClaimDetail={showClaim} />
        {band}
        <PaymentSection order={order} isTimedOut={isTimedOut} />
        {orderRatingInfo.ratingTime && (
          <>
            {band}
            <RatingInformation rating={orderRatingInfo} />
          </>
        )}
        {orderFeedback?.title && (
          <>
            {band}
            <Complaint order={order} onOpen={() => bloc.cancelAutoDisplayRatingBottomSheet()} />
          </>
        )}
        {claimInfo && (
          <div ref={claim}>
            {band}
            <ClaimsInDetail
              claimInfo={claimInfo}
              paymentInfo={{ fullName: nameWithCard(name, card), logo }}
            />
          </div>
        )}
        {placeButtons(order.buttons).isCancelInContent && (
          <>
            {band}
            <div className="p-16">
              <CancelOrderButton endsAt={order.orderCancelInfo.endsAt} onTap={() => void cancel()} />
            </div>
          </>
        )}
      </Scroller>
      <OrderFooter
        order={order}
        isTimedOut={isTimedOut}
        onTap={(button) => void tap(button)}
        onCancel={() => void cancel()}
      />
    </>
  )
}

/**
 * Renders nothing while the cubit holds no suggestion. Subscribing here, and not in
 * `OrderDetailContent`, means that a change of the suggestion doesn't render the whole order
 * again.
 */
function Suggestion() {
  const cubit = useProvided(NotificationSuggestionCubit)
  const suggestion = useBloc(cubit)
  return (
    suggestion && (
      <NotificationSuggestionSnackBar
        suggestion={suggestion}
        onPrimary={() => void handleOpenNotificationSystemSetting()}
        onSecondary={() => cubit.remindLater()}
        onClose={() => cubit.hide()}
      />
    )
  )
}
