/*
 * Hands its arguments on to the checkout view, with `isForPackages` left at false.
 */
import type { CheckoutArguments } from './checkout-arguments'
import { CheckoutView } from './checkout-view'

export default function CheckoutPage(args: CheckoutArguments) {
  return <CheckoutView args={args} />
}
