/*
 * Ties the saved cart to what happens around it: a choice of products, a login, a change of
 * region, a notice, a change of page, the app going to the back or coming to the front, and the
 * network's return. The function only registers listeners, so a second call would register them
 * twice. Apart from the one that fetches the checkout ahead, they stay registered.
 */
import { cartNotices } from '@/grocery/base/cart/cart-notices'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { sendWaitingQuantity } from '@/grocery/base/cart/quantity-requests'
import { clearProductsSelected, savedCart } from '@/grocery/base/cart/saved-cart'
import { getAmountProductsSelected } from '@/grocery/base/cart/saved-cart-totals'
import { sendUnsentQuantities } from '@/grocery/base/cart/update-quantity'
import { afterLogin } from '@/grocery/base/core/buyer'
import { regionChanged } from '@/grocery/base/core/save-station-info'
import { fetchPage } from '@/grocery/base/grocery-pages'
import { preCheckout } from '@/grocery/base/payment-bar/pre-checkout'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { onConnectivityChanged } from '@/platform/device/connectivity'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'
import { rest } from '@/platform/time/rest'
import { mergeGuestCart } from './pre-checkout/merge-guest-cart'

/** What the saved cart does as long as the wing lives. */
export default function startCart(): void {
  // A module that was imported once is given again by later imports, so the early fetch below and
  // a real checkout share one load.
  const wayToCheckout = () => import('./pre-checkout/prepare-to-checkout')
  preCheckout.update({
    prepareToCheckout: async (...asked) => (await wayToCheckout()).prepareToCheckout(...asked),
  })
  // Who chooses something is likely to order it. By then the files have come.
  const stop = savedCart.subscribe(async () => {
    // Changes that leave nothing selected don't use up the subscription; it waits for the first
    // that does.
    if (getAmountProductsSelected() === 0) return
    // This comes before the pause, or each change within the 500 ms would start the fetch again.
    stop()
    await rest(500)
    // Nobody waits for this load, so its failure is dropped here. A checkout imports for itself
    // and passes a failure on to its caller.
    void wayToCheckout().catch(() => {})
    void fetchPage('ogCheckout')
  })
  afterLogin.add(async () => {
    if (await mergeGuestCart()) void fetchCart()
  })
  regionChanged.listen(clearProductsSelected)
  cartNotices.listen((notice) => showSnackBar({ ...notice, bottomPadding: 64 }))
  // Who leaves the page, or the module, may not come back within the pause.
  rootNavigator.subscribe(sendWaitingQuantity)
  appInFront.subscribe(sendWaitingQuantity)
  closing.listen(sendWaitingQuantity)
  // Only the change to the front sends these, while the line for the waiting quantity reacts to
  // both directions.
  appInFront.subscribe((isInFront) => isInFront && void sendUnsentQuantities())
  onConnectivityChanged((network) => network !== 'none' && void sendUnsentQuantities())
}
