/*
 * Shows the outcome of an order from a result handed in as an argument; the page doesn't fetch it.
 * One `ResultSteps` object serves the home button, the phone's "back", the change of method and
 * the order's actions. It shares the `busy` bloc with the page, which covers its content with a
 * spinner while that is on. Opening the page also tracks the result and tells the opener that it
 * was seen.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { Busy } from '@/grocery/base/orders/busy'
import type { CheckoutResultEntity } from '@/grocery/base/orders/checkout-result-entity'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useBackHandler, useNavigator } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { GiftVouchers } from './gift-vouchers'
import { OrderActions } from './order-actions'
import { PaymentSummary } from './payment-summary'
import { PickUpBlock } from './pick-up-block'
import { ResultBanners, ResultBlocks } from './result-blocks'
import { ResultSteps } from './result-steps'
import { trackResult } from './track-result'
import { useNotificationSuggestion } from './use-notification-suggestion'

/** What became of an order. Nothing lies behind it any more: the phone's "back" leads to the home, as its button does. */
export default function CheckoutResultPage(args: ArgumentsOf<'ogCheckoutResult'>) {
  const { checkoutResult: result } = args
  const { orderPaymentStatus: status, promotionInfo, orderActions } = result
  const busy = useOwnBloc(() => new Busy())
  const isBusy = useBloc(busy)
  const navigator = useNavigator()
  // The function form of `useState` makes the steps once and keeps them over later renders, so
  // they go on working with the `args` of the first one.
  const [steps] = useState(() => new ResultSteps(args, busy, navigator))
  // An effect event sees the current `args` without being a dependency. The effect below can thus
  // keep its empty list, and a new `args` object on a later render doesn't track the result again.
  const start = useEffectEvent(() => {
    trackResult(args)
    args.onSeen?.()
  })
  useEffect(() => start(), [])
  useBackHandler(() => {
    steps.goHome()
    return true
  })
  // Hooks must run on every render, so the condition goes in as a flag instead of standing around
  // the call.
  useNotificationSuggestion({ isWanted: status === 'success' })

  // The status picks the parts: the pick-up block needs "success", while the banners are left out
  // only for "error", so an unpaid order with another status still gets them. Actions and vouchers
  // need a list that isn't empty. While busy, the scroller is inert together with the home button
  // inside it, which is why the layer on top brings a home button of its own.
  return (
    <main className="relative isolate size-full bg-white">
      <Scroller inert={isBusy} className="pt-[env(safe-area-inset-top)] pb-[env(safe-area-inset-bottom)]">
        <Outcome result={result} leave={<HomeButton onTap={() => steps.goHome()} />} />
        <ExpandableContainer
          isExpanded={!result.isDetailCollapsed}
          headerBuilder={(isExpanded, toggle) => (
            <button
              type="button"
              aria-expanded={isExpanded}
              onClick={toggle}
              className="mx-auto flex items-center gap-4 px-16 py-8 text-12 font-bold text-muted"
            >
              {isExpanded ? 'Thu gọn' : 'Xem thêm'}
              <Icon
                name="chevronDown"
                className={`size-16 transition-transform duration-300 ${isExpanded ? 'rotate-180' : ''}`}
              />
            </button>
          )}
        >
          {status === 'success' && <PickUpBlock result={result} />}
          <PaymentSummary
            result={result}
            onChangeMethod={() => steps.changeMethod(result.orderPaymentInfo.valueOrderNumber)}
          />
        </ExpandableContainer>
        {orderActions.length > 0 && <OrderActions actions={orderActions} steps={steps} />}
        {promotionInfo.promotionGiftVouchers.length > 0 && (
          <GiftVouchers vouchers={promotionInfo.promotionGiftVouchers} />
        )}
        {status !== 'error' && <ResultBanners />}
        <ResultBlocks blocks={result.widgets} />
      </Scroller>
      {isBusy && (
        <div className="absolute inset-0 pt-[env(safe-area-inset-top)]">
          <div className="relative">
            <HomeButton onTap={() => steps.goHome()} />
          </div>
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

/** Also there while the page waits: a wallet may never answer. */
const HomeButton = ({ onTap }: { onTap: () => void }) => (
  <button
    type="button"
    aria-label="Về trang chủ"
    onClick={onTap}
    className="absolute top-4 left-4 rounded-full bg-white p-12"
  >
    <ZVResourceImage image="icon24_back_to_home" width={24} height={24} />
  </button>
)

/**
 * The button in `leave` is positioned absolutely, so the header has to be `relative` to hold it in
 * its corner; it then scrolls away with the header. Title and message are rendered as HTML, and
 * links in the message are handed to `goToInternalDeepLink`. An empty logo or message takes up no
 * space.
 */
function Outcome({ result, leave }: { result: CheckoutResultEntity; leave: ReactNode }) {
  const { logoOrder, paymentTitle, paymentMessage } = result.orderPaymentInfo
  return (
    <header className="relative px-16 pt-16 pb-8 text-center">
      {leave}
      {logoOrder && <GroceryPicture url={logoOrder} alt="" height={140} fit="contain" className="mx-auto" />}
      <h1>
        <HtmlView html={paymentTitle} className="mt-16 text-16 font-medium text-body" />
      </h1>
      {paymentMessage && (
        <HtmlView
          html={paymentMessage}
          onLinkTap={(link) => void goToInternalDeepLink(link)}
          className="mt-8 text-muted"
        />
      )}
    </header>
  )
}
