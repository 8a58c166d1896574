/*
 * Shows the payment bar, its cart-only form and the category sheet as live specimens. A tap on a
 * cart button runs one chain: sign the buyer in over a message channel, replace the pre-checkout
 * step, fill the shared quantities, fetch the cart, tick its rows, then push a page with the bar.
 * The quantities, the selection and the navigator live outside the component, so each run empties
 * them before it fills them again. The log below the buttons stays on screen while pages come and
 * go.
 */
import { useState } from 'react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { CartProduct } from '@/grocery/base/cart/cart-product'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { clearProductsSelected, productSelected } from '@/grocery/base/cart/saved-cart'
import { showCategoryBottomSheet } from '@/grocery/base/category-sheet/show-category-bottom-sheet'
import { openPage } from '@/grocery/base/grocery-pages'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { preCheckout } from '@/grocery/base/payment-bar/pre-checkout'
import { voucherSuggestion } from '@/grocery/base/payment-bar/voucher-suggestion-cubit'
import { connectHost } from '@/platform/host/host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { findGoods, quantitiesInCart } from '../../answers/grocery/goods'
import { choose } from '../../choices'
import groceryHost from '../../host/grocery'
import mainHost from '../../host/main'
import socialShare from '../../host/social-share'
import { serveHost } from '../../host-port'
import { buyer } from '../../host-state'
import { LogView } from '../../log-view'

/** What the buyer has in the cart, and how the server finds it. */
const carts = {
  'Giỏ trống': [],
  'Chưa chọn món nào': ['Trứng gà', 'Táo'],
  'Câu trả lời tốt': ['Trứng gà', 'Táo'],
  'Câu trả lời có câu hỏi': ['Trứng gà', 'Nấm rơm'],
} as const

export default {
  'Payment bar: tap Đặt mua, twice, and go back during the check': <Checkout />,
  'CommonBottomPayment: onlyCart': (
    <div className="-m-16">
      <CommonBottomPayment
        pageId="og_promotional_offers"
        type="onlyCart"
        isLoadDataOnInit={false}
        isHideVoucherSuggestion
      />
    </div>
  ),
  'Categories: one marked': (
    <Button onClick={() => void showCategoryBottomSheet({ selectedIconId: '204' })}>Danh mục</Button>
  ),
}

/**
 * Keeps only the name of the tapped cart in its own state. The cart itself goes through the shared
 * stores, where the payment bar on the pushed page reads it.
 */
function Checkout() {
  const [chosen, setChosen] = useState<string>()
  // Follows the top of the navigation stack, so the line below the buttons changes on a push or a
  // way back. An empty stack or a page without a name gives an empty text.
  const page = useBloc(rootNavigator, { select: (stack) => stack.at(-1)?.name ?? '' })
  const open = async (name: keyof typeof carts) => {
    setChosen(name)
    signIn()
    preparePayment()
    // The map outlives a run: without this, the eggs of an earlier tap would still be there when
    // 'Giỏ trống' is chosen.
    quantitiesInCart.clear()
    for (const good of carts[name]) {
      // Takes the first match for the name. A name that finds nothing is skipped, and a found
      // product gets quantity 2, so 'Câu trả lời tốt' leads to two products with two pieces each.
      const [found] = findGoods(good)
      if (found) quantitiesInCart.set(found.product_id, 2)
    }
    clearProductsSelected()
    // Comes after the quantities are set, since the rows ticked below are taken from this answer
    // and not from the names in carts.
    const cart = await fetchCart()
    // A failed fetch and 'Chưa chọn món nào' both give no rows to tick. In the second case the
    // quantities are still set, so the cart is filled while nothing in it is selected.
    const rows = cart.ok && name !== 'Chưa chọn món nào' ? cart.value.products : []
    for (const row of rows) productSelected(CartProduct.make({ ...row, isChecked: true }))
    await voucherSuggestion.fetchVoucher()
    // The condition never holds, so no page stops the popping and a page from an earlier run does
    // not remain under the new one.
    rootNavigator.popUntil(() => false)
    void rootNavigator.push(<Page />, { name: 'ogListing' })
  }
  return (
    <div className="flex flex-col gap-12">
      <div className="flex flex-wrap gap-8">
        {(Object.keys(carts) as (keyof typeof carts)[]).map((name) => (
          <Button key={name} isPressed={name === chosen} onClick={() => void open(name)}>
            {name}
          </Button>
        ))}
        <Button onClick={() => rootNavigator.back()}>Quay lại</Button>
      </div>
      <p>Trang trên cùng: {page}</p>
      <div className="-mx-16 flex h-360 justify-center overflow-hidden *:w-full!">
        <LogView />
      </div>
    </div>
  )
}

/**
 * The bar is told not to load on init because open has already fetched the cart and the voucher
 * before it pushes this page.
 */
const Page = () => (
  <div className="flex size-full flex-col bg-surface">
    <h1 className="grow p-16 text-16 font-medium">Rau củ quả</h1>
    <CommonBottomPayment pageId="og_listing" isLoadDataOnInit={false} />
  </div>
)

interface ButtonProps {
  onClick: () => void
  isPressed?: boolean
  children: string
}

function Button({ onClick, isPressed, children }: ButtonProps) {
  return (
    <button
      type="button"
      aria-pressed={isPressed}
      className="h-36 rounded-4 border border-line-strong px-12 text-14 aria-pressed:border-brand"
      onClick={onClick}
    >
      {children}
    </button>
  )
}

/** The sample buyer on this page, with a phone that answers and keeps its log. */
export function signIn(): void {
  // Each call makes a fresh pair of ports: one end is served by the merged answers, the other is
  // what the app talks to. In the merge, a later host wins where two answer the same path.
  const { port1, port2 } = new MessageChannel()
  serveHost(port1, { ...groceryHost, ...mainHost, ...socialShare })
  connectHost(port2)
  session.user.update(UserInfo.read(buyer))
}

/** The steps before the checkout, as a buyer passes them who has nothing left to do there. */
function preparePayment(): void {
  // The check is slow enough for a second tap, or for the way back.
  choose({ network: 'good' })
  // Swaps the real preparation for one with two outcomes, chosen by isVerifyPromotion: report that
  // the promotion is being verified, or open the checkout with the given product hashes and return
  // undefined.
  preCheckout.update({
    prepareToCheckout: async ({ isVerifyPromotion, productHashes }) => {
      if (isVerifyPromotion) {
        choose({ network: 'slow' })
        // The network turns good again after 1000 ms, so the slowness covers the check and not
        // what the buyer does later.
        after(1000, () => choose({ network: 'good' }))
        return 'on_verify_promotion'
      }
      void openPage('ogCheckout', { productHashes })
      return undefined
    },
  })
}
