import type { CheckoutState } from '@/checkout/base/checkout-session'
import type { Payment } from '@/checkout/base/payment'

export function canConfirm({ model, useDate }: CheckoutState): boolean {
  if (!model) return false
  // Such an order counts as incomplete until it has a day, whatever the service says of the rest.
  return model.orderType === '2' && !model.isDateHidden ? useDate !== undefined : !model.isSaveDisabled
}

/** Where nothing is paid now, the order is merely placed. */
export function confirmTitle({ method, cardType }: Partial<Payment> = {}): string {
  const isPaidLater =
    method === 'cod_payment' ||
    method === 'paylater_payment' ||
    (method === 'ecom_payment' && cardType === 'bank_transfer')
  return isPaidLater ? 'Đặt mua' : 'Thanh toán'
}
