import { goToProductDetail } from '@/grocery/product/go-to-product-detail'
import { ListProductEntity } from '@/grocery/product/list-product-entity'
import { getImageWithResolution } from '@/grocery/product/product-display'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { formatCurrency } from '@/platform/format/currency'
import { getBlock } from '../get-block'
import type { HomeBlockProps } from '../home-block'
import { useBlockContent } from './use-block-content'

export default function ProductSliderWidget({ block, load }: HomeBlockProps) {
  const request = {
    path: '/product/collection/list',
    as: ListProductEntity,
    cacheTag: `og_home_product_slider-${block.params}`,
  }
  const content = useBlockContent(() => getBlock(block, request), load)
  if (!content) return null
  return (
    <section className="py-12">
      <h2 className="px-12 text-16 font-bold">{block.title.titleText}</h2>
      <ul className="mt-8 flex gap-8 overflow-x-auto px-12">
        {content.products.map((product, index) => (
          <li key={product.id} className="w-104 shrink-0">
            <button
              type="button"
              onClick={() => void goToProductDetail(product, index)}
              className="w-full text-left"
            >
              <OGImage url={getImageWithResolution(product)} width={104} height={104} className="rounded-8" />
              <span className="mt-4 line-clamp-2 text-12 leading-16">{product.name}</span>
              <span className="block font-bold text-brand">{formatCurrency(product.finalPrice)}</span>
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
