/*
 * Draws one product as a card to tap, in a list or gallery layout depending on its type. A tap
 * goes through TrackedProduct, which reports it and then opens the product's page. At stations a
 * cart button is laid over the card as its sibling, not inside it, so pressing it neither opens
 * the product nor counts as a tap on the card. The mapping from product to card fields is
 * exported, and the flash sale's cards use it too.
 */
import { cartCount } from '@/common/services/cart-count'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { addToCart } from '../../base/event-channel'
import type { ZVDSProductCardData } from '../../base/product-card/layout-product-card-gallery'
import { ProductCardGallery, ProductCardList } from '../../base/product-card/product-card-gallery'
import { type EventProduct, isSoldOut, isUpcoming } from '../../base/products/event-product'
import { TrackedProduct } from './tracked-product'

interface ProductCardProps {
  product: EventProduct
  position: number
  /** What analytics call the list. */
  block: string | undefined
  /** "2" stands in a list, "10" is sold at stations and has a button for the cart. */
  type?: string
}

/** A product of an event page, which leads to its own page. */
export function ProductCard({ product, type = '', ...place }: ProductCardProps) {
  // The cart's count is refreshed after addToCart has said yes; otherwise a toast tells the buyer
  // that it failed. The card itself keeps no state for either outcome.
  const add = useOneAtATime(async () => {
    if (await addToCart(Number(product.productId))) await cartCount.refresh()
    else showToast('Đã có lỗi xảy ra. Bạn vui lòng thử lại!', { status: 'error' })
  })
  const isOver = isSoldOut(product)
  // A product that is sold out gets no cart button even at a station. It then shows BuyLabel in
  // its faint look, so the card has one of the two and not both.
  const isAtStation = type === '10' && !isOver
  // Types other than "2", the empty default among them, get the gallery card. The same test
  // decides about the overlays, which the list card goes without.
  const Card = type === '2' ? ProductCardList : ProductCardGallery
  return (
    <div className="relative h-full rounded-8 bg-white">
      <TrackedProduct
        {...place}
        product={product}
        onTap={() => router.showDelay(product.urlKey)}
        className="size-full"
      >
        <Card
          layout={{ hasPriceOld: true, hasAction: true }}
          data={{ ...cardDataOf(product), action: isAtStation ? null : <BuyLabel product={product} /> }}
        />
        {type !== '2' && <Overlays product={product} isAtStation={type === '10'} />}
      </TrackedProduct>
      {isAtStation && (
        <button
          type="button"
          onClick={add}
          className="absolute inset-x-8 bottom-8 h-32 rounded-4 bg-brand font-medium text-13 text-white active:brightness-92"
        >
          Thêm vào giỏ
        </button>
      )}
    </div>
  )
}

/**
 * Prices become formatted text, while the discount is the bare number as text: 20 gives "20",
 * without a percent sign. An empty shop logo turns into undefined, so the card is given no badge
 * instead of an empty address.
 */
export const cardDataOf = (product: EventProduct): ZVDSProductCardData => ({
  image: product.image,
  name: product.name,
  price: formatCurrencyD(product.price),
  finalPrice: formatCurrencyD(product.finalPrice),
  percent: `${product.promotionPercent}`,
  badgeImage: product.shopLogo || undefined,
  hasVideo: product.hasVideo,
  outOfStock: isSoldOut(product),
})

/** Looks like a button: the whole card is one. */
const BuyLabel = ({ product }: { product: EventProduct }) => {
  // Sold out is tested before upcoming, so a product that is both looks sold out.
  const look = isSoldOut(product)
    ? 'bg-surface text-faint'
    : isUpcoming(product)
      ? 'border border-brand text-brand'
      : 'bg-brand text-white'
  return (
    <span className={`flex items-center justify-center truncate rounded-4 px-8 font-medium text-13 ${look}`}>
      {product.buttonText || 'Mua ngay'}
    </span>
  )
}

/** What lies over the picture. */
function Overlays({ product, isAtStation }: { product: EventProduct; isAtStation: boolean }) {
  // At a station the badge adds both discounts up: 20 with an appPercent of 5 shows 25% and the
  // phone sign. A negative appPercent counts as 0, and with a promotionPercent below 1 there is no
  // badge at all.
  const { eventFrame, eventBanners, promotionPercent, appPercent, themeColor } = product
  // Just the first banner is shown; with an empty list it is undefined and left out.
  const [banner] = eventBanners
  return (
    <span className="pointer-events-none absolute inset-x-0 top-0 aspect-square overflow-hidden rounded-t-8">
      <ImageEx url={eventFrame} fit="fill" className="absolute inset-0 size-full" />
      {banner && <ImageEx url={banner.image} className="absolute bottom-4 left-4 h-20 w-71" />}
      {isAtStation && promotionPercent >= 1 && (
        <span
          className="absolute top-0 right-0 flex h-32 items-center gap-2 rounded-bl-16 px-8 text-11 text-white"
          style={{ background: hexToColor(themeColor, 'var(--color-brand)') }}
        >
          {appPercent >= 1 && <PhoneSign />}
          {promotionPercent + Math.max(appPercent, 0)}%
        </span>
      )}
    </span>
  )
}

/**
 * The title gives the drawing a name for screen readers.
 */
const PhoneSign = () => (
  <svg viewBox="0 0 24 24" className="size-16" fill="none" stroke="currentColor" strokeWidth="2" role="img">
    <title>Trên ứng dụng</title>
    <path d="M7 2.5h10a1 1 0 0 1 1 1v17a1 1 0 0 1-1 1H7a1 1 0 0 1-1-1v-17a1 1 0 0 1 1-1zM10.5 18.5h3" />
  </svg>
)
