import { buyerChanged } from '@/grocery/core/buyer'
import { pubSub } from '@/grocery/core/pub-sub'
import { regionChanged } from '@/grocery/core/save-station-info'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { preCheckout } from '@/grocery/shared/payment-bar/pre-checkout'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { appInFront } from '@/platform/navigation/use-route'
import { cartNotices } from './cart-notices'
import { sendWaitingQuantity } from './quantity-requests'
import { clearProductsSelected, initProductsSelected } from './saved-cart'

/** What the saved cart does as long as the wing lives. */
export default function startCart(): void {
  preCheckout.update({
    prepareToCheckout: async (...asked) =>
      (await import('./pre-checkout/prepare-to-checkout')).prepareToCheckout(...asked),
  })
  buyerChanged.listen(initProductsSelected)
  pubSub.syncDataAfterLogout.listen(initProductsSelected)
  regionChanged.listen(clearProductsSelected)
  cartNotices.listen((notice) => showSnackBar({ ...notice, bottomPadding: 64 }))
  // Who leaves the page, or the module, may not come back within the pause.
  rootNavigator.subscribe(sendWaitingQuantity)
  appInFront.subscribe(sendWaitingQuantity)
  closing.listen(sendWaitingQuantity)
}
