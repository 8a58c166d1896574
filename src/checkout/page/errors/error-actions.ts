import { askCheckout } from '@/checkout/base/ask-checkout'
import { leaveFor } from '@/checkout/base/checkout-channel'
import { openPage } from '@/checkout/base/checkout-pages'
import { type CheckoutState, checkout } from '@/checkout/base/checkout-session'
import { trackTouch } from '@/checkout/base/checkout-tracking'
import { placeOrder } from '../confirm/place-order'

/**
 * Does what the service proposes against an error; what isn't a word that we know is a link for the app. False when the
 * service couldn't be asked, so that the error stands.
 */
export async function runErrorAction(action: string): Promise<boolean> {
  const { launch, previousCarrierCode } = checkout.state
  const ask = async (choice: Partial<CheckoutState>) => (await askCheckout(choice)) !== undefined
  if (action === 'select_previous_shipping_method') return ask({ carrierCode: previousCarrierCode })
  if (action.includes('reload-checkout-without-onboarding'))
    return ask({ launch: { ...launch, isNewBuyerCheckOut: false } })
  if (action.includes('ignore_invalid_product')) return ask({ ignoreInvalidProduct: 1 })
  if (action === 'reload_app') await placeOrder()
  else if (action === 'select_payment_method') await choosePayment()
  else await leaveFor(action)
  return true
}

/** Without another method, the buyer is told the error again. */
async function choosePayment(): Promise<void> {
  trackTouch('change payment')
  const isChosen = await openPage('paymentMethods')
  if (!isChosen) checkout.update((state) => ({ ...state, areErrorsTold: false }))
}
