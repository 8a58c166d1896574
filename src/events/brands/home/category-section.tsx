import { useState } from 'react'
import { StarRating } from '@/common/ui/kit/star-rating'
import { ImageEx } from '@/common/ui/media/image-ex'
import { router } from '@/platform/navigation/router'
import type { Signal } from '@/platform/state/signal'
import { BlockRetry } from '../../base/blocks/block-retry'
import type { BrandProduct, BrandSection } from '../brand-api'
import { ProductPicture, ProductPrices, Shape } from './product-parts'
import { useSectionProducts } from './use-section-products'

interface CategorySectionProps {
  section: BrandSection
  color: string
  reloaded: Signal
}

/** Products in a grid, under a banner and links to their categories. */
export function CategorySection({ section, color, reloaded }: CategorySectionProps) {
  const { element, products, hasFailed, load } = useSectionProducts(section, reloaded)
  const { head, more } = section
  if (products?.length === 0) return
  return (
    <section ref={element} aria-label={head.title} className="px-8 pb-22">
      <Banner url={head.banner} title={head.title} color={color} />
      <ul className="my-8 flex h-32 gap-8 overflow-x-auto [scrollbar-width:none]">
        {head.categories.map(({ url, title }) => (
          <li key={title + url} className="shrink-0">
            <button
              type="button"
              className="h-full rounded-full bg-white px-12 font-medium text-12"
              style={{ color }}
              onClick={() => router.showDelay(url)}
            >
              {title}
            </button>
          </li>
        ))}
      </ul>
      {hasFailed ? (
        <div className="pb-16">
          <BlockRetry onRetry={load} />
        </div>
      ) : (
        <ul className="grid grid-cols-2 gap-8 pb-16">
          {products?.map((product) => (
            <li key={product.id}>
              <ProductCell product={product} color={color} />
            </li>
          )) ?? Array.from({ length: 10 }, (_, place) => place).map((place) => <LoadingCell key={place} />)}
        </ul>
      )}
      <button
        type="button"
        className="mx-auto block h-30 rounded-full px-24 font-medium text-12 text-white active:brightness-92"
        style={{ background: color }}
        onClick={() => router.showDelay(head.moreLink)}
      >
        {more.title || 'Xem thêm'}
      </button>
    </section>
  )
}

/** As high as its picture, once that is known. */
function Banner({ url, title, color }: { url: string; title: string; color: string }) {
  const [isLoaded, setIsLoaded] = useState(false)
  if (url === '')
    return (
      <h2
        className="flex h-100 items-center justify-center rounded-8 px-16 text-center font-bold text-20 text-white"
        style={{ background: color }}
      >
        {title || 'n/a'}
      </h2>
    )
  return (
    <ImageEx
      url={url}
      alt={title}
      fit="fill"
      className={`w-full rounded-8 ${isLoaded ? '' : 'h-100'}`}
      onLoad={() => setIsLoaded(true)}
    />
  )
}

const ProductCell = ({ product, color }: { product: BrandProduct; color: string }) => (
  <button
    type="button"
    className="flex size-full flex-col rounded-8 bg-white text-left"
    onClick={() => router.showDelay(product.link)}
  >
    <span className="block w-full">
      <ProductPicture product={product} color={color} />
    </span>
    <span className="flex w-full grow flex-col p-8">
      <span className="mb-auto pb-4">
        <span className="line-clamp-2 leading-18">{product.name || 'n/a'}</span>
      </span>
      <ProductPrices product={product} color={color} />
      <span
        className={`mt-4 flex items-center gap-4 text-11 text-muted ${product.ratings > 0 && product.rating > 0 ? '' : 'invisible'}`}
      >
        <StarRating rating={product.rating} maxRating={5} starSize={12} showLabel={false} />({product.ratings}
        )
      </span>
    </span>
  </button>
)

const LoadingCell = () => (
  <li className="flex flex-col gap-8 rounded-8 bg-white pb-8 *:mx-8">
    <Shape className="mx-0! aspect-square rounded-t-8" />
    <Shape className="h-28 rounded-4" />
    <Shape className="h-12 w-100 rounded-4" />
    <Shape className="h-12 w-120 rounded-4" />
  </li>
)
