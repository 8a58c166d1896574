/*
 * Draws the bar at the foot of a page and decides where its taps lead. At its start it loads the
 * cart and the voucher, unless the page has done so, and follows the unread messages. What it
 * shows comes from state shared by all bars, so a change reaches those on pages below, too. Paying
 * is left to startCheckout, which gets the bar's props; the chat and the categories let one tap
 * through at a time.
 */
import { useEffect, useEffectEvent } from 'react'
import { session } from '@/common/session/session'
import { later } from '@/common/ui/frame/later'
import { openPage, openPageAlone } from '@/grocery/base/grocery-pages'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { pause } from '@/platform/time/timer'
import { savedCart } from '../cart/saved-cart'
import { getProductsSelectedFinalPrices } from '../cart/saved-cart-totals'
import type { ChosenCategory } from '../category-sheet/show-category-bottom-sheet'
import { goToUrl } from '../links/go-to-url'
import { trackChangeTab, trackOpenCart } from '../tracking/shopping-events'
import { BottomTab } from '../ui/bottom-tab'
import { ItemBottomCart, ItemBottomChat } from './bottom-payment-tabs'
import { CartAndPayment, ItemBottomPayment } from './cart-and-payment'
import { loadBottomPayment } from './load-bottom-payment'
import { openChatPortal } from './open-chat-portal'
import { type CheckoutStart, startCheckout } from './start-checkout'
import { followMessages, refreshUnreadMessages } from './unread-messages'
import { isDrawn, voucherSuggestion } from './voucher-suggestion-cubit'

/**
 * Takes in what startCheckout needs, so that the props can be handed on to it as they are.
 */
interface CommonBottomPaymentProps extends CheckoutStart {
  /** Pages that wait for their content let the bar come with it. */
  isVisible?: boolean
  /** Without the ways to other pages: `onlyCart`. */
  type?: 'full' | 'onlyCart'
  /** A part of a page that has loaded the cart already doesn't do it again. */
  isLoadDataOnInit?: boolean
  /**
   * Read when the bar starts; without it the voucher is asked for while its status is still
   * 'init'.
   */
  isForceFetchVoucher?: boolean
  /**
   * The voucher is then neither fetched nor drawn.
   */
  isHideVoucherSuggestion?: boolean
  /** In place of opening the home. */
  onTapHome?: () => void
  /** Called before the cart opens. */
  onTapCart?: () => void
  /** The icon that the buyer came by: it decides which categories there are. */
  cateIconId?: string
  /** Marked among the categories. */
  selectedCateId?: string
  /** In place of following the category's link. */
  onCateSelected?: (category: ChosenCategory) => void
}

/** Ends most pages of the grocery: the cart, the way to the checkout, and above them a voucher for the buyer. */
export function CommonBottomPayment({
  isVisible = true,
  type = 'full',
  isLoadDataOnInit = true,
  isForceFetchVoucher = false,
  isHideVoucherSuggestion = false,
  ...props
}: CommonBottomPaymentProps) {
  const { pageId, urlParams, onTapCart } = props
  // An effect event reads the current props without being a dependency, so the effect below runs
  // at the start and not again when a prop changes.
  const load = useEffectEvent(
    () => isLoadDataOnInit && loadBottomPayment({ isForceFetchVoucher, isHideVoucherSuggestion }),
  )
  useEffect(() => void load(), [])
  // followMessages returns its unsubscribe, which React calls when the bar goes.
  useEffect(followMessages, [])
  // Counts at the start and again when a hidden bar becomes visible.
  useEffect(() => {
    if (isVisible) void refreshUnreadMessages()
  }, [isVisible])
  // The count belongs to the buyer, so a login or logout makes the old one void.
  useBlocListener(session.user, () => void refreshUnreadMessages())
  // Stays true for a suggestion that was just put aside, which has to remain mounted while it
  // folds away.
  const isSuggesting = useBloc(voucherSuggestion, { select: isDrawn })
  const openChats = useOneAtATime(openChatPortal)
  const openCategories = useOneAtATime(chooseCategory)
  // Has to stand below the hooks, as React needs the same ones in each render. A bar that isn't
  // visible yet therefore loads its data already.
  if (!isVisible) return null

  // Unlike onTapHome, the page's onTapCart doesn't replace anything: the cart opens after it.
  const openCart = () => {
    onTapCart?.()
    trackOpenCart({ pageId })
    void openPage('CartPage', {
      sourcePageId: pageId,
      autoPopIfEmptyCart: false,
      sourceUrlParams: urlParams ?? '',
    })
  }
  // Needs no guard against a second tap, since startCheckout ignores calls from a page that is
  // already on its way.
  const pay = () => void startCheckout(props)
  return (
    <footer className="relative shrink-0 bg-white pb-[env(safe-area-inset-bottom)]">
      {!isHideVoucherSuggestion && isSuggesting && <VoucherSuggestion />}
      <div className="flex h-64 items-center border-t border-line p-4">
        {type === 'full' ? (
          <>
            <nav className="flex w-1/2 *:flex-1">
              <BottomTab
                title="Trang chủ"
                icon="icon24_back_to_home"
                isSelected={pageId === 'og_home'}
                onTap={props.onTapHome ?? openHome}
              />
              <BottomTab
                title="Danh mục"
                icon="icon24_category_new"
                onTap={() => openCategories(props)}
                label="category_label"
              />
              <ItemBottomChat onTap={openChats} />
            </nav>
            <CartAndPayment onTapCart={openCart} onTapPayment={pay} />
          </>
        ) : (
          <div className="flex grow items-center gap-12 pl-8">
            <ItemBottomCart onTap={openCart} />
            <TemporaryTotal />
            <ItemBottomPayment onTap={pay} />
          </div>
        )}
      </div>
    </footer>
  )
}

/**
 * The dynamic import keeps its code out of the bar's own.
 */
const VoucherSuggestion = later(async () => (await import('./voucher-suggestion')).VoucherSuggestion)

/**
 * Shows the price of the ticked products beside the button, which for that reason is drawn without
 * `hasPrice` in the `onlyCart` bar.
 */
function TemporaryTotal() {
  const price = useBloc(savedCart, { select: getProductsSelectedFinalPrices })
  return (
    <p className="grow text-right">
      Tạm tính
      <span className="block text-16 font-bold text-brand">{formatCurrencyD(price)}</span>
    </p>
  )
}

const openHome = () => void openPageAlone('ogHomeV2', {}, { transition: 'none' })

/**
 * Ends after the sheet has closed and the choice was passed on. Until then useOneAtATime holds
 * back further taps, so a second sheet can't open above the first.
 */
async function chooseCategory({
  pageId,
  cateIconId,
  selectedCateId,
  onCateSelected,
}: CommonBottomPaymentProps): Promise<void> {
  const { showCategoryBottomSheet } = await import('../category-sheet/show-category-bottom-sheet')
  const category = await showCategoryBottomSheet({ iconId: cateIconId, selectedIconId: selectedCateId })
  // The sheet was closed without a choice.
  if (!category) return
  // The sheet is on its way out.
  await pause(200)
  // A page with its own handler gets the category as it is; neither the tracking nor the link
  // below applies then.
  if (onCateSelected) return onCateSelected(category)
  const { icon, position } = category
  // A category without a link leads nowhere, and isn't tracked either.
  if (icon.deepLink === '') return
  trackChangeTab({ iconName: icon.name, iconId: icon.id, pageId, position, type: 'menu_popup' })
  void goToUrl(icon.deepLink)
}
