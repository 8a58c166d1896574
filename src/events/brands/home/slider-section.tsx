import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { Icon } from '@/common/ui/media/icon'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import type { Signal } from '@/platform/state/signal'
import { BlockRetry } from '../../base/blocks/block-retry'
import type { BrandSection } from '../brand-api'
import { ProductPicture, ProductPrices, Shape } from './product-parts'
import { useSectionProducts } from './use-section-products'

interface SliderSectionProps {
  section: BrandSection
  /** Among the page's sections: it decides the header's colour. */
  place: number
  color: string
  reloaded: Signal
}

/** Products in a strip, under a coloured header that leads to more of them. */
export function SliderSection({ section, place, color, reloaded }: SliderSectionProps) {
  const { element, products, hasFailed, load } = useSectionProducts(section, reloaded)
  const { title, textColor, moreLink } = section.head
  if (products?.length === 0) return
  return (
    <section ref={element} aria-label={title} className="relative mb-16 min-h-106">
      <div
        className="absolute inset-x-8 top-0 h-106 rounded-t-8"
        style={{ background: headerColors[place] ?? '#43c7ca' }}
      />
      <button
        type="button"
        className="relative flex h-42 w-full items-center justify-between px-20 font-medium text-16"
        style={{ color: hexToColor(textColor, 'white') }}
        onClick={() => router.showDelay(moreLink)}
      >
        <span className="truncate">{title || 'n/a'}</span>
        <Icon name="chevronDown" className="size-16 -rotate-90" />
      </button>
      <div className="relative">
        {hasFailed ? (
          <div className="mx-16">
            <BlockRetry onRetry={load} />
          </div>
        ) : (
          <ScrollStrip hasThumb={false} className="flex gap-8 px-16 pt-4 pb-12">
            {products?.map((product) => (
              <li key={product.id} className={card}>
                <button
                  type="button"
                  aria-label={product.name}
                  className="block w-full text-left"
                  onClick={() => void actionDeepLinkZorvo(product.link)}
                >
                  <ProductPicture product={product} color={color} />
                  <span className="block px-8 pt-6 pb-8">
                    <ProductPrices product={product} color={color} />
                  </span>
                </button>
              </li>
            )) ??
              [1, 2, 3, 4, 5].map((item) => (
                <li key={item} className={card}>
                  <Shape className="aspect-square rounded-t-8" />
                  <Shape className="m-8 h-12 w-40 rounded-4" />
                  <Shape className="m-8 h-16 w-60 rounded-4" />
                </li>
              ))}
          </ScrollStrip>
        )}
      </div>
    </section>
  )
}

const headerColors = ['#fac201', '#55ba78']
const card = 'w-128 shrink-0 rounded-8 bg-white shadow-[0_3px_8px_#00000027]'
