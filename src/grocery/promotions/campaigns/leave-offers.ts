import { removeSelectedProducts, savedCart } from '@/grocery/base/cart/saved-cart'
import { getProductsSelectedHash } from '@/grocery/base/cart/saved-cart-totals'
import type { SelectedProducts } from '@/grocery/base/cart/selected-products'
import { stationCode } from '@/grocery/base/core/chosen-station'
import { openHome } from '@/grocery/base/core/use-way-home'
import { openPageAlone, type ResultOf } from '@/grocery/base/grocery-pages'
import { pop } from '@/platform/navigation/wing-pages'

/**
 * Back to the checkout that opened the offers. It hears which of its products were unticked; what was ticked here in
 * addition needs a new checkout, or is unticked again.
 */
export async function leaveOffers(selectedBefore: SelectedProducts): Promise<void> {
  const { selected } = savedCart.state
  if (selected.size === 0) return openHome()
  const added = [...selected.keys()].filter((id) => !selectedBefore.has(id))
  if (added.length > 0) {
    const { showOfferWarning } = await import('./bottom-sheet-offer-warning')
    const answer = await showOfferWarning()
    if (!answer) return
    if (answer === 'accept') return openCheckout()
    removeSelectedProducts(added)
  }
  const removed = [...selectedBefore.keys()].filter((id) => !savedCart.state.selected.has(id))
  await pop({ removed_product_ids: removed } satisfies ResultOf<'ogPromotionalOffers'>)
}

const openCheckout = () =>
  void openPageAlone('ogCheckout', {
    reqStationCode: stationCode(),
    productHashes: getProductsSelectedHash(),
    usingCache: true,
  })
