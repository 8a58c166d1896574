import { useEffect, useEffectEvent } from 'react'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { TirselResult } from '@/common/payment/tirsel-result'
import { ZaloPayCallback } from '@/platform/device/partner-wallets'
import { type UnclaimedAnswer, unclaimedAnswers } from '@/platform/host/host'
import { readText } from '@/platform/json/readers'
import { after } from '@/platform/time/timer'
import { endOfMomo, endOfTirsel, endOfZaloPay, type PaymentEnd } from './hand-off'
import { showResult } from './order-payment'
import { WaitingCard } from './waiting-card'

/** Tells how a payment ended that was begun before the module was loaded anew. The app may have a word on it. */
export default function LatePaymentPage({ orderNumber }: ArgumentsOf<'latePayment'>) {
  const finish = useEffectEvent((end?: PaymentEnd) => showResult(orderNumber, end))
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

function endOf({ method, answer }: UnclaimedAnswer): PaymentEnd | undefined {
  const value = answer.ok ? answer.value : undefined
  if (method === 'paymentZaloPay') return endOfZaloPay(ZaloPayCallback.read(value))
  if (method === 'paymentMomo') return endOfMomo(readText(value))
  if (method === 'actionGoToTirsel') return endOfTirsel(TirselResult.read(value))
  return method === 'actionOpenWebViewCheckout' ? {} : undefined
}
