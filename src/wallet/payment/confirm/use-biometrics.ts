import { useState } from 'react'
import { session } from '@/common/session/session'
import { showToast } from '@/common/ui/toast/show-toast'
import { confirmByBiometrics } from '../../base/confirm/biometrics'
import { confirmations } from '../order'
import type { Payment } from '../payment'
import { buyerIdOf, confirmPayment } from '../payment-api'
import { settle } from '../settle'
import { useStart } from '../use-start'
import { withConfirmation } from './chosen-way'

/**
 * Lets the buyer confirm with their finger or face first; `isTrying` until that has ended. Then the order's own way is
 * wanted, and keeps what was typed when this one, `isOffered` beside it, is tried again.
 */
export function useBiometrics(payment: Payment, { isWanted = true } = {}) {
  const [isTrying, setIsTrying] = useState(isWanted)
  const [isOtherWanted, setIsOtherWanted] = useState(!isWanted)
  const [isOffered, setIsOffered] = useState(false)

  const confirm = async () => {
    // A code is being checked, which may have paid by now.
    if (payment.isMoving) return
    setIsTrying(true)
    const { buyer } = payment.order
    const user = { accountId: buyerIdOf(payment.order), phone: buyer?.phone ?? '' }
    const answer = await confirmByBiometrics(user, session.user.state?.loginState === 'RELOGIN')
    if (payment.isOver) return
    setIsOffered(answer === 'declined')
    if (answer === 'declined') tellOfCode(payment)
    if (typeof answer === 'object' && !payment.isMoving) {
      const data = withConfirmation(payment.data, confirmations.biometric)
      const proof = { code: answer.token, type: 'Biometric', data }
      if ('end' in (await settle(payment, await confirmPayment(payment, proof)))) return
    }
    setIsOtherWanted(true)
    setIsTrying(false)
  }
  useStart(() => {
    if (isWanted) void confirm()
  })
  return { isTrying, isOtherWanted, isOffered, confirm: () => void confirm() }
}

/** Where the sensor lies in the screen, the buyer is told that the finger is no longer wanted. */
function tellOfCode({ order }: Payment): void {
  const hasSensorInScreen = session.device.state?.model?.toLowerCase() === 'sm-a356e'
  if (hasSensorInScreen && order.confirmationType !== confirmations.password)
    showToast('Vui lòng xác thực thanh toán bằng OTP', { status: 'warning' })
}
