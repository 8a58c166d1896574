/*
 * Holds the tab bar and a panel for each tab, and ties both to the bloc that has the lists. The
 * controller knows which tab is in view, the bloc's `dataMapTab` what each one contains, keyed by
 * the tab's value. Opening, refreshing, loading more and buying again are requests to the bloc,
 * whose new state then comes back through `useBloc`. Panels out of view are hidden but stay
 * mounted.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabController } from '@/common/ui/frame/tab-controller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import type { OrderListTabData } from '@/grocery/base/orders/order-list-tabs'
import { trackMyOrderList } from '@/grocery/base/tracking/profile-events'
import { TabTitle } from '@/grocery/base/ui/tab-title'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { rateOrder } from '../parts/rate-order'
import type { OrderListArguments } from './order-list-arguments'
import type { OrderListBloc } from './order-list-bloc'
import { OrderTabView } from './order-tab-view'

interface OrderTabsProps {
  bloc: OrderListBloc
  /** At least one. */
  tabs: readonly OrderListTabData[]
  args: OrderListArguments
}

/** The tabs of the buyer's orders, each with its list. They change by a tap on the bar alone. */
export function OrderTabs({ bloc, tabs, args }: OrderTabsProps) {
  // Made once, on the first render. Later changes of `tabs` or `args` neither move the bar nor
  // change its length.
  const [controller] = useState(() => new TabController(tabs.length, startIndex(tabs, args)))
  const { index } = useBloc(controller)
  const { dataMapTab } = useBloc(bloc)
  // Read from the controller at the time of the call, so that work which ends later, such as a
  // rating, refreshes the tab then in view.
  const current = () => tabs[controller.index]?.value ?? ''

  // An effect event sees the current props without being a dependency, so the effect below can run
  // on mount alone. Only this first opening passes on `args.orderNumber`.
  const openFirst = useEffectEvent(() => {
    trackMyOrderList({ tabId: tabIdOf(controller.index) })
    void bloc.open(current(), args.orderNumber)
  })
  useEffect(() => openFirst(), [])
  useSignal(pubSub.reloadOrderList, () => void bloc.refresh(current()))

  // The tab is the one tapped, even if another is in view when the 300 ms are over.
  const choose = (tab: number) => {
    trackMyOrderList({ tabId: tabIdOf(tab), sourceTabId: tabIdOf(controller.state.previousIndex) })
    // The bar moves first.
    after(300, () => void bloc.open(tabs[tab]?.value ?? ''))
  }

  // Waits for the rating page to give its result. Closing it refreshes the tab through
  // `refreshSoon`; "back-to-my-rating" starts a refresh and opens the buyer's ratings without
  // waiting for it. With no result the list stays as it is.
  const rate = async (stars: number, orderNumber: string) => {
    const result = await rateOrder(orderNumber, stars)
    if (result === 'did_taped_close') await bloc.refreshSoon(current())
    if (result === 'back-to-my-rating') {
      void bloc.refresh(current())
      void openPage('ogUserRatingPage')
    }
  }

  return (
    <>
      <TabBar
        controller={controller}
        isScrollable
        label="Đơn hàng của tôi"
        onTap={choose}
        className="h-48 shrink-0 border-b border-line"
        tabClassName="grow border-b-2 border-transparent px-12 text-body aria-selected:border-[#449460] aria-selected:font-bold aria-selected:text-[#449460]"
      >
        {tabs.map(({ value, label }) => {
          // Neither a missing list nor a total of 0 adds a number; a total of 3 adds "(3)".
          const total = dataMapTab.get(value)?.total
          return <TabTitle key={value} title={total ? `${label} (${total})` : label} />
        })}
      </TabBar>
      {tabs.map(({ value }, at) => {
        // Undefined while the bloc has no entry for the tab, whose panel then stays empty.
        const list = dataMapTab.get(value)
        return (
          <div key={value} role="tabpanel" hidden={at !== index} className="min-h-0 grow bg-surface">
            {list && (
              <OrderTabView
                list={list}
                tabId={tabIdOf(at)}
                onRefresh={() => bloc.refresh(value)}
                onLoadMore={() => void bloc.loadMore(value)}
                onRepurchase={(orderNumber) => void bloc.add({ kind: 'EventRepurchase', orderNumber })}
                onRating={(stars, orderNumber) => void rate(stars, orderNumber)}
              />
            )}
          </div>
        )
      })}
    </>
  )
}

/** Without a value, the place counts, never the server's choice. */
function startIndex(tabs: readonly OrderListTabData[], { t = '', tab = 0 }: OrderListArguments): number {
  // `tab` is a place counted from 0 and is taken as it is.
  if (t === '') return tab
  const wanted = tabs.findIndex(({ value }) => value === t)
  // A value that no tab has falls back to the first tab marked as selected.
  return wanted === -1 ? tabs.findIndex(({ isSelected }) => isSelected) : wanted
}

/** What events call a tab, whatever the server calls it. */
const tabIdOf = (index: number): string => ['inprogress', 'today_receive', 'history'][index] ?? 'inprogress'
