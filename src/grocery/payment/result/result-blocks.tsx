import { lazy, type ReactNode, Suspense } from 'react'
import { type HomeItemWidgetEntity, pageIdOf } from '@/grocery/product/home-item-widget-entity'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { useBloc } from '@/platform/state/use-bloc'
import { resultServices } from './result-services'

const ProductCardsWidget = lazy(async () => {
  const { ProductCardsWidget } = await import('@/grocery/home/blocks/product-cards/product-cards-widget')
  return { default: ProductCardsWidget }
})
const C2CFlashSaleWidget = lazy(async () => {
  const { C2CFlashSaleWidget } = await import('@/grocery/home/blocks/c2c-flash-sale-widget')
  return { default: C2CFlashSaleWidget }
})

/** Goods that the server suggests after an order. */
export const ResultBlocks = ({ blocks }: { blocks: readonly HomeItemWidgetEntity[] }) =>
  blocks.map((block, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a result stay as they are
    <ErrorBoundary key={place}>
      <Suspense>{viewOf(block)}</Suspense>
    </ErrorBoundary>
  ))

function viewOf(block: HomeItemWidgetEntity): ReactNode {
  if (block.type === 'productCardsWidget')
    return (
      <ProductCardsWidget
        block={block}
        load={0}
        pageId={pageIdOf(block)}
        sourcePageId=""
        hasDivider
        isRedirect
      />
    )
  return block.type === 'c2cFlashSaleWidget' && <C2CFlashSaleWidget block={block} />
}

export function ResultBanners() {
  const { WidgetSliderBanner } = useBloc(resultServices)
  return (
    WidgetSliderBanner && (
      <div className="border-t-8 border-line">
        <WidgetSliderBanner pageId="og_thankyoupage" />
      </div>
    )
  )
}
