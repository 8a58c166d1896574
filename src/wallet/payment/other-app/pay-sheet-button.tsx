import { useEffect, useState } from 'react'
import { findOut } from '../find-out'
import type { Payment } from '../payment'
import { confirmPaySheet } from '../payment-api'
import { trackPaySheet } from '../payment-events'
import { useStart } from '../use-start'
import { availablePaySheet, type PaySheet, payBySheet } from './pay-sheet'

/** Pays with Google Pay or Apple Pay, whichever the phone has. */
export function PaySheetButton({ payment }: { payment: Payment }) {
  const [sheet, setSheet] = useState<PaySheet | 'none'>()
  const [isBusy, setIsBusy] = useState(false)
  useStart(() => trackPaySheet(payment, 'review_screen_googlepay'))
  useEffect(() => void availablePaySheet().then((available) => setSheet(available ?? 'none')), [])
  if (!sheet) return <div className="h-48" />
  if (sheet === 'none')
    return (
      <p className="py-14 text-center text-14 text-muted">
        Thiết bị này không hỗ trợ phương thức thanh toán đã chọn.
      </p>
    )

  const pay = async () => {
    trackPaySheet(payment, 'googlepay')
    setIsBusy(true)
    const token = await payBySheet(sheet, payment.order)
    if (token && !payment.isOver) {
      trackPaySheet(payment, 'googlepay_payment_authen')
      const answer = await confirmPaySheet(payment, token)
      if (answer.ok) payment.complete(answer.value.message)
      else if (answer.failure.isUnknown) await findOut(payment)
      else payment.end(answer.failure)
    }
    setIsBusy(false)
  }
  return (
    <button
      type="button"
      disabled={isBusy}
      onClick={() => void pay()}
      className="h-48 w-full rounded-8 bg-black font-medium text-16 text-white disabled:opacity-50"
    >
      {isBusy ? 'Đang thanh toán…' : sheet === 'apple_pay' ? 'Mua bằng Apple Pay' : 'Mua bằng Google Pay'}
    </button>
  )
}
