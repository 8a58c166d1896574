/*
 * Draws one tab of the order list from the state it is handed. An error takes the whole tab, then
 * comes the notice for a tab without orders, and otherwise the orders run through one long list,
 * below station names when `isGroup` is set. Rows are rebuilt from all the loaded orders, so a
 * later page can add to a station further up. Reaching the end, refreshing and acting on an order
 * go back to the parent through callbacks.
 */
import { useMemo } from 'react'
import { FailedPage } from '@/common/ui/frame/awesome-list-view'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { MediumButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { LongList } from '@/common/ui/scroll/long-list'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { replacePage } from '@/grocery/base/grocery-pages'
import { trackBuyNow } from '@/grocery/base/tracking/profile-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useRoute } from '@/platform/navigation/use-route'
import { OrderItem } from './order-item'
import type { EmptyOrder, ListOrder } from './order-list'
import type { DataMapTab } from './order-list-bloc'

interface OrderTabViewProps {
  list: DataMapTab
  /**
   * Goes into the buy-now event and on to the orders. It has no part in choosing the list.
   */
  tabId: string
  onRefresh: () => Promise<void>
  onLoadMore: () => void
  /**
   * This and `onRating` pass through `actions` to `OrderItem` untouched.
   */
  onRepurchase: (orderNumber: string) => void
  onRating: (stars: number, orderNumber: string) => void
}

/** What one tab shows: its orders, why there are none, or what went wrong. */
export function OrderTabView({ list, tabId, onRefresh, onLoadMore, ...actions }: OrderTabViewProps) {
  const { listItem, isGroup, skip, emptyOrder, error, isLoadingMore, hasNextFailed } = list
  // Depends on the identity of `listItem`: orders pushed into the same array would leave the old
  // rows standing.
  const rows = useMemo(() => (isGroup ? groupedRows(listItem) : listItem.map(toRow)), [listItem, isGroup])

  // Comes before the check for orders, so an error covers even those already loaded. A failed next
  // page is `hasNextFailed` instead, which keeps the list and puts a retry below it.
  if (error !== undefined)
    return (
      <div className="size-full bg-white">
        <NothingFound
          title={error}
          message="Vui lòng thử lại sau"
          buttonText="Thử lại"
          onPressed={() => void onRefresh()}
        />
      </div>
    )
  // With a `skip` of -1 an empty list doesn't count as a tab without orders, and the empty
  // scroller stands there instead.
  if (skip !== -1 && listItem.length === 0) return <EmptyOrders content={emptyOrder} tabId={tabId} />

  return (
    <Scroller>
      <RefreshIndicator onRefresh={onRefresh} />
      <LongList
        items={rows}
        // New orders push others onto the next page, which then come twice.
        keyOf={(row, index) => `${index} ${row.kind === 'station' ? row.name : row.order.orderNumber}`}
        onEnd={onLoadMore}
      >
        {(row, index) =>
          row.kind === 'station' ? (
            <h2 className="line-clamp-2 px-16 py-12 text-12 font-bold text-muted">{row.name}</h2>
          ) : (
            <div className={index < rows.length - 1 ? 'pb-8' : ''}>
              <OrderItem order={row.order} tabId={tabId} isGrouped={isGroup} {...actions} />
            </div>
          )
        }
      </LongList>
      {isLoadingMore && !isGroup && (
        <div role="status" className="mt-8 flex justify-center bg-white py-8">
          <BrandSpinner size="Medium" />
        </div>
      )}
      {hasNextFailed && <FailedPage onRetry={onLoadMore} />}
      <div className="h-[env(safe-area-inset-bottom)]" />
    </Scroller>
  )
}

type Row = { kind: 'station'; name: string } | { kind: 'order'; order: ListOrder }

const toRow = (order: ListOrder): Row => ({ kind: 'order', order })

/** All orders of a station below its name, where its first one stands. */
function groupedRows(orders: readonly ListOrder[]): readonly Row[] {
  // A Map keeps the place of a key's first insertion, also when the key is set again. Orders for
  // X, Y, X thus become X with two orders, then Y with one.
  const stations = new Map<string, Row[]>()
  for (const order of orders) {
    const name = order.groupInfo.groupName
    // The heading goes in only with a station's first order, so it stands once above them all.
    const rows = stations.get(name) ?? [{ kind: 'station', name }]
    stations.set(name, [...rows, toRow(order)])
  }
  return [...stations.values()].flat()
}

/**
 * Without content the texts are empty and there are no buttons. The buttons take only their labels
 * from the content: each of them leads home, and the first looks primary.
 */
function EmptyOrders({ content, tabId }: { content: EmptyOrder | undefined; tabId: string }) {
  const route = useRoute()
  const goHome = () => {
    trackBuyNow({ tabId })
    // `old` names the route to be replaced, which is the page this tab stands on.
    void replacePage('ogHomeV2', {}, { old: route })
  }
  return (
    <div className="flex size-full flex-col gap-16 overflow-y-auto bg-white p-16 text-center">
      <GroceryPicture url={content?.image} fit="cover" className="aspect-video w-full" />
      <h2 className="text-16 font-medium">{content?.title}</h2>
      <HtmlView html={content?.message ?? ''} className="text-body" />
      <div className="flex gap-8">
        {content?.action.map(({ label }, index) => (
          <MediumButton
            key={label}
            label={label}
            style={index === 0 ? 'Primary' : 'Secondary'}
            onTap={goHome}
            className="min-w-0 flex-1"
          />
        ))}
      </div>
    </div>
  )
}
