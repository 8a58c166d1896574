/*
 * Shows an event's products as tabs, filters and a paged grid, or hands over to the flash sale
 * when the data gives a slot address. The chosen category and filters live as the filter of one
 * PagedList: the tabs and the filter row load that list with a changed copy, and its fetch
 * receives the choice together with the page number. Categories and filters may come with the
 * block or be fetched after mounting, and are then merged into the same state. A reload of the
 * page refreshes the products and asks again for categories that are still missing.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { LongList } from '@/common/ui/scroll/long-list'
import { list, maybe, object, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { mapResult } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useBlockClick } from '../../base/blocks/block-context'
import { BlockRetry } from '../../base/blocks/block-retry'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useEventPageState, useReload } from '../../base/page/use-event-page'
import { ProductFilter } from '../../base/products/product-filter'
import { fetchCategories, fetchFilteredProducts, fetchFilters } from '../../base/products/product-lists'
import { LoadMoreButton } from '../../base/ui/load-more-button'
import { productCardShape } from '../../base/ui/product-card-shape'
import { ProductCard } from '../products/product-card'
import { listIdOf, ProductListData, requestFor } from '../products/product-list-data'
import { CategoryTabs, CategoryTabsData } from './category-tabs'
import { chooseOption, FilterRow } from './filter-row'
import { SlotDeals } from './slot-deals'

const ProductTemplateData = record({
  products: one(ProductListData, 'product_list'),
  /** How the products are shown; some pages say it with the list. */
  itemType: text('product_item_type'),
  more: one(
    record({ title: text('button_title'), color: text('button_color'), link: text('navigate_link') }),
    'load_more',
  ),
  /** What the list can be narrowed down by: told here, or by a service. */
  filter: one(record({ url: text(), filters: list(ProductFilter, 'filter_list') })),
  categories: one(CategoryTabsData, 'category_data'),
  /** Older pages only tell where the categories are. */
  categorySource: one(record({ url: text(), parameters: object('data') }), 'category_list'),
  /** In place of the list: the flash sale with all its slots. */
  slots: maybe.one(record({ url: text() }), 'flash_deal_tab'),
})
type ProductTemplateData = Of<typeof ProductTemplateData>

/** The products of an event. */
function ProductTemplate({ data }: BlockProps<ProductTemplateData>) {
  // A slot address wins over the product list, whose own address then serves just to give
  // analytics their id. With neither address the block draws nothing.
  if (data.slots?.url) return <SlotDeals url={data.slots.url} block={listIdOf(data.products)} />
  return data.products.url ? <Products data={data} /> : null
}

/**
 * What the list is narrowed down by. The PagedList holds it as its filter and hands it to fetch.
 */
interface Choice {
  category: string
  filters: readonly ProductFilter[]
}

