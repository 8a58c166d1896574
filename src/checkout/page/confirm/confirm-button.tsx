/*
 * Joins the order button to its rules: canConfirm picks the style and confirmTitle the label from
 * the checkout state, and a tap leads to placeOrder.
 */
import { checkout } from '@/checkout/base/checkout-session'
import { WideButton } from '@/common/ui/kit/buttons'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { canConfirm, confirmTitle } from './confirm-rules'
import { placeOrder } from './place-order'

export function ConfirmButton() {
  const state = useBloc(checkout)
  const place = useOneAtATime(placeOrder)
  // placeOrder is handed over in either style and doesn't ask canConfirm itself.
  return (
    <WideButton
      style={canConfirm(state) ? 'Primary' : 'Disable'}
      label={confirmTitle(state.payment)}
      onTap={place}
    />
  )
}
