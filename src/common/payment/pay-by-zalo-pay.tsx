/*
 * Starts a payment in ZaloPay and shows a dialog while it is under way. One ZaloPayPayment is
 * shared by the caller, who awaits its end, and the dialog, whose buttons cancel it or open
 * ZaloPay again.
 */
import { useEffect, useEffectEvent } from 'react'
import { showCard } from '@/common/ui/dialog/show-card'
import { BigButton } from '@/common/ui/kit/buttons'
import { formatCurrencyD } from '@/platform/format/money'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { type ZaloPayOrder, ZaloPayPayment } from './zalo-pay-payment'

interface ZaloPayOptions {
  /** Hears of every tap, for analytics. */
  onButton?: (button: 'cancel' | 'accept') => void
}

/**
 * Opens ZaloPay, and waits until the order is paid or given up. The buyer sees a dialog meanwhile; what takes its place,
 * a route of the app's for instance, doesn't end the payment.
 */
export function payByZaloPay(
  order: ZaloPayOrder,
  grandTotal: number,
  options: ZaloPayOptions = {},
): Pick<ZaloPayPayment, 'ended' | 'paidLate'> {
  const payment = new ZaloPayPayment(order)
  // Neither the opening nor the dialog is awaited, so the caller gets the payment at once.
  void payment.open()
  void showCard(<ZaloPayCard payment={payment} grandTotal={grandTotal} {...options} />, {
    overlay: true,
    lasting: true,
    label: 'Thanh toán bằng ZaloPay',
  })
  return payment
}

interface ZaloPayCardProps extends ZaloPayOptions {
  payment: ZaloPayPayment
  grandTotal: number
}

function ZaloPayCard({ payment, grandTotal, onButton }: ZaloPayCardProps) {
  // The effect event lets the effect call the latest close function without depending on it, so
  // the effect runs anew only for another payment.
  const close = useEffectEvent(useClose())
  useEffect(() => void payment.ended.then(() => close()), [payment])
  useBackHandler(() => true)
  return (
    <div className="p-16">
      <h2 className="text-16 font-medium">Thanh toán bằng ZaloPay</h2>
      <p className="mt-16 flex gap-4">
        Tổng thanh toán: <strong className="text-brand">{formatCurrencyD(grandTotal)}</strong>
      </p>
      <p className="mt-8 truncate">Đang chờ bạn thanh toán tại ZaloPay</p>
      <div className="mt-24 flex flex-wrap gap-8">
        <BigButton
          style="Secondary"
          label="Hủy thanh toán"
          className="grow px-8!"
          onTap={() => {
            onButton?.('cancel')
            // The card isn't closed here; it goes away when payment.ended resolves.
            payment.cancel()
          }}
        />
        <BigButton
          label="Tiếp tục bằng ZaloPay"
          className="grow"
          onTap={() => {
            onButton?.('accept')
            // This opens the same payment object again, so the promise that the caller waits for
            // stays the same.
            void payment.open()
          }}
        />
      </div>
    </div>
  )
}
