/*
 * Shows a tab's product list with a bar of sortings, a switch for the block's first filter and a
 * paged grid. SortedProducts holds the choice and the lists; the chosen state becomes a query,
 * which picks the list to draw. New data of the block is passed on to the same SortedProducts, and
 * the tab's refresh goes through it as well.
 */
import { useLayoutEffect, useRef } from 'react'
import { Domain } from '@/common/services/domain'
import { Switch } from '@/common/ui/input/switch'
import { useScroller } from '@/common/ui/scroll/scroller'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { fetchShopProducts } from '../../base/shop-products'
import { NoItems } from '../lists/no-items'
import { TabList } from '../lists/tab-list'
import { useTabRefresh } from '../refreshable-tab'
import { ProductSketches } from '../sketches'
import { ProductCell } from './product-cell'
import { SortBar } from './sort-bar'
import { pageSize, queryOf, SortedProducts } from './sorted-products'

/** The products at the end of a tab. Their sortings stay in sight; whatever is chosen begins with its first product. */
export function ProductShelf({ block }: { block: ShopBlockOf<'product_list'> }) {
  const products = useOwnBloc(() => new SortedProducts(offerOf(block), fetchPage))
  const choice = useBloc(products)
  const shelf = useRef<HTMLElement>(null)
  const scroller = useScroller()
  // Runs after the first render and again whenever the block changes, before the browser paints.
  useLayoutEffect(() => products.follow(offerOf(block)), [products, block])
  useTabRefresh(() => products.refresh())

  // Picks the list and is also the key of TabList, so another query mounts a fresh grid instead of
  // reusing the last one's state.
  const query = queryOf(choice)
  const filter = block.filters[0]?.text
  // Scrolls back to the start of the shelf before the choice changes the list, and only if that
  // start has gone out of sight.
  const riseAnd = (choose: () => void) => {
    if (shelf.current) {
      // The section's scroll margin is set from --pinned, so its computed value gives that height
      // in pixels.
      const pinned = Number.parseFloat(getComputedStyle(shelf.current).scrollMarginTop) || 0
      const top = scroller.current?.getBoundingClientRect().top ?? 0
      // How far the shelf's start lies above the pinned edge. With the scroller at 100, 48 pinned
      // and the shelf at 20, it is 128, and scrolling back by 128 puts the shelf at 148. Zero or
      // less means nothing is covered.
      const hidden = top + pinned - shelf.current.getBoundingClientRect().top
      if (hidden > 0) scroller.jumpTo(scroller.offset - hidden)
    }
    choose()
  }
  return (
    <section ref={shelf} aria-label={block.title || 'Sản phẩm'} className="scroll-mt-(--pinned)">
      <div className="sticky top-(--pinned) z-1">
        {choice.sorts.length > 0 && (
          <SortBar
            sorts={choice.sorts}
            chosen={choice.sort}
            falling={choice.falling}
            onTap={(place) => riseAnd(() => products.choose(place))}
          />
        )}
      </div>
      {filter && (
        <div className="flex h-40 items-center gap-8 border-line border-b bg-white px-16 text-14 text-body">
          <span className="min-w-0 grow truncate">{filter}</span>
          <Switch isOn={choice.isFiltered} label={filter} onToggle={() => products.toggleFilter()} />
        </div>
      )}
      <div className="isolate px-16 pt-8 pb-16">
        <TabList
          key={query}
          list={products.listFor(query)}
          loading={<ProductSketches />}
          coming={<ProductSketches />}
          empty={<NoItems>Không có sản phẩm nào.</NoItems>}
        >
          {(product) => <ProductCell product={product} showsStock />}
        </TabList>
      </div>
    </section>
  )
}

const offerOf = ({ query, sorts, filters }: ShopBlockOf<'product_list'>) => ({
  query,
  sorts,
  filter: filters[0]?.query ?? '',
})

/**
 * The query comes in with each call, so one function serves whichever sorting is chosen.
 */
const fetchPage = (page: number, query: string) =>
  fetchShopProducts({
    url: `${Domain.SHOP_HOME_URL()}/api/mobile/v1/product/filter`,
    query,
    parameters: { limit: pageSize, page },
  })
