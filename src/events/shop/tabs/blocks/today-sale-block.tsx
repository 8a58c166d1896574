/*
 * Fetches the deals of a home tab block and shows at most twenty of them in a strip on a coloured
 * ground. BlockItems gets the block and the fetch function, and hands the products to the markup
 * below. The title is a button only if the shop's menu has the tab that tabOf finds in the block's
 * listing link; a link that can't be parsed or names no tab falls back to the today_sale tab. A
 * product without an id is keyed by its place.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { formatCurrencyD } from '@/platform/format/money'
import { parseAddress } from '@/platform/navigation/address'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { tabTypeIn } from '../../base/shop-menu'
import { fetchShopProducts, type ShopProduct } from '../../base/shop-products'
import { EventBadgeItemsRow } from '../../product-card/product-card-picture'
import { ProductCardOldPrice } from '../../product-card/product-card-prices'
import { productUi } from '../products/product-cell'
import { TodaySaleSketch } from '../sketches'
import { BlockItems } from './block-items'
import { CardFrame } from './card-frame'
import { CardPicture } from './card-picture'
import { SeeAllTitle } from './see-all-title'
import { Strip } from './strip'

/** The first of today's deals. */
export const TodaySaleBlock = ({ block }: { block: ShopBlockOf<'today_sale'> }) => (
  <BlockItems source={block} fetch={fetchShopProducts} sketch={<TodaySaleSketch />}>
    {(products) => (
      <section
        aria-label="Giá tốt hôm nay"
        className="mx-16 my-8 overflow-hidden rounded-8 bg-linear-to-br from-[#f1893e] to-brand pb-12"
      >
        <SeeAllTitle tabType={tabOf(block.listingLink)}>
          <ZVResourceImage
            image="title_today_good_price_sale"
            className="h-20"
            placeholder={<span className="text-16 leading-20 font-bold">Giá tốt hôm nay</span>}
          />
        </SeeAllTitle>
        <Strip>
          {products.slice(0, 20).map((product, place) => (
            <li key={product.id || place} className="w-100 shrink-0">
              <Deal product={product} />
            </li>
          ))}
        </Strip>
      </section>
    )}
  </BlockItems>
)

/**
 * A narrower card than SlideCard: badges lie over the lower left corner of the picture, and there
 * is neither name nor cart button.
 */
function Deal({ product }: { product: ShopProduct }) {
  // Serves the old price only. The final price is formatted from the product itself, because
  // productUi has already turned it into a string.
  const shown = productUi(product)
  return (
    <CardFrame product={product} className="border-transparent">
      <div className="relative">
        <CardPicture product={product} />
        <div className="absolute bottom-0 left-0">
          <EventBadgeItemsRow banners={product.eventBanners} />
        </div>
      </div>
      <div className="px-6 pb-6">
        <p className="truncate text-14 leading-22 font-bold text-brand">
          {formatCurrencyD(product.finalPrice)}
        </p>
        <ProductCardOldPrice {...shown} />
      </div>
    </CardFrame>
  )
}

/** Which tab has all of them. */
const tabOf = (link: string) =>
  tabTypeIn(parseAddress(link)?.pathname.split('/') ?? []) || 'menu_item_today_sale'
