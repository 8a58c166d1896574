/*
 * Draws one search result: a header that leads to the shop, above a sideways strip of its
 * products. The strip takes at most the first five products, and from five on it ends with a tile
 * that leads to the shop as well. Seven products thus give five tiles and the shop tile, while
 * four give just four. Prices arrive as text and are turned into numbers here, before the choice
 * between plain and reduced price.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { formatCurrencyD } from '@/platform/format/money'
import { parseReal, readInt, readReal } from '@/platform/json/readers'
import { openInApp } from '../base/open-in-app'
import { Chevron } from '../base/ui/chevron'
import { ShopFacts } from '../base/ui/shop-facts'
import { ShopLogo } from '../base/ui/shop-logo'
import type { FoundProduct, FoundShop } from './search-api'

/** A shop with what it sells of the kind that was looked for. */
export function FoundShopCard({ shop }: { shop: FoundShop }) {
  // Shared by the header and the last tile of the strip, so both lead to the same place.
  const visit = () => openInApp(shop.url)
  return (
    <article className="mb-8 bg-white pb-12">
      <button type="button" onClick={visit} className="flex w-full items-center gap-8 p-12 text-left">
        <ShopLogo url={shop.logo} size={40} />
        <span className="flex min-w-0 grow flex-col gap-4">
          <span className="truncate font-bold text-ink">{shop.name}</span>
          <ShopFacts
            marks={shop.levelIcon && <ImageEx url={shop.levelIcon} width={54} height={16} />}
            rating={shop.isRatingShown ? `${readReal(shop.rating).toFixed(1)}/5` : undefined}
            distance={shop.distance}
          />
        </span>
        <Chevron />
      </button>
      <ScrollStrip label={`Sản phẩm của ${shop.name}`} hasThumb={false} className="flex h-215 gap-8 px-16">
        {shop.products.slice(0, 5).map((product) => (
          <li key={product.id} className="shrink-0">
            <ProductTile product={product} />
          </li>
        ))}
        {shop.products.length >= 5 && (
          <li className="shrink-0">
            <button
              type="button"
              onClick={visit}
              className={`${tile} w-130 items-center justify-center gap-8`}
            >
              <svg
                viewBox="0 0 24 24"
                className="size-24 text-muted"
                fill="none"
                stroke="currentColor"
                strokeWidth="2"
                aria-hidden="true"
              >
                <path d="M4 12h15M12 5l7 7-7 7" />
              </svg>
              <span className="text-muted">Ghé xem Shop</span>
            </button>
          </li>
        )}
      </ScrollStrip>
    </article>
  )
}

/**
 * The frame that product tiles and the closing shop tile have in common; each adds its own width.
 * Full height makes them equally tall, as the strip sets the height.
 */
const tile = 'flex h-full flex-col overflow-hidden rounded-8 border border-line bg-white'

/**
 * Shows one price, or two when the product is reduced.
 */
function ProductTile({ product }: { product: FoundProduct }) {
  // Read as a number first, because the test for a discount needs a price above 0 and a percentage
  // other than 0.
  const specialPrice = readInt(product.specialPrice)
  // Some products come without a special price.
  const isDiscounted = parseReal(product.promotionPercent) !== 0 && specialPrice > 0
  // With a price of 100000, a special price of 80000 and 20 percent, 80000 stands large, 100000 is
  // struck through and -20% follows. At 0 percent, 100000 stands alone.
  return (
    <button type="button" onClick={() => openInApp(product.url)} className={`${tile} w-128 text-left`}>
      <FramedImage ratio="ZvdsImage11" imageUrl={product.image} />
      <span className="mx-8 mt-8 line-clamp-2 h-36 leading-18">{product.name}</span>
      <span className="mt-2 flex w-fit max-w-full px-8 text-16 leading-20 font-medium text-ink">
        <ScaledToFit>{formatCurrencyD(isDiscounted ? specialPrice : readInt(product.price))}</ScaledToFit>
      </span>
      {isDiscounted && (
        <span className="mx-8 mt-2 flex gap-2 text-11 leading-13 whitespace-nowrap">
          <s className="truncate text-muted">{formatCurrencyD(readInt(product.price))}</s>
          {product.promotionPercent && <span className="text-brand">-{product.promotionPercent}%</span>}
        </span>
      )}
    </button>
  )
}
