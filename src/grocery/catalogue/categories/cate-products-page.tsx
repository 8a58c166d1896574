import { useEffect } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { fetchCart } from '@/grocery/cart/fetch-cart'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { useLeaving } from '@/grocery/core/use-leaving'
import type { IconEntity } from '@/grocery/product/icons-entity'
import { verifyStation } from '@/grocery/shared/dialogs/verify-station'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import {
  WidgetProductListingEmpty,
  WidgetProductListingLoading,
} from '@/grocery/shared/listing/listing-states'
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { ListingCategoryBloc, pageId } from './listing-category-bloc'
import { WidgetCateError } from './widget-cate-error'
import { WidgetCateProductTabView } from './widget-cate-product-tab-view'
import { WidgetCateProductsAppBar } from './widget-cate-products-app-bar'

/** The store by its categories. */
export default function CateProductsPage(args: ArgumentsOf<'ogListing'>) {
  const { iconId, urlParams = '', sourcePageId = '', isFromDeeplink = false } = args
  const categories = useOwnBloc(() => new ListingCategoryBloc(args))
  const state = useBloc(categories)
  const selectedCateId = useBloc(categories.selectedParentCateId)
  const route = useRoute()
  const leave = useLeaving(() => isFromDeeplink)

  useEffect(() => {
    void categories.load()
    const verify = () => verifyStation({ route, onChangeStationSuccess: changeStation })
    const changeStation = () => {
      void verify()
      void categories.load()
      showSnackBar({ type: 'success', message: 'Đổi điểm nhận hàng thành công.', bottomPadding: 58 })
    }
    if (isFromDeeplink) void verify()
  }, [categories, route, isFromDeeplink])
  useSignal(pubSub.syncDataAfterLoggedIn, () => {
    categories.refresh()
    void fetchCart()
  })

  const show = ({ id, deepLink }: IconEntity) => {
    if (!categories.animateTo(id)) void goToUrl(deepLink)
  }
  return (
    <div className="relative flex size-full flex-col bg-white">
      {state.kind === 'ProductsCategoryLoadFailure' ? (
        <WidgetCateError
          {...state}
          sourcePageId={sourcePageId}
          onBack={leave}
          onRetry={() => void categories.load()}
        />
      ) : (
        <>
          <WidgetCateProductsAppBar categories={categories} onBack={leave} onCateSelected={show} />
          <div className="min-h-0 grow overflow-hidden">
            {state.kind === 'ProductsCategoryLoadInProgress' && <WidgetProductListingLoading />}
            {state.kind === 'ProductsCategoryEmpty' && <WidgetProductListingEmpty />}
            {state.kind === 'ProductsCategoryVisibleOnScreen' && (
              <TabBarViewClone controller={state.tabs}>
                {state.categories.map((category) => (
                  <WidgetCateProductTabView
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
      <WidgetCommonBottomPayment
        pageId={pageId}
        urlParams={urlParams}
        cateIconId={iconId}
        onCateSelected={({ icon }) => show(icon)}
        selectedCateId={selectedCateId}
      />
    </div>
  )
}
