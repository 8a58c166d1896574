import { openAddressPage } from '@/address/base/address-pages'
import type { VerifyAddressD2DResponse } from '@/address/book/address-api'
import { getProductsSelectedHash } from '@/grocery/base/cart/saved-cart-totals'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { startFeatures } from '@/grocery/base/core/start-features'
import { showActionWithImageDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { type PreCheckoutRequest, preCheckout } from '@/grocery/base/payment-bar/pre-checkout'
import { isJsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

interface Flow {
  /** Goes with the requests, as a link's query. */
  params: string
  /** Closes the sheet that asked for the way. */
  leave: () => void
}

/** Has the buyer write an address. The checkout opens for its door, or the stations where nobody delivers there. */
export async function goToDoor({ params, leave }: Flow): Promise<void> {
  const decide = async (verification: VerifyAddressD2DResponse, addressId: string) => {
    // The buyer may have turned back while the address was checked.
    if (!form || !rootNavigator.isTop(form)) return
    if (verification.status !== '0') {
      const { stationCode } = verification
      saveStationInfo({ stationCode, clearProductSelectedOnRegionChanged: false })
      return checkOut(leave, { stationCode, addressId, navigationType: 'pushAndReplace' })
    }
    if (await wantsStation(verification))
      await goToStation({
        params,
        leave: () => {
          rootNavigator.close(form)
          leave()
        },
      })
  }
  const written = openAddressPage('AddAddress', {
    extraQuery: params,
    onVerified: (verification, addressId) => void decide(verification, addressId),
  })
  const form = rootNavigator.top
  await written
}

/** Has the buyer choose a station, and opens the checkout for it. */
export async function goToStation({ params, leave }: Flow): Promise<void> {
  const choice = await openPage('detectLocation', {
    isChangeStationFlow: true,
    extraParams: { extra_queries: params },
  })
  if (!choice) return
  leave()
  await checkOut(leave)
}

/** Says why nobody delivers to the address; true when the buyer takes a station then. */
async function wantsStation({ errors: [error] }: VerifyAddressD2DResponse): Promise<boolean> {
  const { message = '', actionButtons = [] } = error ?? {}
  const answer = await showActionWithImageDialog({
    htmlContent: message,
    labelNegative: actionButtons[0]?.label || 'Đóng',
    labelPositive: (actionButtons.length > 1 && actionButtons.at(-1)?.label) || '',
  })
  return answer === 'positive'
}

async function checkOut(leave: () => void, place: Partial<PreCheckoutRequest> = {}): Promise<void> {
  // A link may have led here before the cart's part was there.
  await startFeatures()
  // Without ticked products nothing opens.
  await preCheckout.state.prepareToCheckout?.({
    productHashes: getProductsSelectedHash(),
    ref: '',
    isVerifyD2DOK: true,
    isFromOnboarding: true,
    onCloseCheckout: (result) => isJsonObject(result) && result.backFromCheckout === true && leave(),
    ...place,
  })
}
