import { useState } from 'react'
import { setting } from '@/platform/settings/setting'
import type { CodeAnswer } from '../../base/confirm/code-answer'
import { CodeStep } from '../../base/confirm/code-step'
import { WaitingDots } from '../../base/kit/loading-marks'
import { confirmationName, wantsSoftOtp } from '../order'
import { OrderSummary } from '../order-summary'
import type { Payment } from '../payment'
import { checkPin, confirmPayment } from '../payment-api'
import { PaymentFrame } from '../payment-frame'
import { refuse, settle } from '../settle'
import { askForSoftOtp, type SoftOtp } from '../soft-otp'
import { useStart } from '../use-start'

/** What the buyer has made for this payment already. */
export type GivenProof = { pin: string } & Partial<SoftOtp>

interface ConfirmByPinProps {
  payment: Payment
  given?: GivenProof | undefined
}

/** Confirms by the transaction password of six digits, and where the order wants it by the wallet application's code. */
export function ConfirmByPin({ payment, given }: ConfirmByPinProps) {
  const { order } = payment
  const type = confirmationName(order.confirmationType)
  const isLocked = order.buyer?.passwordStatus === 0
  const [isUsingGiven, setIsUsingGiven] = useState(Boolean(given?.pin) && !isLocked)

  const confirm = async (pin: string, softOtp?: Partial<SoftOtp>): Promise<CodeAnswer<undefined>> => {
    if (!wantsSoftOtp(order))
      return settle(payment, await confirmPayment(payment, { code: pin, type }), { wrongCode: 97 })
    const checked = await checkPin(payment, { code: pin, type })
    // For who has left meanwhile, no application opens over the shop.
    if (payment.isOver) return {}
    if (!checked.ok) return refuse(payment, checked.failure, { noTriesLeft: 11 })
    const proof = softOtp?.otp ? softOtp : await askForSoftOtp(order, 'soft_otp_verify')
    if (!proof?.otp || payment.isOver) return {}
    const { otp: code, timestamp } = proof
    return settle(payment, await confirmPayment(payment, { code, timestamp, type }))
  }
  useStart(async () => {
    if (isLocked) return void refuse(payment, { code: 103, message: lockedText })
    if (!given?.pin) return
    if (!('end' in (await confirm(given.pin, given)))) setIsUsingGiven(false)
  })
  return (
    <PaymentFrame payment={payment}>
      <div className="p-16">
        <OrderSummary order={order} />
      </div>
      {isUsingGiven && (
        <div className="mx-auto w-fit py-24">
          <WaitingDots />
        </div>
      )}
      {!isUsingGiven && !isLocked && (
        <CodeStep confirm={confirm} onEnd={() => {}} length={order.otpNumber ?? 6} isHidden>
          Vui lòng nhập mật khẩu để xác nhận giao dịch.
        </CodeStep>
      )}
    </PaymentFrame>
  )
}

const lockedText = `Mật khẩu của bạn đã bị vô hiệu hóa, vui lòng liên hệ ${setting('wallet.supportEmail', 'hotro@tirsel.example')} để hỗ trợ tạo lại mật khẩu mới.`
