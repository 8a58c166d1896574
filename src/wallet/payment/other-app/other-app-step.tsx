import { useEffect, useState } from 'react'
import { unclaimedAnswers } from '@/platform/host/host'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { appInFront, useRoute } from '@/platform/navigation/use-route'
import { askOtherApp, hasApp } from '../../base/launch/ask-wallet-app'
import { completeIfPaid, completeOncePaid } from '../find-out'
import { LeavingPayment } from '../leaving-payment'
import { confirmations } from '../order'
import { OrderSummary } from '../order-summary'
import type { Payment } from '../payment'
import { tell } from '../payment-failure'
import { PaymentFrame } from '../payment-frame'
import { RedButton } from '../red-button'
import { useStart } from '../use-start'
import { bankApps, endByBank } from './bank-answer'
import { PaySheetButton } from './pay-sheet-button'

interface OtherAppStepProps {
  payment: Payment
  /** The other application was opened for this payment before, and the buyer may just come from there. */
  isOpenedAgain: boolean
}

/** Lets the buyer pay in their bank's application, in a partner's, or from the phone's own wallet. */
export default function OtherAppStep({ payment, isOpenedAgain }: OtherAppStepProps) {
  const { order } = payment
  const { confirmationType, paymentMethod, bankId, bankName = '' } = order
  const isBank = confirmationType === confirmations.bankApp
  const isPaySheet = confirmationType === confirmations.paySheet
  const canContinue = isBank || paymentMethod === quilo
  const route = useRoute()
  const [isBusy, setIsBusy] = useState(false)
  const [isLeaving, setIsLeaving] = useState(false)
  /** Without the bank's application, nobody has paid in it. */
  const [isMissing, setIsMissing] = useState(false)

  const open = async () => {
    setIsBusy(true)
    setIsMissing(false)
    const asked = isBank
      ? askOtherApp('aia_deeplink', order.redirectUrl ?? '')
      : askOtherApp('quilo', order.paymentUrl ?? '')
    // It counts whenever it comes.
    const ended = asked.then(async (answer) => {
      if (answer) return endByBank(payment, answer)
      // Who comes back without a word may have paid all the same, and the wallet hear of it while they read.
      if (await completeIfPaid(payment))
        await Promise.all([tell(notOpened(bankName)), completeOncePaid(payment)])
    })
    const isAnswered = await answerOrSilence(
      asked.then(() => true),
      route,
    )
    if (isAnswered) await ended
    else await completeOncePaid(payment)
    setIsBusy(false)
  }
  useStart(async () => {
    // The module may have been loaded anew behind the bank's application, or on the way back from it.
    if (isPaySheet || !appInFront.state) return
    if (isOpenedAgain && canContinue) {
      setIsBusy(true)
      await completeOncePaid(payment)
      return setIsBusy(false)
    }
    const app = bankApps.get(bankId)
    const isThere = !isBank || (app !== undefined && (await hasApp(app)))
    if (payment.isOver) return
    setIsMissing(!isThere)
    if (isThere) await open()
    else await tell(notOpened(bankName))
  })
  useEffect(
    () =>
      unclaimedAnswers.listen(({ method }) => {
        if (method === 'actionLinkWallet') void completeOncePaid(payment)
      }),
    [payment],
  )

  const leave = () => (isPaySheet || isMissing ? payment.leave() : setIsLeaving(true))
  if (isLeaving) return <LeavingPayment payment={payment} />
  const partner = bankName || 'Quilo'
  return (
    <PaymentFrame
      payment={payment}
      title="Thanh toán đơn hàng"
      onBack={leave}
      footer={isPaySheet && <PaySheetButton payment={payment} />}
    >
      <div className="p-16">
        <OrderSummary order={order} />
        {canContinue && (
          <div className="pt-32 text-center">
            <p className="pb-16 text-16">Đơn hàng đang chờ bạn thanh toán tại {partner}</p>
            <RedButton label={`Tiếp tục bằng ${partner}`} isDisabled={isBusy} onTap={() => void open()} />
            <button type="button" onClick={leave} className="mt-48 p-12 text-12 text-muted">
              Hủy thanh toán
            </button>
          </div>
        )}
      </div>
    </PaymentFrame>
  )
}

/** The number of the partner among the ways to pay. */
const quilo = 17

const notOpened = (bankName: string) => ({
  code: 3334,
  message: `Không thể mở ứng dụng ngân hàng ${bankName}. Bạn vui lòng kiểm trả lại cài đặt ứng dụng ngân hàng trong thiết bị.`,
  place: 22,
})
