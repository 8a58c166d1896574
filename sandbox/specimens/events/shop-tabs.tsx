/*
 * Shows the building blocks of a shop's tabs: the sorting bar, product cards, live stream labels,
 * the empty list and the loading sketches. The product cards share one sample, read from a
 * server-style record, and a variant with its ratings and orders zeroed. Small helpers build the
 * repeated inputs, and the sketches vary only in the tab type and in whether the blocks are known
 * yet.
 */
import { LiveStream, ShopProduct } from '@/events/shop/base/shop-products'
import { BestSeller } from '@/events/shop/tabs/blocks/best-seller'
import { Podium } from '@/events/shop/tabs/blocks/podium'
import { SlideCard } from '@/events/shop/tabs/blocks/slide-card'
import { NoItems } from '@/events/shop/tabs/lists/no-items'
import { LiveStatus, statusInBlock, statusInTab } from '@/events/shop/tabs/live/live-status'
import { SortBar } from '@/events/shop/tabs/products/sort-bar'
import { ShopSketch } from '@/events/shop/tabs/shop-sketch'
import { emoji } from '../../pictures'

/**
 * The record goes through the same reader as an answer in snake case, so its field names must
 * match what that reader expects. 399,000 against 450,000 is a cut of 11.3 percent, hence the 11.
 */
const product = ShopProduct.read({
  id: 1,
  name: 'Ấm trà gốm men lam vẽ tay, dung tích 600 ml',
  image: emoji('teapot', { background: '#f2f3f4', width: 320 }),
  price: 450_000,
  final_price: 399_000,
  promotion_percent: 11,
  has_video: false,
  rating_percent: 4.5,
  total_rated: 1250,
  order_count: 12_000,
  shop_warehouse_city: 'Hà Nội',
})
/**
 * The price is lowered to the final one, so the two no longer differ. The row of cards uses the
 * price as its key, so this product and the one above must not have equal prices.
 */
const plain = { ...product, price: 399_000, rating: 0, ratings: 0, orderCount: 0, hasVideo: true }
/**
 * Only the fifth name, at place 4, gets directions; the others have none to switch between.
 */
const sorts = ['Phổ biến', 'Mới nhất', 'Bán chạy', 'Khuyến mãi nhiều nhất', 'Giá'].map((name, place) => ({
  name,
  type: '',
  query: '',
  directions: place === 4 ? { increase: 'asc', decrease: 'desc' } : undefined,
}))
/**
 * Both arguments count from 0, so a chosen 4 with 4 among the falling ones is the price, sorted
 * downwards.
 */
const bar = (chosen: number, falling: readonly number[] = []) => (
  <SortBar sorts={sorts} chosen={chosen} falling={falling} onTap={() => {}} />
)
/**
 * Only status 2 has views, and further down only status 6 gets a start time. The status is also
 * the key of its row, so none may occur twice.
 */
const statuses = [2, 5, 6].map((status) => LiveStream.make({ status, views: status === 2 ? 12_560 : 0 }))

export default {
  'Sortings, the first chosen': bar(0),
  'Sortings, the dearest first': bar(4, [4]),
  'Best sellers': <Podium title="" products={[product, plain, product]} />,
  'Cards of a row': (
    <div className="flex gap-8">
      {[product, plain].map((shown) => (
        <div key={shown.price} className="w-132">
          <SlideCard product={shown} />
        </div>
      ))}
    </div>
  ),
  'Cards of the best sellers': (
    <div className="grid grid-cols-2 gap-8">
      <BestSeller product={product} />
      <BestSeller product={plain} />
    </div>
  ),
  'Live streams: now, again, later': (
    <div className="flex flex-col gap-8">
      {statuses.map((stream) => (
        <div key={stream.status} className="flex gap-8">
          <LiveStatus status={statusInBlock(stream)} views={stream.views} />
          <LiveStatus status={statusInTab(stream)} start={stream.status === 6 ? '9:05, 03/07' : undefined} />
        </div>
      ))}
    </div>
  ),
  'Nothing to show': <NoItems>Không có sản phẩm nào.</NoItems>,
  'A new shop, while it is loaded': <ShopSketch tabType="" blocks={undefined} />,
  'A known shop, while it is loaded': (
    <ShopSketch
      tabType=""
      blocks={['slide_banner', 'zor_live', 'product_collection_horizontal_product_slide', 'video']}
    />
  ),
  'Its collections': <ShopSketch tabType="menu_item_collection" blocks={undefined} />,
  'Its deals': <ShopSketch tabType="menu_item_today_sale" blocks={undefined} />,
  'Its live streams': <ShopSketch tabType="menu_item_zor_live" blocks={undefined} />,
}
