import { useEffect, useEffectEvent } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { formatCurrencyD } from '@/platform/format/money'
import { useClose } from '@/platform/navigation/use-route'
import { showOGDialog } from '../dialogs/show-og-dialog'
import { trackZaloPopUp } from '../tracking/checkout-events'
import type { SaveOrderEntity } from './save-order-entity'
import { type PaymentEnd, ZaloPayPayment } from './zalo-pay-payment'

/**
 * Opens ZaloPay, and waits until the order is paid or given up. The buyer sees a dialog meanwhile; what takes its place,
 * a route of the app's for instance, doesn't end the payment.
 */
export function payByZaloPay(order: SaveOrderEntity, grandTotal: number): Promise<PaymentEnd> {
  const payment = new ZaloPayPayment(order)
  void payment.open()
  void showOGDialog(<DialogZaloPay payment={payment} grandTotal={grandTotal} />, {
    isDismissible: false,
    label: 'Thanh toán bằng ZaloPay',
  })
  return payment.ended
}

interface DialogZaloPayProps {
  payment: Pick<ZaloPayPayment, 'ended' | 'open' | 'cancel'>
  grandTotal: number
}

export function DialogZaloPay({ payment, grandTotal }: DialogZaloPayProps) {
  const close = useEffectEvent(useClose())
  useEffect(() => void payment.ended.then(() => close()), [payment])
  return (
    <div className="p-16">
      <h2 className="text-16 font-medium">Thanh toán bằng ZaloPay</h2>
      <p className="mt-16 flex gap-4">
        Tổng thanh toán: <strong className="text-brand">{formatCurrencyD(grandTotal)}</strong>
      </p>
      <p className="mt-8 truncate">Đang chờ bạn thanh toán tại ZaloPay</p>
      <div className="mt-24 flex gap-8">
        <BigButton
          style="Secondary"
          label="Hủy thanh toán"
          className="min-w-0 grow px-8!"
          onTap={() => {
            trackZaloPopUp({ buttonName: 'cancel' })
            payment.cancel()
          }}
        />
        <BigButton
          label="Tiếp tục bằng ZaloPay"
          onTap={() => {
            trackZaloPopUp({ buttonName: 'accept' })
            void payment.open()
          }}
        />
      </div>
    </div>
  )
}
