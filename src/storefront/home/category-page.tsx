/*
 * Lays out one category: the flash deals on top, then the hot categories and a heading if it is
 * the nearby one, then the shops page by page. The page owns a bloc for each of the three sources,
 * and each part draws itself from its own, so a failure in one leaves the others standing. Pulling
 * down reloads them together and tells the parent as well.
 */
import { useEffect } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { Fetched } from '@/platform/state/fetched'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { Notice } from '../base/ui/notice'
import { PinSign } from '../base/ui/pin-sign'
import { FlashSale } from './flash-sale/flash-sale'
import { FlashSaleStrip } from './flash-sale/flash-sale-strip'
import { type Category, fetchHotCategories, fetchShops, isNearby, type Shop } from './home-api'
import { HotCategories } from './hot-categories'
import { ShopCard } from './shop-card'
import { ShopCardLoading } from './shop-card-loading'

interface CategoryPageProps {
  category: Category
  /** The buyer wants to see another category. */
  onOpen: (category: Category) => void
  /**
   * Called from the notice that takes the list's place when no shops are found.
   */
  onChangeAddress: () => void
  /** The page is loaded anew. */
  onRefresh: () => void
}

/** The flash deals and the shops of a category near the buyer. */
export function CategoryPage({ category, onOpen, onChangeAddress, onRefresh }: CategoryPageProps) {
  const sale = useOwnBloc(() => new FlashSale(category.childIds))
  const hotCategories = useOwnBloc(() => new Fetched(fetchHotCategories))
  const shops = useOwnBloc(() => shopsOf(category))
  // Narrowed to yes or no, which stays the same while further pages are added; the heading needs
  // no more than that.
  const hasShops = useBloc(shops, { select: ({ items }) => items.length > 0 })
  // A new `FlashSale` stands at `loading` and asks for nothing by itself, so without this call the
  // strip would stay a placeholder.
  useEffect(() => void sale.refresh(), [sale])

  // The one way to refresh by pulling: the list below gets `null` for its own, which would leave
  // out the deals.
  const refresh = async () => {
    onRefresh()
    // All run at once, and the promise settles with the slowest. For other categories the last
    // entry is `false`, which `Promise.all` takes as already done.
    await Promise.all([shops.refresh(), sale.refresh(), isNearby(category) && hotCategories.load()])
  }

  return (
    <div className="flex grow flex-col pb-[max(16px,env(safe-area-inset-bottom))]">
      <RefreshIndicator onRefresh={refresh} />
      <FlashSaleStrip sale={sale} />
      <div className="h-16 shrink-0" />
      {isNearby(category) && <HotCategories categories={hotCategories} onOpen={onOpen} />}
      {isNearby(category) && hasShops && (
        <h2 className="flex h-44 items-center gap-8 px-16 text-16 font-bold text-ink">
          <PinSign className="size-24 text-brand" />
          Shop gần đây
        </h2>
      )}
      <PagedListView
        list={shops}
        label="Shop gần bạn"
        onRefresh={null}
        loading={
          <div>
            {[1, 2, 3, 4, 5].map((place) => (
              <ShopCardLoading key={place} />
            ))}
          </div>
        }
        failed={(retry) => (
          <div className="py-32">
            <ErrorLoadingPage onRetry={retry} />
          </div>
        )}
        empty={
          <Notice
            title="Không tìm thấy cửa hàng nào gần bạn"
            text="Thử tìm với địa chỉ khác bạn nhé."
            buttonLabel="Tìm với địa chỉ khác"
            onTap={onChangeAddress}
          />
        }
      >
        {(shop) => <ShopCard shop={shop} />}
      </PagedListView>
    </div>
  )
}

const shopsOf = ({ childIds }: Category) =>
  new PagedList<Shop, readonly Shop[]>({
    // The list counts pages from 1, the service from 0: page 1 is asked for as 0, page 2 as 1.
    fetch: (page) => fetchShops(childIds, page - 1),
    itemsOf: (shops) => shops,
    idOf: ({ id }) => id,
  })
