/*
 * Opens the sheets that offer a buyer further products, and shows some of their parts in place.
 * The sheets depend on shared state as well as on props, so a tap prepares that first. For the new
 * buyer, all buttons but the one with the failing cart go through `open`, which sets the
 * configuration, fills the sample cart, fetches it and then shows the sheet. `productOf` finds the
 * products by name, and `iceCream` converts one for the new-buyer sheets.
 */
import { toCartProduct } from '@/grocery/base/cart/cart-product-mappers'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import {
  showApplyPromotionBottomSheet,
  showSelectProductBottomSheet,
} from '@/grocery/base/cart/new-buyer-sheets'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { ProductEntity } from '@/grocery/base/goods/product-entity'
import { toProductNewBuyer } from '@/grocery/base/goods/product-new-buyer'
import { openPage } from '@/grocery/base/grocery-pages'
import { PromotionCardsInDetail } from '@/grocery/base/listing-sheets/promotion-cards-in-detail'
import { SuggestionProducts } from '@/grocery/base/suggestions/suggestion-products'
import { SuggestionProductsLoading } from '@/grocery/base/suggestions/suggestion-products-loading'
import { rootNavigator } from '@/platform/navigation/navigator'
import { findGoods, quantitiesInCart } from '../../answers/grocery/goods'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

/**
 * Each path stands for one row of suggestions, so two paths give two rows; the last pair is there
 * for the case where nothing loads.
 */
const strips = [
  ['Một hàng', ['/product/cross-sell?dish=lau']],
  ['Hai hàng', ['/product/cross-sell?dish=lau', '/product/cross-sell']],
  ['Không tải được', ['/product/nothing', '/product/nowhere']],
] as const

export default {
  'New buyer: one more product at the special price': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => void open(true, () => showApplyPromotionBottomSheet(iceCream()))}>
        Chọn giá mua
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          void open(false, () => showSelectProductBottomSheet({ currentProduct: toCartProduct(iceCream()) }))
        }
      >
        Chọn sản phẩm
      </SpecimenButton>
      <SpecimenButton
        onTap={() => {
          // Set before `open` fetches the cart, so that the ice cream can already be in the
          // answer, next to the product that `open` adds.
          quantitiesInCart.set(iceCream().id, 1)
          void open(true, () => showSelectProductBottomSheet({ isDismissible: false }))
        }}
      >
        Lựa chọn sản phẩm
      </SpecimenButton>
      <SpecimenButton
        onTap={() => {
          // The fault must be in place before the sheet asks for the cart. This button doesn't use
          // `open`, because the `fetchCart` in there could use up the single failure before the
          // sheet appears.
          choose({ failing: 'api/v1/cart', failsOnce: true })
          void showSelectProductBottomSheet()
        }}
      >
        Giỏ hàng lỗi một lần
      </SpecimenButton>
    </div>
  ),
  'SuggestionProductsSheet: what goes with a product': (
    <div className="flex flex-wrap gap-8">
      {strips.map(([name, paths]) => (
        <SpecimenButton key={name} onTap={() => openSuggestions(paths)}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
  'SuggestionProducts, mini': (
    <SpecimenButton
      onTap={() => {
        connectPhone()
        void rootNavigator.push(
          <div className="pt-48">
            <SuggestionProducts url="/product/cross-sell" cardType="mini" pageId="" sourcePageId="og_home" />
          </div>,
        )
      }}
    >
      Trang có gợi ý
    </SpecimenButton>
  ),
  'PromotionCardsInDetail: a gift, an offer to buy together, both': (
    <div className="-mx-16 flex flex-col gap-12">
      {[['Bơ sáp'], ['Cà phê'], ['Cà phê', 'Bơ sáp']].map((names) => (
        <PromotionCardsInDetail
          key={names.join()}
          cards={names.flatMap((name) => productOf(name).promotionCards)}
          onTap={() => {}}
        />
      ))}
    </div>
  ),
  SuggestionProductsLoading: (
    <div className="-mx-16">
      <SuggestionProductsLoading cardType="normal" />
    </div>
  ),
}

/**
 * The page is opened by its name, so the paths travel as arguments and not as props.
 */
function openSuggestions(paths: readonly string[]): void {
  connectPhone()
  void openPage('SuggestionProductsSheet', { paths, pageId: 'og_listing', sourcePageId: 'og_home' })
}

async function open(isActive1kNew: boolean, show: () => Promise<unknown>): Promise<void> {
  connectPhone()
  // The flag is the one setting that differs between callers; the spread keeps the rest of the
  // configuration as it is.
  groceryShared.configuration.update((now) => ({ ...now, isActive1kNew }))
  // Sets the quantity and doesn't add to it, so repeated taps leave one unit in the cart.
  quantitiesInCart.set(productOf('Cải ngọt').id, 1)
  // Awaited so that the sheet opens on a cart that has been fetched; if the fetch rejects, `show`
  // isn't called.
  await fetchCart()
  await show()
}

/**
 * A function and not a constant, so the product is looked up and converted at each use.
 */
const iceCream = () => toProductNewBuyer(productOf('Kem vani'))

/**
 * Takes the first match, so the name must be distinct enough to put the wanted product first.
 */
function productOf(name: string): ProductEntity {
  return ProductEntity.read(findGoods(name)[0])
}
