import { fetchPage, openPage } from '@/grocery/base/grocery-pages'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { verifyProductsCheckout } from '../cart/cart-api'
import { getAmountProductsSelected, getProductsSelectedHash, totalItems } from '../cart/saved-cart-totals'
import { reasonOf } from '../core/grocery-client'
import { trackCheckOut } from '../tracking/shopping-events'
import { showSnackBar } from '../ui/show-snack-bar'
import { type CheckoutNavigationType, preCheckout } from './pre-checkout'
import { waitOnPage } from './wait-on-page'

export interface CheckoutStart {
  pageId: string
  /** The "url_params" that the page was opened with. */
  urlParams?: string | undefined
  navigationType?: CheckoutNavigationType | undefined
  /** More arguments for the checkout. */
  checkoutParams?: object | undefined
}

/**
 * Takes the buyer with the ticked products to the checkout, or to the cart where something is left to decide. Until
 * that has ended, further calls from the same page do nothing.
 */
export async function startCheckout(start: CheckoutStart): Promise<void> {
  const page = rootNavigator.top
  if (paying.has(page)) return
  paying.add(page)
  try {
    trackCheckOut({ pageId: start.pageId })
    if (totalItems() > 0 || getAmountProductsSelected() > 0) await verifyAndCheckout(start, page)
    else showSnackBar({ type: 'info', message: 'Bạn chưa chọn sản phẩm nào để đặt mua.', bottomPadding: 64 })
  } finally {
    paying.delete(page)
  }
}

/** The pages whose buyer is on the way to the checkout. */
const paying = new Set<Route | undefined>()

async function verifyAndCheckout(start: CheckoutStart, page: Route | undefined): Promise<void> {
  if ((await prepareToCheckout(start, { isVerifyPromotion: true })) !== 'on_verify_promotion') return
  const verifying = verifyProductsCheckout({ urlParams: start.urlParams ?? '' })
  void fetchPage('ogCheckout')
  // Who closes the page meanwhile doesn't want to pay any more.
  const answer = await waitOnPage(page, verifying)
  if (!answer) return
  if (!answer.ok) {
    const message = reasonOf(answer.failure) || 'Có lỗi xảy ra. Vui lòng thử lại.'
    // Cancelled: another buyer is here now.
    if (answer.failure.kind !== 'cancelled') showSnackBar({ type: 'error', message, bottomPadding: 64 })
    return
  }
  const { value: cartVerifyData } = answer
  if (cartVerifyData.cartPopup.actions.length > 0)
    void openPage('CartPage', { sourcePageId: start.pageId, cartVerifyData })
  else await prepareToCheckout(start, { isVerifyPromotion: false })
}

async function prepareToCheckout(
  { pageId, urlParams = '', navigationType = 'push', checkoutParams = {} }: CheckoutStart,
  { isVerifyPromotion }: { isVerifyPromotion: boolean },
) {
  const { prepareToCheckout } = preCheckout.state
  if (getAmountProductsSelected() > 0 && prepareToCheckout) {
    return prepareToCheckout({
      productHashes: getProductsSelectedHash(),
      ref: pageId,
      isVerifyPromotion,
      navigationType,
      checkoutParams,
    })
  }
  void openPage('CartPage', {
    sourcePageId: pageId,
    requestProductForCheckout: true,
    sourceUrlParams: urlParams,
  })
  return undefined
}
