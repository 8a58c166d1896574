import { useEffect, useEffectEvent } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { TopupRefusal } from '@/grocery/base/grelby-wallet/topup-refusal'
import { replacePage } from '@/grocery/base/grocery-pages'
import type { PaymentInfo } from '@/grocery/base/orders/payment-records'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useClose, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { RepaymentError } from '../repayment/repayment-error'
import { type PaymentMethodArguments, PaymentMethodBloc } from './payment-method-bloc'
import { PaymentMethodList } from './payment-method-list'

/** Lets the buyer choose how an order is paid, and closes with the choice. */
export default function PaymentMethodPage(args: PaymentMethodArguments) {
  const methods = useOwnBloc(() => new PaymentMethodBloc(args))
  const { content, refusal, topupRefusal } = useBloc(methods)
  const isBusy = useBloc(methods.busy)
  const close = useClose<PaymentInfo>()
  const route = useRoute()

  const leave = () => {
    const { orderNumber } = args
    const { paymentInfo } = methods.state
    methods.trackClick('confirm')
    if (!orderNumber) return close(paymentInfo)
    const { currentPaymentMethod } = paymentInfo
    void replacePage('ogRepayment', { orderNumber, currentPaymentMethod }, { old: route })
  }
  const addMethod = async () => {
    if (await methods.addMethod()) leave()
  }
  const load = async () => {
    await methods.load()
    const { state } = methods
    // A buyer without any method can only link one.
    if (state.content === 'loaded' && state.paymentInfo.showPaymentMethods.length === 0) await addMethod()
  }
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  return (
    <main
      data-testid="payment_method_page_label"
      className="relative isolate flex size-full flex-col bg-surface"
    >
      <PageBar title="Chọn phương thức thanh toán" />
      {content === 'loaded' && (
        <PaymentMethodList
          methods={methods}
          onChosen={leave}
          onAddMethod={() => void addMethod()}
          onReload={() => void load()}
          onTopUp={args.onTopUp}
        />
      )}
      {content === 'refused' && <RepaymentError error={refusal} />}
      {content === 'failed' && (
        <NothingFound
          image="img_chi1"
          title="Không tải được dữ liệu"
          message="Thử lại sau bạn nhé"
          buttonText="Thử lại"
          onPressed={() => void load()}
        />
      )}
      {topupRefusal && <TopupRefusal refusal={topupRefusal} onClose={() => methods.refuseTopup()} />}
      {isBusy && (
        <div className="absolute inset-x-0 top-[calc(48px+env(safe-area-inset-top))] bottom-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}
