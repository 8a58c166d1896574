import { checkout } from '@/checkout/base/checkout-session'
import { WideButton } from '@/common/ui/kit/buttons'
import { useBloc } from '@/platform/state/use-bloc'
import { askCardCode } from './ask-card-code'
import { canConfirm, confirmTitle } from './confirm-rules'
import { placeOrder } from './place-order'

export function ConfirmButton() {
  const state = useBloc(checkout)
  const confirm = async () => {
    const { payment } = checkout.state
    if (payment?.method !== 'installment_payment' || payment.byPassCvn) return placeOrder()
    const cardCvc = await askCardCode(payment)
    if (cardCvc) await placeOrder({ payment: { ...payment, cardCvc } })
  }
  return (
    <WideButton
      style={canConfirm(state) ? 'Primary' : 'Disable'}
      label={confirmTitle(state.payment)}
      onTap={confirm}
    />
  )
}
