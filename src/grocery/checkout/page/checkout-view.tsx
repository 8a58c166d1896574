/*
 * Creates the checkout's two blocs, provides them to everything below, and frames the body with a
 * title bar, an error screen and a spinner. The checkout loads once mounted, each new
 * `checkoutInfo` feeds the rewards, and rewards that get added go back to the checkout. Moments
 * that the checkout sends out are answered here, with a way to close the page.
 */
import { useEffect, useRef } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CheckoutRewardBloc } from '../rewards/checkout-reward-bloc'
import { answerMoment } from './answer-moment'
import type { CheckoutArguments, CheckoutResult } from './checkout-arguments'
import { CheckoutBloc } from './checkout-bloc'
import { CheckoutBody } from './checkout-body'
import { Guidance } from './guidance/guidance'

interface CheckoutViewProps {
  args: CheckoutArguments
  isForPackages?: boolean
}

/** The checkout with its frame: what it answers to the server's objections, and how it is left. */
export function CheckoutView({ args, isForPackages = false }: CheckoutViewProps) {
  const checkout = useOwnBloc(() => new CheckoutBloc(args))
  const { content, checkoutInfo } = useBloc(checkout)
  const isBusy = useBloc(checkout.busy)
  const rewards = useOwnBloc(() => new CheckoutRewardBloc())
  // `void` drops the promise, since React would take a returned value for the effect's cleanup.
  useEffect(() => void checkout.load(), [checkout])
  // Runs again for each new server answer, and does nothing until the first one is there. The
  // unreceived rewards are read from the checkout at that time; a change to them alone doesn't
  // start the effect.
  useEffect(() => {
    if (checkoutInfo) rewards.load(checkoutInfo.rewardInfo, checkout.rewardChoice.listRewardUnreceived)
  }, [checkout, rewards, checkoutInfo])
  useSignal(rewards.added, (choices) => void checkout.addPromotionProductReward(choices))

  const page = useRef<HTMLElement>(null)
  const navigator = useNavigator()
  const route = useRoute()
  // The caller learns from the result whether its cart has to be reloaded. When there is no page
  // to go back to, nobody could take a result, so the home page is opened instead.
  const leave = () => {
    const result: CheckoutResult = { backFromCheckout: true, reloadCart: checkout.reloadCart }
    if (navigator.canPop) navigator.close(route, result)
    else void openPageAlone('ogHomeV2')
  }
  // Going back is ignored while the order is being saved. The bar's button and the back handler
  // both come through here.
  const goBack = () => {
    if (!checkout.isSaving) leave()
  }
  useBackHandler(() => {
    goBack()
    return true
  })
  // Moments get `leave` and not `goBack`, so closing the page for one of them isn't held up by
  // `isSaving`.
  useSignal(checkout.moments, (moment) => void answerMoment(moment, { checkout, close: leave }))

  return (
    <Provide blocs={[checkout, rewards]}>
      <main ref={page} className="relative isolate flex size-full flex-col bg-white">
        <PageBar
          title={checkout.isPackage ? 'Thanh toán' : 'Thanh toán đơn hàng'}
          showBottomBorder
          onBack={goBack}
        />
        <div className="relative flex min-h-0 grow flex-col">
          {content === 'failed' || checkoutInfo?.isError ? (
            <NothingFound
              image="img_chi1"
              title={
                content === 'failed'
                  ? 'Không lấy được thông tin mua hàng'
                  : (checkoutInfo?.errors?.[0]?.message ?? '')
              }
              message="Thử lại bạn nhé."
              buttonText="Thử lại"
              onPressed={() => void checkout.load()}
            />
          ) : (
            checkoutInfo && <CheckoutBody info={checkoutInfo} isForPackages={isForPackages} />
          )}
          {isBusy && (
            <div className="absolute inset-0 z-1">
              <CentredSpinner />
            </div>
          )}
        </div>
        {content === 'loaded' && checkoutInfo && <Guidance info={checkoutInfo} page={page} />}
      </main>
    </Provide>
  )
}
