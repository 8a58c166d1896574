/*
 * Draws one shop as a card: a heading button that opens the shop, a strip of offers, and a row of
 * products that open their own links. Strip and row are left out when they would be empty, so a
 * shop without offers or goods is just its heading. At most two marks and three products are
 * shown, however many the service sends, while the vouchers are all listed in a strip that scrolls
 * sideways. The rating appears only if the service allows it.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { openInApp } from '../base/open-in-app'
import { ShopFacts } from '../base/ui/shop-facts'
import { ShopLogo } from '../base/ui/shop-logo'
import type { Product, Shop } from './home-api'
import { voucherText } from './voucher-text'

/** A shop near the buyer, with what it offers and some of its goods. */
export const ShopCard = ({ shop }: { shop: Shop }) => (
  <article className="mx-16 mb-8 rounded-8 bg-white pb-12">
    <button
      type="button"
      onClick={() => openInApp(shop.url)}
      className="flex w-full items-center gap-8 p-12 text-left"
    >
      <ShopLogo url={shop.logo} size={40} />
      <span className="flex min-w-0 grow flex-col gap-4">
        <span className="truncate font-bold text-ink">{shop.name}</span>
        <ShopFacts
          marks={
            shop.icons.length > 0 && shop.icons.slice(0, 2).map((icon) => <Mark key={icon} url={icon} />)
          }
          rating={shop.isRatingShown ? shop.rating : undefined}
          distance={shop.distance}
        />
      </span>
    </button>
    {(shop.hasFreeDelivery || shop.vouchers.length > 0) && (
      <ul className="mx-12 mb-12 flex h-20 gap-8 overflow-x-auto overscroll-x-contain text-11 font-medium whitespace-nowrap [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
        {shop.hasFreeDelivery && (
          <li className={`${chip} bg-[#e2f6f7] text-[#11a7a9]`}>Miễn phí vận chuyển</li>
        )}
        {shop.vouchers.map((voucher, place) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: two vouchers may say the same
            key={place}
            className={`${chip} ${voucher.isPercent ? 'bg-[#f1f3f9] text-[#133096]' : 'bg-brand-tint text-brand'}`}
          >
            {voucherText(voucher)}
          </li>
        ))}
      </ul>
    )}
    {shop.products.length > 0 && (
      <ul className="grid grid-cols-3 gap-8 px-12">
        {shop.products.slice(0, 3).map((product) => (
          <li key={product.id} className="min-w-0">
            <ProductTile product={product} />
          </li>
        ))}
      </ul>
    )}
  </article>
)

/**
 * Shared by the free delivery label and the vouchers, which add only their colours. `shrink-0`
 * keeps a chip at full width, so the strip scrolls instead of squeezing its texts.
 */
const chip = 'flex shrink-0 items-center rounded-4 px-6'

/**
 * The height is fixed and the width follows the picture up to a limit, so marks of different
 * shapes stand in one line.
 */
const Mark = ({ url }: { url: string }) => <ImageEx url={url} height={16} className="w-auto max-w-64" />

/**
 * The final price always stands first; the old price and the percentage follow only when the two
 * prices differ. A price of 100000 with a final price of 80000 and a percentage of 20 shows 80000,
 * then 100000 struck through and -20%. The percentage is taken from the service and not worked out
 * from the prices.
 */
const ProductTile = ({ product }: { product: Product }) => (
  <button type="button" onClick={() => openInApp(product.url)} className="flex w-full flex-col text-left">
    <span className="w-full overflow-hidden rounded-8 border border-line">
      <FramedImage ratio="ZvdsImage11" imageUrl={product.image} alt={product.name} />
    </span>
    <span className="mt-8 flex w-fit max-w-full text-15 font-bold text-brand">
      <ScaledToFit>{formatCurrencyD(product.finalPrice)}</ScaledToFit>
    </span>
    {product.price !== product.finalPrice && (
      <span className="mt-2 flex w-full gap-4 text-11 whitespace-nowrap">
        <s className="truncate text-muted">{formatCurrencyD(product.price)}</s>
        <span className="text-brand">-{product.promotionPercent}%</span>
      </span>
    )}
  </button>
)
