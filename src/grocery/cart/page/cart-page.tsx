/*
 * Builds the cart screen around one CartBloc and one CartCheckout, which it creates itself and
 * provides to the views below. On opening, the message and the verification from the arguments are
 * passed on first, then the rows are fetched, and only after that does the checkout go on. While
 * the page lives, signals from elsewhere make the cart load again, and the moments that the cart
 * sends out are turned into closing the page, a dialog or a question to the buyer.
 */
import { useEffect, useRef, useState } from 'react'
import { session } from '@/common/session/session'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Divider } from '@/common/ui/kit/divider'
import { TitleBar } from '@/common/ui/kit/title-bar'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { cartNotices } from '@/grocery/base/cart/cart-notices'
import type { CartVerifyCheckout } from '@/grocery/base/cart/cart-records'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useOverLimitPromoDialog } from '@/grocery/base/dialogs/use-over-limit-promo-dialog'
import { trackViewCartShopNow } from '@/grocery/base/tracking/cart-events'
import { hideSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useClose, useLifecycle, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { CartBloc } from './cart-bloc'
import { CartBody } from './cart-body'
import { CartCheckout } from './cart-checkout'
import { trackCartLoaded } from './cart-tracking'
import { keepsOffer } from './keeps-offer'

export interface CartArguments {
  sourcePageId?: string
  /** The parameters of the link that led to the page before. */
  sourceUrlParams?: string
  toastMessage?: string
  /** Closes with an empty cart, also when it is empty from the start. */
  autoPopIfEmptyCart?: boolean
  /** The buyer wanted to order and has ticked nothing. */
  requestProductForCheckout?: boolean
  /** What the server has said of the ticked products already. */
  cartVerifyData?: CartVerifyCheckout
}

/** The buyer's cart, from which the ticked products are ordered. */
export default function CartPage(args: CartArguments) {
  const { sourcePageId = '', sourceUrlParams = '', autoPopIfEmptyCart = false } = args
  const cart = useOwnBloc(() => new CartBloc({ sourceUrlParams, allowPopIfEmptyCart: autoPopIfEmptyCart }))
  // The initialiser runs on the first render only, so the views below share one checkout for as
  // long as the page lives.
  const [checkout] = useState(() => new CartCheckout(cart))
  const close = useClose()
  const navigator = useNavigator()
  const route = useRoute()
  const showOverLimitPromoDialog = useOverLimitPromoDialog()
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, true)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each cart
  useEffect(() => void openCart(cart, checkout, args), [cart])
  const loads = useBloc(cart, { select: (state) => state.loads })
  useEffect(() => {
    // At 0 no read has been counted yet, so there is nothing to report. The effect hangs on the
    // count and not on the rows: a second read reports again, while a changed quantity alone
    // doesn't.
    if (loads > 0) trackCartLoaded(cart.state, sourcePageId)
  }, [cart, loads, sourcePageId])

  useLifecycle({ onResume: () => cart.resume() })
  useSignal(pubSub.reloadCart, () => void cart.add({ kind: 'FetchCartEvent' }))
  useSignal(pubSub.reloadHome, () => void cart.reloadPage())
  useSignal(pubSub.reloadReward, () => void cart.reloadPage())
  useSignal(cartNotices, (notice) => {
    // The notices don't belong to this page alone, so one may arrive while another page lies on
    // top; this page then leaves it alone.
    if (!navigator.isTop(route)) return
    hideSnackBar()
    cart.snackBars.show(notice, { isForce: true })
  })

  useSignal(cart.moments, async (moment) => {
    switch (moment.kind) {
      case 'EmptyState':
        trackViewCartShopNow()
        return close()
      case 'ShowPromotionInfoMessage':
        return showOverLimitPromoDialog(moment.message)
      case 'RemoveProductBuyTogetherDialogShownState': {
        // The place on top is checked first, so a covered page never asks. If the buyer keeps the
        // offer, nothing is sent and the cart stays as it is; otherwise the moment's own product,
        // expected row and reward go back to the cart in the event.
        if (!navigator.isTop(route) || (await keepsOffer(moment))) return
        return cart.add({ ...moment, kind: 'ProductBuyTogetherDropped' })
      }
    }
  })

  return (
    <Provide blocs={[cart, checkout]}>
      <section
        ref={sheet}
        className="flex h-dvh min-h-0 flex-col overflow-hidden rounded-t-8 bg-white pt-[calc(16px+env(safe-area-inset-top))] pb-[env(safe-area-inset-bottom)]"
      >
        <CartAppBar cart={cart} onClose={() => close()} />
        <Divider />
        <CartBody />
      </section>
    </Provide>
  )
}

async function openCart(cart: CartBloc, checkout: CartCheckout, args: CartArguments): Promise<void> {
  const { toastMessage, cartVerifyData, requestProductForCheckout } = args
  if (toastMessage) cart.snackBars.show({ type: 'info', message: toastMessage })
  if (cartVerifyData) cart.adoptVerification(cartVerifyData)
  // Not awaited, so that slow information holds up neither the rows nor the checkout.
  void cart.fetchLWCartInfo()
  await cart.add({ kind: 'FetchCartEvent' })
  // Runs only once the promise of the fetch has resolved. The same verification serves twice: the
  // cart adopts it before the fetch, and the checkout goes on from it here.
  if (cartVerifyData) await checkout.goOn(cartVerifyData)
  // The buyer sees the cart first.
  if (requestProductForCheckout) after(1000, () => checkout.showCheckoutCondition())
}

function CartAppBar({ cart, onClose }: { cart: CartBloc; onClose: () => void }) {
  const cartTitle = useBloc(cart, { select: (state) => state.cartTitle })
  const user = useBloc(session.user)
  // A missing or empty last name gives way to the first name, and without a user the greeting ends
  // with no name. It is seen only while the cart has no title of its own.
  const greeting = `Giỏ hàng của ${genderTitle()} ${user?.lastName || (user?.firstName ?? '')}`
  return (
    <TitleBar
      title={cartTitle || greeting}
      leading={<CloseButton onClose={onClose} data-testid="cart_close" />}
    />
  )
}
