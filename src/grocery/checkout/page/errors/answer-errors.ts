/*
 * Carries out what the buyer picks in the two kinds of error dialog. Each function waits for the
 * dialog's answer, an action string, and translates it into calls on the `CheckoutBloc` or into
 * navigation. The bloc does the reloading; this code only decides which kind of reload is due and
 * what has to be set before it.
 */
import { GrelbyStationInfo } from '@/common/session/host-records'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { showEndPromotionDialog } from '@/grocery/base/dialogs/show-end-promotion-dialog'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { trackShippingInfoDeliveryConfirmation } from '@/grocery/base/tracking/shipping-events'
import { after } from '@/platform/time/timer'
import type { CheckoutBloc } from '../checkout-bloc'
import { goToReceivedInfoPage } from '../shipment/go-to-received-info-page'
import { showCheckoutError } from './show-checkout-error'

/** Shows an error that the buyer has to decide about, and does what the tapped button says. */
export async function answerEndPromotion(checkout: CheckoutBloc, error: ErrorEntity): Promise<void> {
  const action = await showEndPromotionDialog(error)
  switch (action) {
    // Something else has taken the dialog's place.
    case undefined:
      return
    case 'back-to-cart':
      return void openPageAlone('ogHomeV2', { isOpenCart: true })
    case 'change-product-to-reload-checkout':
      return checkout.reloadWithoutSoldOut()
    case 'back-to-previous-station-reload-checkout':
      // The timer runs beside the checkout's return to the earlier station and doesn't wait for
      // its result.
      after(1000, restoreStation)
      return void checkout.returnToPreviousStation()

    case 'change-customer-address': {
      trackShippingInfoDeliveryConfirmation({ status: 'fail_reselect' })
      // If the buyer leaves the receiver page without choosing, the checkout is reloaded without
      // the address id. After a choice, nothing more is done here.
      const isChosen = await goToReceivedInfoPage(checkout, { isD2d: true })
      if (!isChosen) await checkout.reloadWithoutAddressId()
      return
    }
    case 'reload-checkout-without-address-id':
      trackShippingInfoDeliveryConfirmation({ status: 'fail_station' })
      return void checkout.reloadWithoutAddressId()
    default:
      // An action not listed above is passed on to the reload as it is.
      return void checkout.reload(action)
  }
}

/** Shows what keeps the order from being made. Afterwards the rewards that the error names hold. */
export async function answerError(checkout: CheckoutBloc, error: ErrorEntity): Promise<void> {
  const action = await showCheckoutError(error)
  const isReloading = action === 'change-product-to-reload-checkout'
  // Other answers, including a sheet closed without a button, leave the checkout and its rewards
  // untouched.
  if (!isReloading && action !== 'reload-when-back-to-cart') return
  const { listRewardSelected, listRewardUnreceived } = error
  // `reloadCart` is handed to the previous page when the checkout closes. It and the rewards are
  // set before the reload starts, and they are also set when the buyer is only going back to the
  // cart, where no reload follows.
  checkout.reloadCart = true
  checkout.takeRewards({ listRewardSelected, listRewardUnreceived })
  if (isReloading) await checkout.reload()
}

function restoreStation(): void {
  // Without a remembered station nothing is written back, but the home page is still told to
  // reload, with its station popup held back.
  const station = groceryShared.lastStationInfo.state
  if (station) saveStationInfo({ station: GrelbyStationInfo.write(station) })
  pubSub.reloadHome.send({ reloadCart: true, isPreventShowStationPopup: true })
}
