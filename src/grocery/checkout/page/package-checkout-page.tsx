import type { CheckoutArguments } from './checkout-arguments'
import { CheckoutView } from './checkout-view'

/** The checkout of a saving package: its deliveries are days, and no voucher applies. */
export default function PackageCheckoutPage(args: CheckoutArguments) {
  return <CheckoutView args={args} isForPackages />
}