function Products({ data }: { data: ProductTemplateData }) {
  const { products, filter, categorySource, more } = data
  // Kept as state because older pages start without options and get them later from
  // loadCategories.
  const [categories, setCategories] = useState(data.categories)
  const station = useEventPageState(({ station }) => station?.stationCode)
  const themeColor = useEventPageState(({ content }) => content?.info.themeColor)
  const click = useBlockClick()
  // The starting choice for the list. Later choices live in the list's own state, so this one
  // isn't updated.
  const [first] = useState<Choice>(() => ({
    category: activeIn(categories),
    filters: filter.filters,
  }))

  // As an effect event it sees the station and data of the latest render, so the list doesn't keep
  // asking for the station that was known when it was made.
  const fetch = useEffectEvent(async (page: number, { category, filters }: Choice) => {
    const request = requestFor(products, page)
    // A known station is laid over the block's own parameters; without one the key isn't added.
    // Filters go along when there are some, and isStatic is true when the block names no address
    // for them.
    const answer = await fetchFilteredProducts({
      ...request,
      parameters: { ...request.parameters, ...(station && { station_code: station }) },
      category,
      ...(filters.length > 0 && { filters, isStatic: filter.url === '' }),
    })
    // A page count of 0 leaves the end unknown, so isLast stays false and more can be asked for.
    // With 3 pages, page 2 gives false and page 3 gives true.
    return mapResult(answer, (value) => ({ ...value, isLast: value.pages > 0 && page >= value.pages }))
  })
  const shown = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page, choice: Choice) => fetch(page, choice),
        itemsOf: ({ products }) => products,
        hasMore: ({ isLast }) => !isLast,
        idOf: ({ id }) => id,
        filter: first,
      }),
  )
  const { status, items, nextPage, filter: choice } = useBloc(shown)
  // Fetches the tabs if the block tells where they are and none are there yet, so a retry or
  // reload leaves existing tabs alone. After a failure they stay missing until the next call.
  const loadCategories = async () => {
    const { url, parameters } = categorySource
    if (!url || categories.options.length > 0) return
    const answer = await fetchCategories(url, parameters, CategoryTabsData)
    if (!answer.ok) return
    setCategories(answer.value)
    const category = activeIn(answer.value)
    // The filter is read from the list and not from this render's choice, which may have changed
    // during the wait. Without an active tab the products already asked for stay.
    if (category) void shown.load({ ...shown.state.filter, category })
  }
  const begin = useEffectEvent(() => void loadCategories())
  // Runs on mounting. The effect event keeps loadCategories, which is a new function on each
  // render, out of the dependencies.
  useEffect(() => begin(), [])
  useReload(() => {
    void loadCategories()
    void shown.refresh()
  })
  // Every station has its own stock.
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => void shown.load(), [shown, station])
  useEffect(() => {
    // Filters told with the block go before their address. Fetched ones are merged into the state
    // as it is on arrival, so a category chosen in the meantime isn't lost; a failure leaves the
    // filters as they were.
    if (!filter.url || filter.filters.length > 0) return
    void fetchFilters(filter.url).then((answer) => {
      if (answer.ok)
        shown.update((state) => ({ ...state, filter: { ...state.filter, filters: answer.value } }))
    })
  }, [shown, filter])

  const loadMore = () => {
    click({ identifier: 'url', value: more.link, action: 'view_more' })
    // With a link the button leads to another page instead of loading more here. A link of blanks
    // counts as none.
    if (more.link.trim()) void router.show(more.link)
    else void shown.loadMore()
  }
  // The block's own item type goes before the one told with the list. "2" gives one column; other
  // values, an empty one too, give two.
  const type = data.itemType || products.type
  const columns = type === '2' ? 1 : 2
  return (
    <section aria-label="Sản phẩm" className="px-8 py-8">
      <CategoryTabs
        data={categories}
        chosen={choice.category}
        onChoose={({ text, value }) => {
          click({ identifier: 'tab', value: text, action: 'tab_switch' })
          void shown.load({ ...choice, category: value })
        }}
      />
      <FilterRow
        filters={choice.filters}
        onChoose={(name, value) =>
          void shown.load({ ...choice, filters: chooseOption(choice.filters, name, value) })
        }
      />
      {status === 'loading' && <Loading columns={columns} type={type} />}
      {status === 'failed' && (
        <BlockRetry
          onRetry={() => {
            // The tabs may have failed along with the products, so a retry asks for both.
            // BlockRetry gets the promise of the products.
            void loadCategories()
            return shown.load()
          }}
        />
      )}
      {status === 'loaded' && items.length === 0 && (
        <p className="p-24 text-center text-14 text-body">
          {products.placeholder || 'Không tìm thấy sản phẩm nào!'}
        </p>
      )}
      <LongList items={items} keyOf={shown.keyOf} columns={columns} gap={8}>
        {(product, place) => (
          <ProductCard product={product} position={place} block={listIdOf(products)} type={type} />
        )}
      </LongList>
      {nextPage === 'loading' && <Loading columns={columns} type={type} />}
      {nextPage === 'failed' && <BlockRetry onRetry={() => shown.loadMore()} />}
      {nextPage === 'waiting' && (
        <LoadMoreButton label={more.title} color={more.color || themeColor || '#3f4b53'} onTap={loadMore} />
      )}
    </section>
  )
}

/**
 * The value of the first active option. An empty text means that none is active, and
 * loadCategories then doesn't load the list again.
 */
const activeIn = ({ options }: CategoryTabsData) => options.find(({ isActive }) => isActive)?.value ?? ''

const Loading = ({ columns, type }: { columns: number; type: string }) => (
  <div
    role="status"
    aria-label="Đang tải"
    className="grid gap-8"
    style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}
  >
    {[0, 1, 2, 3].map((place) => (
      <ShimmerContainer key={place} className={`rounded-8 ${productCardShape(type)}`} />
    ))}
  </div>
)

export default eventBlock('product_template', ProductTemplateData, ProductTemplate)
