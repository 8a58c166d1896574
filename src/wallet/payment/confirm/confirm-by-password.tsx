/*
 * Confirms an order by the transaction password, with biometrics as the quicker way. While
 * biometrics are being tried a loading mark replaces the form; afterwards the form appears, with a
 * suggestion to try them again if they are on offer. The typed password is kept in this component
 * and not in the form, so it outlasts such a switch.
 */
import { useState } from 'react'
import { digestOfPassword } from '../../base/confirm/transaction-password'
import { TransactionPasswordField } from '../../base/confirm/transaction-password-field'
import { WalletLoading } from '../../base/kit/loading-marks'
import { MainButton } from '../../base/kit/main-button'
import { confirmationName, confirmations } from '../order'
import type { Payment } from '../payment'
import { confirmPayment } from '../payment-api'
import { PaymentFrame } from '../payment-frame'
import { settle } from '../settle'
import { BiometricSuggestion } from './biometric-suggestion'
import { TirselMark } from './tirsel-mark'
import { useBiometrics } from './use-biometrics'

/** Confirms by the password for transactions, unless the buyer's finger or face will do. */
export function ConfirmByPassword({ payment }: { payment: Payment }) {
  const biometrics = useBiometrics(payment)
  const [password, setPassword] = useState('')
  const [isSending, setIsSending] = useState(false)

  const confirm = async () => {
    // Set before the first await, so that the field is disabled and the frame shows loading during
    // the whole request.
    setIsSending(true)
    // The digest of the password is sent as the code, not the password itself.
    const proof = { code: digestOfPassword(password), type: confirmationName(confirmations.password) }
    // When the payment has ended, the page stays in its sending state, so nothing can be submitted
    // again while it gives way. Otherwise the field is emptied for another try, which also
    // disables the button until something is typed.
    if ('end' in (await settle(payment, await confirmPayment(payment, proof)))) return
    setPassword('')
    setIsSending(false)
  }
  if (biometrics.isTrying)
    return (
      <PaymentFrame payment={payment} isStill>
        <WalletLoading />
      </PaymentFrame>
    )
  return (
    <PaymentFrame
      payment={payment}
      isLoading={isSending}
      footer={<MainButton label="Xác nhận" isDisabled={password === ''} onTap={() => void confirm()} />}
    >
      <div className="pt-32 text-center">
        <TirselMark />
        <h2 className="mt-24 font-medium text-14">Nhập mật khẩu để xác nhận giao dịch</h2>
        <TransactionPasswordField
          value={password}
          onChange={setPassword}
          onSubmit={() => void confirm()}
          isDisabled={isSending}
        />
      </div>
      {biometrics.isOffered && (
        <BiometricSuggestion
          methodTitle={payment.order.paymentMethodTitle ?? ''}
          onTap={biometrics.confirm}
        />
      )}
    </PaymentFrame>
  )
}
