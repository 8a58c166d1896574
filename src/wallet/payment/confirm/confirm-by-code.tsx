/*
 * Confirms an order by a typed code, with biometrics tried first unless the code is a partner's.
 * `useBiometrics` decides what is visible: waiting dots during an attempt, the code step once
 * another way is wanted, and the suggestion to go back to biometrics. The code step is hidden and
 * not removed during a later attempt, so what it holds survives. Both ways act on the same
 * payment, and `confirm` therefore looks at `payment.isMoving` first.
 */
import { useState } from 'react'
import { fail } from '@/platform/result/result'
import { CodeStep } from '../../base/confirm/code-step'
import { WaitingDots } from '../../base/kit/loading-marks'
import { confirmationName, confirmations } from '../order'
import { OrderSummary } from '../order-summary'
import type { Payment } from '../payment'
import { confirmPayment, sendOtp } from '../payment-api'
import { PaymentFrame } from '../payment-frame'
import { settle } from '../settle'
import { BiometricSuggestion } from './biometric-suggestion'
import { withConfirmation } from './chosen-way'
import { useBiometrics } from './use-biometrics'

/** Confirms by a code from an SMS: the wallet's, unless the buyer's finger or face will do, or a partner's. */
export function ConfirmByCode({ payment }: { payment: Payment }) {
  const {
    confirmationType,
    otpNumber = 6,
    partnerPhoneNumber,
    paymentMethodTitle = '',
    buyer,
  } = payment.order
  const isPartners = confirmationType === confirmations.partnerOtp
  const biometrics = useBiometrics(payment, { isWanted: !isPartners })
  // Counts the codes that were really sent. At 2 the page stops passing `sendCode`, which leaves
  // the first code and one repeat.
  const [sentCodes, setSentCodes] = useState(0)

  const sendCode = async () => {
    const answer = await sendOtp(payment)
    // A failed attempt doesn't count, so it doesn't use up the repeat.
    if (answer.ok) setSentCodes((count) => count + 1)
    // CodeStep gets the inner answer of the failure, not the whole wallet failure.
    return answer.ok ? answer : fail(answer.failure.answer)
  }
  // Returning an empty object neither ends the step nor reports an error, so the code can be
  // entered again if the biometric attempt fails.
  const confirm = async (code: string) => {
    // An SMS may bring its code while a finger is paying.
    if (payment.isMoving) return {}
    // An order set to biometrics that is confirmed by code has to say so twice: in the `type` that
    // is sent and in the `ConfirmationType` inside its data. Both become `otp` here, or the two
    // would contradict each other. For other orders the type and the data go out unchanged.
    const isInstead = confirmationType === confirmations.biometric
    const way = isInstead ? confirmations.otp : confirmationType
    const answer = await confirmPayment(payment, {
      code,
      type: confirmationName(way),
      data: isInstead ? withConfirmation(payment.data, confirmations.otp) : payment.data,
    })
    // `wrongCode` tells `settle` which answer code stands for a mistyped code on this page.
    return settle(payment, answer, { wrongCode: 95 })
  }
  return (
    <PaymentFrame payment={payment}>
      <div className="flex min-h-full flex-col">
        <div className="p-16">
          <OrderSummary order={payment.order} />
        </div>
        {biometrics.isTrying && (
          <div className="mx-auto py-24">
            <WaitingDots />
          </div>
        )}
        {biometrics.isOtherWanted && (
          <div hidden={biometrics.isTrying}>
            <CodeStep
              confirm={confirm}
              onEnd={() => {}}
              length={otpNumber}
              wait={60}
              isSent={isPartners}
              // One more is all there is.
              sendCode={isPartners || sentCodes > 1 ? undefined : sendCode}
            >
              Vui lòng nhập mã xác thực được gửi đến số điện thoại <b>{partnerPhoneNumber ?? buyer?.phone}</b>{' '}
              để hoàn tất thanh toán.
            </CodeStep>
            {biometrics.isOffered && (
              <BiometricSuggestion methodTitle={paymentMethodTitle} onTap={biometrics.confirm} />
            )}
          </div>
        )}
        {!biometrics.isTrying && (
          <button type="button" onClick={payment.leave} className="mx-auto mt-auto p-16 text-12 text-info">
            Tôi không muốn tiếp tục thanh toán
          </button>
        )}
      </div>
    </PaymentFrame>
  )
}
