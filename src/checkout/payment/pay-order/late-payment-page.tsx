import { useEffect, useState } from 'react'
import type { ArgumentsOf } from '@/checkout/base/checkout-pages'
import { paymentsOf } from '@/checkout/base/open-payments'
import { endOfLateAnswer, firstLateEnd } from '@/common/payment/late-answer'
import { readText } from '@/platform/json/readers'
import { useIsActive, useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { endOfMomo, endOfTirsel, endOfZaloPay, type PartnerAnswer } from './hand-off'
import { OrderPayment } from './order-payment'
import { WaitingCard } from './waiting-card'

/** Tells how a payment ended that was begun before the module was loaded anew. The app may have a word on it. */
export default function LatePaymentPage({ orderNumber, isBeingPaid }: ArgumentsOf<'latePayment'>) {
  const route = useRoute()
  const [payment] = useState(() => new OrderPayment(orderNumber, () => lateEnd(orderNumber)))
  useEffect(() => void payment.start(route), [payment, route])
  const isActive = useIsActive()
  // Nobody may be left who would tell. ZaloPay takes a while after the buyer is back.
  useEffect(
    () => (isActive ? after(isBeingPaid ? 10_000 : 0, () => payment.stopWaiting()) : undefined),
    [isActive, isBeingPaid, payment],
  )
  return (
    <WaitingCard title="Đang kiểm tra thanh toán" onStop={() => payment.stopWaiting()}>
      <p>Đơn hàng {orderNumber}</p>
    </WaitingCard>
  )
}

function lateEnd(orderNumber: string): Promise<PartnerAnswer> {
  const id = paymentsOf(orderNumber)[0]?.what.id ?? ''
  // Another order may be under way as well.
  const isMeant = (told: unknown) => id === '' || ['', id].includes(readText(told))
  return firstLateEnd((answer) => {
    if (answer.method === 'actionOpenWebViewCheckout') return {}
    return endOfLateAnswer<PartnerAnswer | undefined>(answer, {
      zaloPay: (told) => (isMeant(told.zpTranstoken) ? endOfZaloPay(told) : undefined),
      momo: endOfMomo,
      tirsel: (told) => (isMeant(told.transactionId) ? endOfTirsel(told) : undefined),
    })
  })
}
