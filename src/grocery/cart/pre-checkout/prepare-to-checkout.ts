import { session } from '@/common/session/session'
import { amendUser } from '@/common/session/take-user'
import { showVerifyOTP } from '@/common/session/verify-phone'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { getProductsBuyTogetherSelected } from '@/grocery/base/cart/buy-together'
import { cartNotices } from '@/grocery/base/cart/cart-notices'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { allQuantitiesSent } from '@/grocery/base/cart/quantity-requests'
import { getProductsSelectedHash, getProductsSelectedIds } from '@/grocery/base/cart/saved-cart-totals'
import { listBuyAGetBSelected, listBuyAGetBUnreceived } from '@/grocery/base/cart/saved-rewards'
import { actionCallLogin, isLogin } from '@/grocery/base/core/buyer'
import { stationCode } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { autoRedeemCode } from '@/grocery/base/core/referral-program'
import { openPage, openPageAlone, prepared, replacePage } from '@/grocery/base/grocery-pages'
import type { PreCheckoutRequest, PreCheckoutStop } from '@/grocery/base/payment-bar/pre-checkout'
import { waitOnPage } from '@/grocery/base/payment-bar/wait-on-page'
import { rootNavigator } from '@/platform/navigation/navigator'
import { pause } from '@/platform/time/timer'
import { hasGuestCart, mergeGuestCart } from './merge-guest-cart'

/**
 * Every way to the checkout: signs the buyer in and takes the guest's cart along, has the phone number confirmed, and
 * opens the checkout, or the choice of a place of delivery. Answers why no page was opened.
 */
export async function prepareToCheckout(request: PreCheckoutRequest): Promise<PreCheckoutStop | undefined> {
  if (request.productHashes.length === 0) return undefined
  const page = rootNavigator.top
  // Who turns back doesn't want to order any more.
  const hasLeft = () => page !== undefined && !rootNavigator.isOpen(page)
  // Also before the login: a guest's quantities belong into the cart that is taken along.
  const areSent = await waitOnPage(page, allQuantitiesSent())
  if (hasLeft()) return undefined
  if (!areSent) return refuse()
  const isGuests = !isLogin() || hasGuestCart()
  if (isLogin()) autoRedeemCode()
  else if (!(await signIn())) return 'login_failed'

  if (isGuests) {
    if (!(await mergeGuestCart())) return refuse()
    // The account may have had products of its own.
    void fetchCart()
    // Whoever hears of it asks for the cart, which has to hold the guest's products by now.
    if (request.isPubEventReloadHome ?? true) pubSub.reloadHome.send({})
    pubSub.syncDataAfterLoggedIn.send()
  }

  if (hasLeft()) return undefined
  if (!(await verifyPhoneNumber())) return 'have_not_verify_phone_number'
  if (request.isVerifyPromotion) return 'on_verify_promotion'

  if (stationCode() !== '' || request.isVerifyD2DOK) await openCheckout(request)
  else
    void openPage('DeliveryMethodPage', {
      requestProductForCheckout: true,
      productsSelectedHashes: getProductsSelectedHash(),
      productsSelectedIds: getProductsSelectedIds(),
    })
  return undefined
}

function refuse(): PreCheckoutStop {
  cartNotices.send({ type: 'error', message: 'Có lỗi xảy ra. Vui lòng thử lại.' })
  return 'unexpected_error'
}

const signIn = async () => (await actionCallLogin()) === true && isLogin()

async function verifyPhoneNumber(): Promise<boolean> {
  const user = session.user.state
  if (!user || user.verifyCheckout) return true
  if ((await showVerifyOTP()) !== true) return false
  amendUser({ verifyCheckout: true })
  return true
}

async function openCheckout({
  navigationType = 'push',
  onCloseCheckout,
  ...request
}: PreCheckoutRequest): Promise<void> {
  const args = prepared('ogCheckout', {
    reqStationCode: request.stationCode || stationCode(),
    productHashes: request.productHashes,
    ref: request.ref,
    listRewardSelected: listBuyAGetBSelected(),
    listRewardUnreceived: listBuyAGetBUnreceived(),
    promotionProductSelected: getProductsBuyTogetherSelected(),
    addressId: request.addressId ?? '',
    isFromOnboarding: request.isFromOnboarding ?? false,
    ...request.checkoutParams,
  })
  // Drawing the page keeps a slow phone busy for a while: the request leaves before. What it asks about can't be changed
  // any more.
  const page = rootNavigator.top
  await withSpinner(Promise.race([args.sent, pause(200)]))
  if (page && !rootNavigator.isOpen(page)) return
  if (navigationType === 'pushAndRemoveUntil') {
    void openPageAlone('ogCheckout', args)
    return
  }
  const open = navigationType === 'push' ? openPage : replacePage
  void open('ogCheckout', args).then(onCloseCheckout)
}
