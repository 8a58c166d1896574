import { useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { bridgeReady } from '../base/client/wallet-bridge'
import { WalletLoading } from '../base/kit/loading-marks'
import { useNetworkNotice } from '../base/kit/use-network-notice'
import { askToRepeat } from '../base/results/sent-money'
import { walletLaunch } from '../base/session/wallet-launch'
import { openPage } from '../base/wallet-pages'
import type { GivenProof } from './confirm/confirm-by-pin'
import { ConfirmStep } from './confirm/confirm-step'
import { completeIfPaid, completeOncePaid, findOut } from './find-out'
import { OrderSummary } from './order-summary'
import { undecided } from './payment'
import { buyerIdOf } from './payment-api'
import { trackStart } from './payment-events'
import { general, tell } from './payment-failure'
import { PaymentFrame } from './payment-frame'
import { RedButton } from './red-button'
import { askForSoftOtp } from './soft-otp'
import { faultIn, firstStep, type PaymentStep, readPayment } from './start-payment'
import { useStart } from './use-start'

type Step =
  { kind: Exclude<PaymentStep, 'confirm'> | 'start' | 'notReady' } | { kind: 'confirm'; given?: GivenProof }

/** Pays the order that a shop has opened the wallet for, and closes it with the result. */
export default function PaymentPage() {
  const [given] = useState(() => readPayment(walletLaunch.state))
  const { payment } = given
  const { before } = payment
  const [step, setStep] = useState<Step>({ kind: 'start' })
  /** The module was loaded anew, and the buyer may just come from their bank's application. */
  const isOpenedAgain = before?.isTold === false
  useNetworkNotice()

  const start = async () => {
    setStep({ kind: 'start' })
    const fault = faultIn(given)
    if (fault) {
      await tell(fault)
      return payment.fail(general)
    }
    if (!(await bridgeReady())) return setStep({ kind: 'notReady' })
    if (before?.isMoving && !before.isTold) return findOut(payment)
    if (before) {
      const isDoubtful = before.isTold && payment.isDoubtful
      const unpaid = await (isDoubtful ? completeOncePaid : completeIfPaid)(payment)
      if (!unpaid) return
      if (!unpaid.isCertain) return setStep({ kind: 'notReady' })
      // A confirmation that nobody has answered may be at work yet. Some shops have asked already.
      const isToBeAsked = isDoubtful && !payment.isRepayment
      if (isToBeAsked && !(await askToRepeat('Thanh toán', 'Để sau'))) return payment.cancel()
      payment.isMoving = false
    } else if (payment.isRepayment) {
      // The storage in which an earlier try was noted may have been cleared.
      if (!(await completeIfPaid(payment))) return
    }
    await choose()
  }
  const choose = async () => {
    const kind = firstStep(payment)
    setStep({ kind })
    if (kind === 'newPin') {
      const buyer = { accountId: buyerIdOf(payment.order), phone: payment.order.buyer?.phone ?? '' }
      const pin = await openPage(
        'create_transaction_password',
        { ...buyer, isMerchant: true },
        { lasting: true },
      )
      if (pin) setStep({ kind: 'confirm', given: { pin } })
      else payment.cancel()
    }
    if (kind === 'activateSoftOtp') {
      const proof = await askForSoftOtp(payment.order, 'create_password_soft_otp_and_verify')
      // Who has lost the patience may have come further by another way.
      if (proof) setStep((now) => (now.kind === kind ? { kind: 'confirm', given: proof } : now))
    }
  }
  useStart(() => {
    trackStart(payment)
    payment.isMoving = before?.isMoving ?? false
    void start()
  })

  // Until the wallet has said otherwise, the money may be gone.
  const leave = () => (before ? payment.end(undecided) : payment.leave())

  switch (step.kind) {
    case 'confirm':
      return <ConfirmStep payment={payment} given={step.given} />
    case 'otherApp':
      return <LoadedView load={loadOtherApp} args={{ payment, isOpenedAgain }} />
    case 'transfer':
      return <LoadedView load={loadTransfer} args={{ payment, isOpenedAgain }} />
    case 'activateSoftOtp':
      return (
        <PaymentFrame
          payment={payment}
          footer={<RedButton label="Tiếp tục thanh toán" onTap={() => void choose()} />}
        >
          <div className="p-16">
            <OrderSummary order={payment.order} />
          </div>
        </PaymentFrame>
      )
    case 'notReady':
      return (
        <PaymentFrame payment={payment} onBack={leave} isStill>
          <ErrorLoadingPage onRetry={() => void start()} />
        </PaymentFrame>
      )
    default:
      return (
        <PaymentFrame payment={payment} onBack={leave} isStill>
          <WalletLoading />
        </PaymentFrame>
      )
  }
}

const loadOtherApp = () => import('./other-app/other-app-step')
const loadTransfer = () => import('./transfer/transfer-step')
