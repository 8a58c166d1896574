import { useEffect, useState } from 'react'
import { type ArgumentsOf, fetchPage } from '@/checkout/base/checkout-pages'
import { formatAmountText } from '@/platform/format/money'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { handOff, payerOf } from './hand-off'
import { OrderPayment } from './order-payment'
import { WaitingCard } from './waiting-card'

/** Has an order paid, and shows where the buyer is while another application does it. */
export default function PayOrderPage({ order, grandTotal }: ArgumentsOf<'payOrder'>) {
  const route = useRoute()
  const payer = payerOf(order, grandTotal)
  const [payment] = useState(
    () => new OrderPayment(order.orderNumber, payer && (() => handOff(order, grandTotal, payer))),
  )
  useEffect(() => {
    // A new release may replace it while the buyer pays. Not before the order is placed: some browsers never get a file that
    // they once couldn't.
    void fetchPage('orderResult')
    void payment.start(route)
  }, [payment, route])
  useBackHandler(() => true)
  // ZaloPay brings a card of its own.
  if (!payer || payer === 'zaloPay') return null
  return (
    <WaitingCard title="Đang chờ bạn thanh toán" onStop={() => payment.stopWaiting()}>
      <p>Đơn hàng {order.orderNumber}</p>
      {grandTotal && (
        <p>
          Tổng thanh toán: <b className="text-primary">{formatAmountText(grandTotal)}</b>
        </p>
      )}
    </WaitingCard>
  )
}
