import { useEffect, useEffectEvent } from 'react'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { endOfLateAnswer } from '@/common/payment/late-answer'
import { type UnclaimedAnswer, unclaimedAnswers } from '@/platform/host/host'
import { after } from '@/platform/time/timer'
import { endOfMomo, endOfTirsel, endOfZaloPay, type PartnerAnswer } from './hand-off'
import { showResult } from './order-payment'
import { WaitingCard } from './waiting-card'

/** Tells how a payment ended that was begun before the module was loaded anew. The app may have a word on it. */
export default function LatePaymentPage({ orderNumber }: ArgumentsOf<'latePayment'>) {
  const finish = useEffectEvent((end?: PartnerAnswer) => showResult(orderNumber, end))
  useEffect(() => {
    const stopTimer = after(3000, () => finish())
    const stopListening = unclaimedAnswers.listen((answer) => {
      const end = endOf(answer)
      if (end) finish(end)
    })
    return () => {
      stopTimer()
      stopListening()
    }
  }, [])
  return (
    <WaitingCard title="Đang kiểm tra thanh toán" onStop={() => finish()}>
      <p>Đơn hàng {orderNumber}</p>
    </WaitingCard>
  )
}

function endOf(answer: UnclaimedAnswer): PartnerAnswer | undefined {
  if (answer.method === 'actionOpenWebViewCheckout') return {}
  return endOfLateAnswer(answer, { zaloPay: endOfZaloPay, momo: endOfMomo, tirsel: endOfTirsel })
}
