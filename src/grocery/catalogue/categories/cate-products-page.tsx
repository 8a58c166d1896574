/*
 * Brings the category page together: the bloc loads and keeps the state, and the page draws a
 * failure, a placeholder, an empty notice or the tabs with their products. The payment bar stays
 * below in all of these states. A change of station and a login both reach the bloc from here.
 * Categories chosen in the search or in the bar's menu take the same way through show.
 */
import { useEffect } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { fetchCart } from '@/grocery/base/cart/fetch-cart'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { verifyStation } from '@/grocery/base/dialogs/verify-station'
import type { IconEntity } from '@/grocery/base/goods/icons'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { ProductListingEmpty } from '@/grocery/base/listing/listing-states'
import { ProductListingLoading } from '@/grocery/base/listing/product-listing-loading'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CateError } from './cate-error'
import { CateProductTabView } from './cate-product-tab-view'
import { CateProductsAppBar } from './cate-products-app-bar'
import { ListingCategoryBloc, pageId } from './listing-category-bloc'

/** The store by its categories. */
export default function CateProductsPage(args: ArgumentsOf<'ogListing'>) {
  const { iconId, urlParams = '', sourcePageId = '', isFromDeeplink = false } = args
  // Made from the arguments of the first render; the bloc keeps them for each later load, so the
  // link's parameters hold after a change of station, too.
  const categories = useOwnBloc(() => new ListingCategoryBloc(args))
  const state = useBloc(categories)
  const selectedCateId = useBloc(categories.selectedParentCateId)
  const route = useRoute()
  const leave = useLeaving(() => isFromDeeplink)

  // Loading doesn't wait for the station check. Should the station change meanwhile, load runs
  // again, and the bloc drops the answer to the earlier request because its number is no longer
  // the latest.
  useEffect(() => {
    void categories.load()
    // The two functions name each other; that works because changeStation is read only when verify
    // runs, after both are set.
    const verify = () => verifyStation({ route, onChangeStationSuccess: changeStation })
    // Checks again from the new station, and replaces all tabs and lists, since their products
    // belong to the old one.
    const changeStation = () => {
      void verify()
      void categories.load()
      showSnackBar({ type: 'success', message: 'Đổi điểm nhận hàng thành công.', bottomPadding: 58 })
    }
    if (isFromDeeplink) void verify()
  }, [categories, route, isFromDeeplink])
  // Reloads only the list in view; the cart is fetched beside it.
  useSignal(pubSub.syncDataAfterLoggedIn, () => {
    categories.refresh()
    void fetchCart()
  })

  // animateTo answers false while no tabs are shown and for a category without one, such as those
  // of the type deeplink. Then its own address is opened.
  const show = ({ id, deepLink }: IconEntity) => {
    if (!categories.animateTo(id)) void goToUrl(deepLink)
  }
  return (
    <div className="relative flex size-full flex-col bg-white">
      {state.kind === 'ProductsCategoryLoadFailure' ? (
        <CateError
          {...state}
          sourcePageId={sourcePageId}
          onBack={leave}
          onRetry={() => void categories.load()}
        />
      ) : (
        <>
          <CateProductsAppBar categories={categories} onBack={leave} onCateSelected={show} />
          <div className="min-h-0 grow overflow-hidden">
            {state.kind === 'ProductsCategoryLoadInProgress' && <ProductListingLoading />}
            {state.kind === 'ProductsCategoryEmpty' && <ProductListingEmpty />}
            {state.kind === 'ProductsCategoryVisibleOnScreen' && (
              <TabBarViewClone controller={state.tabs}>
                {state.categories.map((category) => (
                  <CateProductTabView
                    key={category.icon.id}
                    category={category}
                    sourcePageId={sourcePageId}
                  />
                ))}
              </TabBarViewClone>
            )}
          </div>
        </>
      )}
      <CommonBottomPayment
        pageId={pageId}
        urlParams={urlParams}
        cateIconId={iconId}
        onCateSelected={({ icon }) => show(icon)}
        selectedCateId={selectedCateId}
      />
    </div>
  )
}
