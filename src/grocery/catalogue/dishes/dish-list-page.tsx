import { useEffect } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { goToPage } from '@/grocery/core/og-router'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { trackDishView } from '@/grocery/core/tracking/dish-events'
import { useLeaving } from '@/grocery/core/use-leaving'
import type { DishEntity } from '@/grocery/shared/dishes/dish-entity'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetEmpty, WidgetOGError } from '@/grocery/shared/kit/widget-empty'
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { readText } from '@/platform/json/readers'
import { useNavigator } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { DishBloc, pageId } from './dish-bloc'
import { WidgetDishListing, WidgetDishListingLoading } from './widget-dish-listing'

/** What could be cooked tomorrow; each dish leads to its ingredients. */
export default function DishListPage({ parameters = {} }: ArgumentsOf<'ogDishList'>) {
  const dishes = useOwnBloc(() => new DishBloc(parameters))
  const state = useBloc(dishes)
  const navigator = useNavigator()
  const leave = useLeaving(() => !navigator.canPop)
  useEffect(() => {
    trackDishView({ pageId })
    void dishes.load()
  }, [dishes])

  const open = ({ id: dishId, name: dishName }: DishEntity, position: number) => {
    dishes.trackingDishClick(position)
    const sourcePageId = readText(parameters.source_page_id)
    void goToPage('WidgetDishProductBottomSheet', { dishId, dishName, pageId, sourcePageId })
  }
  return (
    <div className="flex size-full flex-col bg-white">
      <OGAppBar title="Ngày mai ăn gì?" onBack={leave} />
      <div className="min-h-0 grow">
        <Scroller>
          {state.kind === 'DishLoadInProgress' && <WidgetDishListingLoading />}
          {state.kind === 'DishLoadDataSuccess' && (
            <WidgetDishListing
              {...state}
              onTap={open}
              onSeen={(position) => dishes.trackingDishImpression(position)}
              onLoadMore={() => void dishes.loadMore()}
            />
          )}
          {state.kind === 'DishDataEmpty' && (
            <WidgetEmpty
              image="img_chi1"
              title="Hiện tại không có món ăn nào."
              message="Quay lại sau bạn nhé."
            />
          )}
          {state.kind === 'DishLoadDataFailure' && (
            <WidgetOGError image="img_chi1" onRetry={() => void dishes.load()} />
          )}
        </Scroller>
      </div>
      <WidgetCommonBottomPayment pageId={pageId} />
    </div>
  )
}
