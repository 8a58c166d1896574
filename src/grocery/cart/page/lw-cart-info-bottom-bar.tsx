/*
 * Shows a bar that tells the buyer how far the ticked products are from a lucky reward. What to
 * say comes from the cart bloc, the sum of the ticked products from the saved cart, and
 * luckyMessage joins the two, so the text follows either of them. There are two forms of the bar,
 * and only the one for lucky money has a link and can be closed.
 */
import { CloseButton } from '@/common/ui/kit/close-button'
import { HtmlView } from '@/common/ui/media/html-view'
import type { LWCartInfo } from '@/grocery/base/cart/cart-records'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { getProductsSelectedFinalPrices } from '@/grocery/base/cart/saved-cart-totals'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from './cart-bloc'

/** How much more the buyer has to tick for a turn at the lucky wheel, or for lucky money. */
export function LWCartInfoBottomBar() {
  const cart = useProvided(CartBloc)
  const info = useBloc(cart, { select: (state) => state.lwCartInfo })
  const selected = useBloc(savedCart, { select: getProductsSelectedFinalPrices })
  if (!info) return null

  const { type, image, remindMessage, successMessage } = info
  const message = luckyMessage(info, selected)
  if (type === 'Lucky-Money')
    return (
      <aside className="flex shrink-0 items-center border-t border-line bg-[#fbedeb] px-12 py-11 text-body">
        {image && <GroceryPicture url={image} width={24} height={24} className="mr-8 shrink-0" />}
        <HtmlView
          html={`${message}<a href="#"> Chi tiết</a>`}
          onLinkTap={() => void goToUrl(`${groceryAddresses.WEB_HOME_URL()}/chi-tiet-li-xi`)}
          className="min-w-0 grow"
        />
        <CloseButton onClose={() => cart.hideLWCartInfo()} className="ml-8" />
      </aside>
    )
  // Needed for this form only: the lucky money bar has returned above and shows even with an empty
  // text, as its link remains.
  if (remindMessage === '' || successMessage === '') return null
  return (
    <aside className="flex shrink-0 items-center gap-8 border-t border-line bg-white px-12 py-8">
      <GroceryPicture url={image} width={32} height={32} className="shrink-0" />
      <HtmlView html={message} className="min-w-0 grow" />
    </aside>
  )
}

export function luckyMessage(info: LWCartInfo, selected: number): string {
  const { needNmvOrderAmount: need, remindMessage, successMessage } = info
  // Without this line, 0 < 0 would be false, and a buyer who has ticked nothing would read the
  // success message.
  if (need === 0 && selected === 0) return remindMessage
  // With 200000 needed and 150000 ticked, each remind_money in the text becomes the formatted
  // 50000. At exactly 200000 nothing is lacking, so the success message shows.
  return selected < need
    ? remindMessage.replaceAll('remind_money', formatCurrencyD(need - selected))
    : successMessage
}
