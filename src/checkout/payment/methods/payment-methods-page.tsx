import { useEffect, useState } from 'react'
import { CheckoutLoading } from '@/checkout/base/checkout-loading'
import type { CheckoutAnswer } from '@/checkout/base/checkout-model'
import { type ArgumentsOf, openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { trackChange } from '@/checkout/base/checkout-tracking'
import { Payment, type PaymentMethods } from '@/checkout/base/payment'
import { openTirsel } from '@/common/payment/open-tirsel'
import { paymentMethodTracking } from '@/common/tracking/digital-goods/payment-names'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { HtmlView } from '@/common/ui/media/html-view'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { choosePayLater, choosePayment } from '../choose-payment'
import { chooseInstallments } from '../installments/choose-installments'
import { fetchPaymentDetails } from '../payment-details'
import { agreesToCombine } from './combined-payment'
import { PaymentMethodRow } from './payment-method-row'

/** The ways to pay the order. A choice is the service's business at once, and then leads back. */
export default function PaymentMethodsPage({ isFirst = false }: ArgumentsOf<'paymentMethods'>) {
  const { model, isLoading } = useBloc(checkout)
  const [methods, setMethods] = useState<PaymentMethods | 'failed'>()
  const close = useClose<boolean>()
  const load = async () => {
    const details = await fetchPaymentDetails()
    if (details.ok) setMethods(details.value)
    else setMethods((last) => last ?? 'failed')
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the page opens
  useEffect(() => {
    void load()
    if (isFirst) trackNewBuyer()
  }, [])

  const leave = () => {
    const none = { pay_method: '', pay_type: '', bank_name: '', tenure: '' }
    trackingFirebaseEvent('pay_method', { pay_action: 'back', ...none })
    close(false)
  }
  useBackHandler(() => {
    leave()
    return true
  })

  const finish = (answer: CheckoutAnswer | undefined, option = checkout.state.payment?.method) => {
    if (!answer) return
    const hasPassed = answer.errors.length === 0
    if (isFirst) trackNewBuyer({ hasPassed: !answer.isError, option })
    trackChange('payment', hasPassed)
    close(true)
  }
  const choose = useOneAtATime(async (method: Payment) => {
    const { payment } = checkout.state
    switch (method.method) {
      case 'combined_payment':
        if (payment?.method !== 'combined_payment') await combine(method, payment)
        return
      case 'installment_payment':
        return finish(await chooseInstallments(method))
      case 'paylater_payment':
        if (method.partnerCards.length > 0) return payLater()
    }
    finish(await choosePayment(method))
  })
  /** The service has to reckon the parts before the buyer can agree to them. */
  const combine = async (method: Payment, before: Payment | undefined) => {
    const answer = await choosePayment(method)
    if (!answer) return
    if (!answer.model) return finish(answer)
    const offer = answer.model.payment.methods.shown.find(({ code }) => code === method.code) ?? method
    if (await agreesToCombine(offer)) finish(answer, offer.code)
    else await takeBack(before ?? Payment.make())
  }
  /** Nobody pays in a way they haven't agreed to, even while the service can't be asked. */
  const takeBack = async (payment: Payment) => {
    if ((await choosePayment(payment)) || checkout.state.payment?.method !== 'combined_payment') return
    checkout.update((state) => ({ ...state, payment }))
  }
  const payLater = async () => {
    const offer = model?.payment.methods.payLater
    if (!offer?.partners.length) return
    const choice = await openPage('payLater', { offer })
    if (choice) finish(await choosePayLater(offer, choice), 'pay_later')
  }
  const identify = async ({ deepLink }: Payment) => {
    const merchant_token = methods === 'failed' ? '' : methods?.token.tirselToken
    const { code } = await openTirsel({ merchant_token, deep_link: deepLink })
    if (code === 1) await load()
  }

  const hint = isFirst ? '' : model?.payment.hint
  return (
    <div className="flex size-full flex-col bg-surface">
      <AppBar title="Chọn phương thức thanh toán" centerTitle leading={<BackButton onClick={leave} />} />
      <main className="relative min-h-0 grow">
        {methods === 'failed' ? (
          <ErrorLoadingPage onRetry={load} />
        ) : (
          methods && (
            <div className="size-full overflow-y-auto overscroll-contain pb-[env(safe-area-inset-bottom)]">
              {hint && <HtmlView html={hint} className="bg-success-tint px-16 py-12 text-14 text-success" />}
              {methods.shown.length > 0 && <h2 className="p-16 text-12 text-muted">ZORVO GỢI Ý</h2>}
              <ul className="divide-y divide-line bg-white">
                {methods.shown.map((method) => (
                  <li
                    key={`${method.method} ${method.cardType} ${method.code} ${method.card} ${method.cardId}`}
                  >
                    <PaymentMethodRow
                      method={method}
                      onChoose={() => choose(method)}
                      onIdentify={() => identify(method)}
                    />
                  </li>
                ))}
              </ul>
            </div>
          )
        )}
        <CheckoutLoading isShown={isLoading} />
      </main>
    </div>
  )
}

/** The third step of a new buyer's checkout. */
function trackNewBuyer(choice?: { hasPassed: boolean; option: string | undefined }): void {
  const { hasPassed, option = '' } = choice ?? {}
  trackingFirebaseEvent('new_user_checkout_payment', {
    step: 3,
    ...(choice && { status: hasPassed ? 'pass' : 'fail', option }),
    action: paymentMethodTracking(option),
  })
}
