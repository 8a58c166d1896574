import { isShow } from '@/grocery/base/dialogs/station-verdict'
import { showVerifyStationPopup } from '@/grocery/base/dialogs/verify-station'
import { startCheckout } from '@/grocery/base/payment-bar/start-checkout'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { PDBloc } from '../pd-bloc'
import { pageId } from '../pd-tracking'

/** On to the checkout. Who came by a link from outside first hears if their station can't serve. */
export async function payFromDetail(page: PDBloc): Promise<void> {
  const here = rootNavigator.top
  const verification = page.takeVerification()
  if (verification && isShow(verification)) {
    await showVerifyStationPopup(verification, {
      onChangeStationSuccess: () => void page.fetchProductDetail(),
    })
    // The buyer has gone on to choose another station.
    if (rootNavigator.top !== here) return
  }
  await startCheckout({ pageId, urlParams: page.urlParams })
}
