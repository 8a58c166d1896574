/*
 * Shows the orders in one paged list per category, under a tab bar that shares its controller with
 * the lists. Each OrderList owns a PagedList, which fetches through fetchOrders with the category
 * and filter it was made with. A changed filter therefore has to make new lists, which the key
 * made from its JSON text brings about.
 */
import type { ListedOrder } from '@/common/payment/order-history'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import type { CategoryOption } from '../../base/orders/category-option'
import { NoOrders } from './no-orders'
import { OrderRow } from './order-row'
import { fetchOrders, type OrderFilter } from './orders-api'

interface OrderTabsProps {
  categories: readonly CategoryOption[]
  /**
   * The id of the category to open with, not its place.
   */
  firstTab: string | undefined
  filter: OrderFilter
}

/** A list of orders for each kind of service. */
export function OrderTabs({ categories, firstTab, filter }: OrderTabsProps) {
  const hasTabs = categories.length > 0
  // Without categories there is a single list and no bar. Its id 'all' is turned into an undefined
  // group below, as is a category with that id, so the request names no category.
  const shown = hasTabs ? categories : [{ id: 'all' }]
  // A missing or unknown firstTab gives -1, which useTabs has to cope with. The place found is
  // valid for `shown` too, as both are the same list whenever there are categories.
  const tabs = useTabs(
    shown.length,
    categories.findIndex(({ id }) => id === firstTab),
  )
  return (
    <div className="flex size-full flex-col bg-line">
      {hasTabs && (
        <TabBar
          controller={tabs}
          isScrollable
          label="Dịch vụ"
          className="h-48 shrink-0 border-line border-b bg-white"
          tabClassName="px-16 text-14 text-body aria-selected:text-brand"
          indicator={<div className="absolute inset-x-16 bottom-0 h-2 bg-brand" />}
          onTap={(place) =>
            logEvent('utilities_order_history_button', { button_name: categories[place]?.id })
          }
        >
          {categories.map(({ name = '' }) => name.replaceAll(' tiện ích', '').trim())}
        </TabBar>
      )}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs}>
          {shown.map(({ id }) => (
            // Another filter makes another list; nothing else takes the buyer back to its top.
            <OrderList
              key={JSON.stringify(filter)}
              category={id === 'all' ? undefined : id}
              filter={filter}
            />
          ))}
        </TabBarViewClone>
      </div>
    </div>
  )
}

function OrderList({ category, filter }: { category: string | undefined; filter: OrderFilter }) {
  const orders = useOwnBloc(
    () =>
      new PagedList({
        // Pages are continued from an order, not by number: if the page before ended with 'OH6',
        // this one asks for what follows 'OH6'. The first page has none before it and sends no
        // lastItem.
        fetch: (_, __, before?: readonly ListedOrder[]) =>
          fetchOrders({ ...filter, group: category, lastItem: before?.at(-1)?.id }),
        itemsOf: (page) => page,
        idOf: ({ id }) => id,
      }),
  )
  return (
    <PagedListView list={orders} empty={<NoOrders />} className="p-16" label="Đơn hàng">
      {(order) => <OrderRow order={order} />}
    </PagedListView>
  )
}
