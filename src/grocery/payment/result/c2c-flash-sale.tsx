/*
 * Shows a block of deals as a sideways list below a title row with an optional countdown. The
 * headings and the path come with the block itself, while the deals are fetched through
 * `useBlockContent` and read as `FlashSaleProducts`. Until they arrive, placeholders fill the
 * list. For each deal `soldPercentage` turns the unit counts into the filled part of a bar.
 */
import { Divider } from '@/common/ui/kit/divider'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { HeaderCountDown } from '@/grocery/base/blocks/header-count-down'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { nested } from '@/grocery/base/goods/product-fields'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/**
 * The counts may come as text: "10" is read as 10, and a word in `remain`, such as "hết", ends up
 * as a deal with nothing left.
 */
export const FlashSaleProduct = record({
  image: text(),
  deeplink: text(),
  finalPriceText: text('final_price_text'),
  /** Units left of the deal's `quantity`. */
  remain: int(),
  quantity: int(),
})
/**
 * Shares its name with the reader above; types and values don't clash in TypeScript, so one import
 * brings both.
 */
export type FlashSaleProduct = Of<typeof FlashSaleProduct>

const FlashSaleProducts = record({ products: list(nested(FlashSaleProduct)) })

/** Deals of other sellers, for pages that follow an order; the home has no place for them. */
export function C2CFlashSale({ block }: { block: HomeItem }) {
  const { path, cachedParams, backgroundColor, header } = block
  // The last function tests the answer for at least one product, as headings over an empty list
  // would be of no use.
  const content = useBlockContent(
    { block, load: 0 },
    () => getBlock({ path, params: '', cachedParams }, { path: '', as: FlashSaleProducts }),
    ({ products }) => products.length > 0,
  )
  // Comes before the markup, so that a hidden block leaves no divider or heading behind. After it,
  // `loading` is the one state to set apart before `content.value` is read.
  if (content.kind === 'hidden') return null
  return (
    <BlockSurface colors={backgroundColor} className="bg-white">
      <Divider size="HorizontalFilled" />
      {(header.iconImage || header.titleText) && (
        <p className="flex items-center justify-center gap-4 px-12 py-4 font-bold text-body">
          {header.iconImage && (
            <GroceryPicture url={header.iconImage} placeholder={null} width={24} height={24} />
          )}
          <span className="truncate">{header.titleText}</span>
        </p>
      )}
      <Title block={block} />
      <SidewaysList className="h-150 gap-8 px-16 pb-16">
        {content.kind === 'loading'
          ? [0, 1, 2, 3, 4].map((place) => (
              <li key={place}>
                <Shimmer className="size-100 rounded-8" />
                <Shimmer className="mt-8 h-26 w-100 rounded-8" />
              </li>
            ))
          : content.value.products.map((product, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: deals have no names of their own
              <li key={place}>
                <Deal product={product} />
              </li>
            ))}
      </SidewaysList>
    </BlockSurface>
  )
}

/**
 * The whole row is one button, so a tap on the picture or the countdown follows the same link as
 * the label. `titleText` serves only as the picture's alternative text, and the countdown needs a
 * remaining time above 0.
 */
function Title({ block: { title, remainingTime } }: { block: HomeItem }) {
  const { iconImage, titleText, moreLabel, moreLabelColor, moreLabelLink } = title
  return (
    <button
      type="button"
      onClick={() => void goToUrl(moreLabelLink)}
      className="flex w-full items-center px-16 pt-8 pb-12"
    >
      {iconImage && (
        <GroceryPicture
          url={iconImage}
          alt={titleText}
          placeholder={null}
          alignment="left"
          className="mr-4 h-24 w-121"
        />
      )}
      {remainingTime > 0 && (
        <HeaderCountDown remainingTime={remainingTime} boxColors={['#EE2624', '#EE6C0E']} className="" />
      )}
      <span className="min-w-0 grow truncate text-right" style={{ color: toTextColor(moreLabelColor) }}>
        {moreLabel}
      </span>
    </button>
  )
}

/**
 * The price is shown as the text that came, with no formatting here. The bar has a minimum width,
 * so even a deal with nothing sold shows a short stub.
 */
const Deal = ({ product }: { product: FlashSaleProduct }) => (
  <button
    type="button"
    onClick={() => void goToUrl(product.deeplink)}
    className="flex flex-col items-start text-12 leading-14 font-bold text-brand"
  >
    <GroceryPicture url={product.image} width={100} height={100} className="mb-8 rounded-8" />
    {product.finalPriceText}
    <PromotionBar sold={soldPercentage(product)} />
  </button>
)

/** How much of a deal is gone. */
const PromotionBar = ({ sold }: { sold: number }) => (
  <span className="relative mt-4 ml-2 block h-4 w-98 rounded-2 bg-line">
    <span
      className="absolute inset-y-0 left-0 min-w-8 rounded-2 bg-brand"
      style={{ width: `${sold * 100}%` }}
    />
    <svg viewBox="0 0 8 8" aria-hidden="true" className="absolute bottom-0 -left-2 size-8 fill-[#ff9f1a]">
      <path d="M4.2 0c.3 1.9 2.8 2.8 2.8 5a3 3 0 0 1-6 0c0-1.2.7-1.8 1-3 .8.3 1.1.8 1.2 1.4C4 2.7 4.4 1.4 4.2 0z" />
    </svg>
  </span>
)

/** From 0 to 1; a deal of no units is sold out. */
export function soldPercentage({ remain, quantity }: FlashSaleProduct): number {
  // Has to precede the division: 0 / 0 is `NaN`, which `Math.max` and `Math.min` would pass on to
  // the bar's width.
  if (quantity === 0) return 1
  // With 7 of 10 units left, (10 - 7) / 10 = 0.3 fills 30% of the bar. With 12 of 10 left the
  // result is -0.2 and is raised to 0; a negative `remain` would give more than 1 and is cut to 1.
  return Math.min(Math.max((quantity - remain) / quantity, 0), 1)
}
