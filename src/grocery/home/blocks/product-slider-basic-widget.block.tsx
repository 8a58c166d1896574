/*
 * Draws a low strip in which products and banners stand mixed, and nothing when there are none.
 * getProductsSlider loads them under a tag of the strip's own, useBlockContent decides what is
 * shown, and Card picks the drawing by cardType. A product tap and the heading go through
 * openFromBlock together with the block, while a banner goes straight to its own link.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { BlockHeading } from '@/grocery/base/blocks/block-heading'
import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getProductsSlider } from '@/grocery/base/blocks/get-products-slider'
import { Impression } from '@/grocery/base/blocks/impression'
import { openFromBlock, trackBlockSeen } from '@/grocery/base/blocks/open-from-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import type { BannerEntity } from '@/grocery/base/goods/card-records'
import { imgProduct } from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { formatCurrencyD } from '@/platform/format/money'

/** A low strip of products and banners that only lead elsewhere. */
export default function ProductSliderBasic(props: BlockProps) {
  const { block } = props
  const content = useBlockContent(
    props,
    () => getProductsSlider(block, 'og_home_basic_product_slider'),
    (products) => products.length > 0,
  )
  // The same 12 at the sides and 8 below as the surface has once loaded, so the strip appears
  // where its placeholder stood.
  if (content.kind === 'loading') return <BlockLoading height={115} className="px-12 pb-8" />
  if (content.kind === 'hidden') return null

  // Here the picture wins: with one, the colours are passed as an empty list. The title's own
  // textColor is overridden, which works only because the new value comes after the spread.
  const { title, backgroundColor, backgroundImage, remainingTime } = block
  return (
    <Impression {...content} onSeen={() => trackBlockSeen(block)}>
      <BlockSurface
        image={backgroundImage}
        colors={backgroundImage ? [] : backgroundColor}
        testId="product_slider_basic_widget_label"
        className="mx-12 mb-8 rounded-8"
      >
        <BlockHeading
          title={{ ...title, textColor: '' }}
          remainingTime={remainingTime}
          onTap={() => openFromBlock(block, title.moreLabelLink)}
          iconClassName="mr-4 size-16"
          className="px-8 pt-6 pb-1"
        />
        <SidewaysList className="h-84 gap-8 px-8 pb-8">
          {content.value.map((product, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
            <li key={position} className="h-74 shrink-0 overflow-hidden rounded-8 bg-white empty:hidden">
              <Card
                product={product}
                onTap={() => openFromBlock(block, product.trackingInternal?.deeplink)}
              />
            </li>
          ))}
        </SidewaysList>
      </BlockSurface>
    </Impression>
  )
}

/**
 * May draw nothing: a banner card without its banner and any cardType but these two leave the list
 * item empty, and its empty:hidden then removes the white box along with its gap.
 */
function Card({ product, onTap }: { product: ProductEntity; onTap: () => void }) {
  // Prices from 1,000,000 up get smaller text to fit the 68 wide card: 999,999 keeps the usual
  // size, 1,000,000 doesn't.
  const { cardType, banner, name, finalPrice } = product
  if (cardType === 'banner') return banner && <BannerCard banner={banner} />
  return (
    cardType === 'product' && (
      <button type="button" aria-label={name} onClick={onTap} className="relative flex h-full w-68">
        <GroceryPicture url={imgProduct(product)} width={68} height={68} className="rounded-8" />
        <span
          className={`absolute inset-x-0 bottom-0 flex h-22 justify-center rounded-8 bg-[#fff2c2] leading-22 font-bold text-brand ${finalPrice < 1_000_000 ? '' : 'text-12'}`}
        >
          {formatCurrencyD(finalPrice)}
        </span>
      </button>
    )
  )
}

/**
 * The colour fills the button itself and the picture lies over it at -z-1, still behind the texts;
 * isolate is what keeps it from slipping behind the button. A missing colour falls back to white,
 * for the ground and the label alike. The label is a span because the whole card is one button
 * already.
 */
const BannerCard = ({ banner }: { banner: BannerEntity }) => (
  <button
    type="button"
    onClick={() => void goToUrl(banner.deepLink)}
    className="relative isolate flex h-full w-74 flex-col pt-3 text-center text-white"
    style={{ background: hexToColor(banner.backgroundColor || '#ffffff') }}
  >
    {banner.backgroundImage && (
      <GroceryPicture
        url={banner.backgroundImage}
        placeholder={null}
        className="absolute inset-0 -z-1 size-full rounded-8"
      />
    )}
    <LiteHtml html={banner.text} className="line-clamp-2 text-11 leading-12" />
    <LiteHtml html={banner.priceText} className="truncate text-24 leading-26 font-bold" />
    <span
      className="absolute inset-x-0 bottom-0 h-22 truncate rounded-8 px-4 text-12 leading-22 font-bold text-body"
      style={{ background: hexToColor(banner.backgroundColorButton || '#ffffff') }}
    >
      {banner.buttonText}
    </span>
  </button>
)
