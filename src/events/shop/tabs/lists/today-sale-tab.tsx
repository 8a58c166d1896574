/*
 * Lists all of today's deals in one column of wide cards, thirty to a page. The PagedList fetches
 * with the block's own url and query, goes on while pages come back full, and is reloaded by the
 * tab's refresh.
 */
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { openProduct } from '../../base/open-product'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { fetchShopProducts, type ShopProduct } from '../../base/shop-products'
import { LProductCard } from '../../product-card/goods-card'
import { productUi } from '../products/product-cell'
import { useTabRefresh } from '../refreshable-tab'
import { SaleRowSketches } from '../sketches'
import { NoItems } from './no-items'
import { TabList } from './tab-list'

/** All of today's deals. */
export function TodaySaleTab({ block: { url, query } }: { block: ShopBlockOf<'today_sale_list'> }) {
  const list = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetchShopProducts({ url, query, parameters: { limit, page } }),
        itemsOf: (products: readonly ShopProduct[]) => products,
        // Thirty products ask for another page, twenty-nine end the list.
        hasMore: ({ length }) => length >= limit,
        idOf: ({ id }) => id,
      }),
  )
  useTabRefresh(async () => (await list.refresh()).ok)
  return (
    <div className="p-16">
      <TabList
        list={list}
        columns={1}
        loading={<SaleRowSketches />}
        empty={<NoItems>Không có sản phẩm nào.</NoItems>}
      >
        {(product) => {
          // Serves the card and its cart button alike: both lead to the product's page, whereas
          // ProductCell's button puts the product straight into the cart.
          const open = () => openProduct(product.link)
          return (
            <LProductCard
              product={productUi(product, { showsStock: true })}
              onTap={open}
              onAddToCart={open}
            />
          )
        }}
      </TabList>
    </div>
  )
}

const limit = 30
