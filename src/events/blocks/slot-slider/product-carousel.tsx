/*
 * Shows a group's products one to a view in an endless carousel, with arrow buttons when there is
 * more than one. The arrows don't choose a product: they scroll the carousel's row by its width
 * and leave the rest to it. Each card takes its colour from the parent, and its button tells of
 * the click before it opens the product's link.
 */
import { useRef } from 'react'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { DashedBorderContainer } from '@/common/ui/media/dashed-border-container'
import { ImageEx } from '@/common/ui/media/image-ex'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { skewedEnd } from '../../base/ui/cut-shapes'
import type { SlotProduct } from './slot-slider-api'

/**
 * The products come in the order in which they are shown. An empty list gets no arrows.
 */
interface ProductCarouselProps {
  products: readonly SlotProduct[]
  /** A CSS colour. */
  color: string
}

/** One product at a time, in a circle. */
export function ProductCarousel({ products, color }: ProductCarouselProps) {
  // Set on the wrapper, as the way to the carousel's own element.
  const view = useRef<HTMLDivElement>(null)
  // Moves by whole views: in a row 360 pixels wide, -1 scrolls by -360 and 1 by 360. That is one
  // product because each takes the full share of 1.
  const turn = (by: number) => {
    // Relies on the carousel being the wrapper's first child and on that element being the one
    // that scrolls. Anything put before it, or wrapped around it, would make the arrows scroll the
    // wrong element.
    const row = view.current?.firstElementChild
    row?.scrollBy({ left: by * row.clientWidth, behavior: 'smooth' })
  }
  return (
    <div ref={view} className="relative mt-12">
      <EndlessCarousel items={products} share={1} onIndexChange={() => {}}>
        {(product, _, isCopy) => <SlotCard product={product} color={color} isCopy={isCopy} />}
      </EndlessCarousel>
      {products.length > 1 &&
        (
          [
            [-1, 'Sản phẩm trước', 'left-0', 'M15 5l-7 7 7 7'],
            [1, 'Sản phẩm sau', 'right-0', 'M9 5l7 7-7 7'],
          ] as const
        ).map(([by, label, side, path]) => (
          <button
            key={by}
            type="button"
            aria-label={label}
            onClick={() => turn(by)}
            className={`absolute inset-y-0 my-auto h-45 text-faint active:opacity-50 ${side}`}
          >
            <svg
              viewBox="0 0 24 24"
              className="size-32"
              fill="none"
              stroke="currentColor"
              strokeWidth="2"
              aria-hidden="true"
            >
              <path d={path} />
            </svg>
          </button>
        ))}
    </div>
  )
}

/**
 * What one card needs, whether it is drawn for a product or for the carousel's repeat of it.
 */
interface SlotCardProps {
  product: SlotProduct
  color: string
  /**
   * A copy looks the same and can still be pressed, but its button is left out of the Tab order.
   * Otherwise keyboard users would meet the same product more than once.
   */
  isCopy: boolean
}

/**
 * The prices are texts already and are shown unformatted, with "đ" put behind them. The one colour
 * serves the ribbon, the price, the button and the dashed frame.
 */
function SlotCard({ product, color, isCopy }: SlotCardProps) {
  const click = useBlockClick()
  const buy = () => {
    // Told first, since the next call leads away from the page.
    click({ identifier: 'url', value: product.link, action: 'click_open' })
    router.showDelay(product.link)
  }
  return (
    <article className="mx-8 flex h-260 flex-col justify-between overflow-hidden rounded-6 bg-white pb-8 text-14 text-ink">
      <p
        className={`flex h-27 w-230 items-center pr-24 pl-8 font-bold text-14 text-white ${skewedEnd}`}
        style={{ background: color }}
      >
        <ScaledToFit>{product.voucherText} + Trả góp 0%</ScaledToFit>
      </p>
      <div className="flex items-center gap-8 px-24">
        <div className="min-w-0 grow">
          <h3 className="line-clamp-2 leading-18">{product.name}</h3>
          <p className="mt-8 truncate font-bold text-18 leading-22" style={{ color }}>
            {product.finalPrice}đ
          </p>
          <s className="text-muted">{product.price}đ</s>
          <button
            type="button"
            tabIndex={isCopy ? -1 : 0}
            onClick={buy}
            className="mt-8 block rounded-4 px-16 py-6 text-white active:brightness-92"
            style={{ background: color }}
          >
            {product.buttonText || 'Mua ngay'}
          </button>
        </div>
        <ImageEx url={product.image} alt="" className="h-145 w-120 shrink-0" />
      </div>
      <div className="px-8">
        <DashedBorderContainer color={color} width="100%" height={31}>
          <p className="truncate text-16" style={{ color }}>
            Trả góp chỉ {product.monthlyPrice}đ/tháng
          </p>
        </DashedBorderContainer>
      </div>
    </article>
  )
}
