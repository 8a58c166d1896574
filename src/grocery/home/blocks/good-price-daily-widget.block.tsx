import { BlockLoading } from '@/grocery/base/blocks/block-loading'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { ListProduct } from '@/grocery/base/goods/list-product'
import { getImageWithResolution } from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'
import { formatCurrencyD } from '@/platform/format/money'
import { PlainBlockHeading } from '../structure/plain-block-heading'

/** Cheap products of the day, with nothing but their prices. */
export default function GoodPriceDaily(props: BlockProps) {
  const { title, backgroundColor, backgroundImage } = props.block
  const content = useBlockContent(
    props,
    // Prices of another day would mislead: they are never taken from the cache.
    () => getBlock(props.block, { path: '/product/collection/list', as: ListProduct }),
    ({ products }) => products.length > 0,
  )
  if (content.kind === 'loading') return <BlockLoading height={100} hasHeader />
  if (content.kind === 'hidden') return null
  return (
    <BlockSurface
      colors={backgroundColor}
      image={backgroundColor.length > 0 ? '' : backgroundImage}
      testId="good_price_daily_widget_label"
      className="mb-8 bg-white"
    >
      <PlainBlockHeading title={title} onTap={() => void goToUrl(title.moreLabelLink)} />
      <SidewaysList className="gap-8 px-16 pb-16">
        {content.value.products.map((product, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
          <li key={position} className="shrink-0">
            <Product product={product} />
          </li>
        ))}
      </SidewaysList>
    </BlockSurface>
  )
}

const Product = ({ product }: { product: ProductEntity }) => (
  <button
    type="button"
    onClick={() => void goToUrl(product.trackingInternal?.deeplink ?? '')}
    className="block w-76 overflow-hidden rounded-8 bg-white"
  >
    <GroceryPicture url={getImageWithResolution(product)} alt={product.name} width={76} height={76} />
    <span className="block truncate pt-2 pb-4 leading-18 font-bold text-brand">
      {formatCurrencyD(product.finalPrice)}
    </span>
  </button>
)
