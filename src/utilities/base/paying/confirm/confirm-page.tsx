import { useEffect, useRef } from 'react'
import { AgreementPrompt } from '@/common/payment/agreement-prompt'
import { getBankId, getPaymentSourceType } from '@/common/payment/payment-method'
import type { RedeemPayment } from '@/common/redeem/redeem-api'
import { RedeemPrompt } from '@/common/redeem/redeem-prompt'
import { goodsFailureText } from '@/common/services/goods-client'
import { deepLinkBloc, isQuickPaymentFromProfile } from '@/common/session/deep-link-bloc'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { DotLoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { WarningText } from '@/common/ui/kit/warning-messages'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { backTo } from '../../frame/back-to'
import type { Checkout } from '../../frame/checkout'
import { HoldClock } from '../../frame/hold-clock'
import { openPage } from '../../utility-pages'
import { MethodCard } from './method-card'
import { PayBar } from './pay-bar'
import { payOrder } from './pay-order'
import { choiceOf, Payment, type PaymentState } from './payment'

/** The buyer sees once more what they buy, chooses how to pay, and pays. */
export default function ConfirmPage({ checkout }: { checkout: Checkout }) {
  const { category, hold, takesCodes = true, Summary, Extras } = checkout
  const payment = useOwnBloc(() => new Payment(checkout))
  const state = useBloc(payment)
  const route = useRoute()
  const leave = useLeave()

  const chooseMethod = async ({ isNeeded = false } = {}) => {
    if (!(await payment.hasWallet())) return
    const { original, discount } = checkout.price
    const isBeforeCodes = !isNeeded && original !== undefined && discount !== undefined
    const choice = await openPage('paymentMethods', {
      amount: isBeforeCodes ? original - discount : payment.amount,
      category: category.id ?? '',
      checkoutVersion: category.checkoutVersion,
      openedAutomatically: isNeeded,
    })
    if (choice) await payment.take(choice)
    else if (isNeeded && rootNavigator.isTop(route)) leave()
  }
  const choose = useOneAtATime(chooseMethod)
  const pay = useOneAtATime(() => {
    hideKeyboard()
    return payOrder(payment, route)
  })
  useSignal(payment.methodNeeded, () => choose({ isNeeded: true }))
  useEffect(() => void payment.open(), [payment])
  const body = useRef<HTMLDivElement>(null)
  useSignal(payment.incomplete, () =>
    requestAnimationFrame(() => body.current?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus()),
  )

  const choice = choiceOf(state)
  return (
    <div className="relative size-full">
      <BannerPage
        title="Xác nhận thanh toán"
        leading={<BackButton onClick={leave} />}
        isLeftTitle
        {...(hold && {
          actions: [<HoldClock key="hold" hold={hold} isPaying={state.isLocked} />],
        })}
      >
        <div className="flex size-full flex-col">
          <Scroller className="min-h-0 grow">
            {/* What is being paid for stays as it is. */}
            <div ref={body} inert={state.isLocked} className="flex flex-col gap-8 py-8 first:*:mt-0">
              {category.id === 'electric-bill' && <FreeBillNotice />}
              <Summary {...choice} />
              <MethodCard
                state={state}
                category={category}
                amount={payment.amount}
                onChange={() => choose()}
              />
              {takesCodes && (
                <RedeemPrompt
                  category={category.id ?? ''}
                  payment={redeemPaymentOf(checkout, state, payment.amount)}
                  onCodeChanged={(code) => payment.setCode(code)}
                />
              )}
              {Extras && <Extras {...choice} />}
              {state.quoting === 'loading' && (
                <div className="flex justify-center py-8 transition-opacity delay-200 duration-200 starting:opacity-0">
                  <DotLoadingIndicator />
                </div>
              )}
            </div>
          </Scroller>
          {typeof state.quoting === 'object' && (
            <WarningText
              message={goodsFailureText(state.quoting.failure)}
              buttonText="Thử lại"
              onTap={() => void payment.quote()}
            />
          )}
          <AgreementPrompt category={category.id ?? ''}>
            {(isAgreed) => <PayBar payment={payment} isAgreed={isAgreed} onPay={pay} />}
          </AgreementPrompt>
        </div>
      </BannerPage>
      {state.isOrdering && <OrderingLayer />}
    </div>
  )
}

/** Covers the page while the order is made, but for the phone's own way back. */
const OrderingLayer = () => (
  <div className="absolute inset-0 flex items-center justify-center bg-black/54 transition-opacity duration-200 starting:opacity-0">
    <div
      role="status"
      className="flex h-170 w-265 flex-col items-center justify-center gap-24 rounded-8 bg-white p-16 text-center text-14 text-utility-ink"
    >
      <DotLoadingIndicator />
      Giao dịch đang xử lý. Vui lòng chờ trong giây lát
    </div>
  </div>
)

/** Who came from the profile to pay at once finds the utilities behind the page. */
function useLeave(): () => void {
  const backOrExit = useBackOrExit()
  const isFromProfile = isQuickPaymentFromProfile(deepLinkBloc.state.originUri ?? '')
  const showUtilities = () => void backTo('tien-ich')
  useBackHandler(() => {
    if (isFromProfile) showUtilities()
    return isFromProfile
  })
  return isFromProfile ? showUtilities : backOrExit
}

/** What a code's worth depends on. */
function redeemPaymentOf(
  { price, product }: Checkout,
  { method }: PaymentState,
  amount: number,
): RedeemPayment {
  return {
    productId: product?.id ?? '',
    totalAmount: Math.trunc(amount),
    originalAmount: price.original,
    directDiscount: price.discount,
    productAliasId: product?.aliasId,
    supplierFee: price.supplierFee ?? 0,
    netAmount: price.total,
    ...(method && {
      bankId: getBankId(method),
      paymentMethod: getPaymentSourceType(method),
      paymentMethodId: method.paymentMethodId,
      dataPack: method.dataPack,
    }),
  }
}

const FreeBillNotice = () => (
  <p className="-mt-8 flex items-center gap-8 bg-info-tint px-16 py-12 text-14 text-utility-ink">
    <StatusIcon status="information" />
    Zorvo miễn phí thu hộ tiền điện
  </p>
)
