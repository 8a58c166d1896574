/*
 * Shows a page of dish suggestions over a payment bar that stays in place in every state. The page
 * owns a DishBloc, built from the parameters of its address, and loads it on mount; the state's
 * kind then picks the loading shapes, the list, the empty notice or the failure with a retry. The
 * list reports back taps, dishes seen and nearing its end, and a tap opens the sheet of
 * ingredients.
 */
import { useEffect } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import type { DishEntity } from '@/grocery/base/dishes/dish-entity'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { trackDishView } from '@/grocery/base/tracking/dish-events'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { readText } from '@/platform/json/readers'
import { useNavigator } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { DishBloc, pageId } from './dish-bloc'
import { DishListing, DishListingLoading } from './dish-listing'

/** What could be cooked tomorrow; each dish leads to its ingredients. */
export default function DishListPage({ parameters = {} }: ArgumentsOf<'ogDishList'>) {
  // Built by a function, so the bloc is made for this page and kept across renders instead of
  // being created on each one.
  const dishes = useOwnBloc(() => new DishBloc(parameters))
  const state = useBloc(dishes)
  const navigator = useNavigator()
  const leave = useLeaving(() => !navigator.canPop)
  // The view is reported once per bloc, next to the first load; a retry calls load alone and so
  // doesn't count as another view.
  useEffect(() => {
    trackDishView({ pageId })
    void dishes.load()
  }, [dishes])

  const open = ({ id: dishId, name: dishName }: DishEntity, position: number) => {
    // Tracked before the sheet opens, while the position still points at the tapped dish in the
    // current state.
    dishes.trackingDishClick(position)
    // The page that led here is passed on to the sheet, while pageId names this page as the place
    // where the dish was opened.
    const sourcePageId = readText(parameters.source_page_id)
    void openPage('WidgetDishProductBottomSheet', { dishId, dishName, pageId, sourcePageId })
  }
  return (
    <div className="flex size-full flex-col bg-white">
      <PageBar title="Ngày mai ăn gì?" onBack={leave} />
      <div className="min-h-0 grow">
        <Scroller>
          {state.kind === 'DishLoadInProgress' && <DishListingLoading />}
          {state.kind === 'DishLoadDataSuccess' && (
            <DishListing
              {...state}
              onTap={open}
              onSeen={(position) => dishes.trackingDishImpression(position)}
              onLoadMore={() => void dishes.loadMore()}
            />
          )}
          {state.kind === 'DishDataEmpty' && (
            <NothingFound
              image="img_chi1"
              title="Hiện tại không có món ăn nào."
              message="Quay lại sau bạn nhé."
            />
          )}
          {state.kind === 'DishLoadDataFailure' && (
            <LoadingFailed image="img_chi1" onRetry={() => void dishes.load()} />
          )}
        </Scroller>
      </div>
      <CommonBottomPayment pageId={pageId} />
    </div>
  )
}
