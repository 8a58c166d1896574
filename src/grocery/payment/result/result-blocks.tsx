import { Fragment, type ReactNode } from 'react'
import { later } from '@/common/ui/frame/later'
import { type HomeItemWidgetEntity, pageIdOf } from '@/grocery/product/home-item-widget-entity'
import { useBloc } from '@/platform/state/use-bloc'
import { resultServices } from './result-services'

const ProductCardsWidget = later(
  async () => (await import('@/grocery/home/blocks/product-cards/product-cards-widget')).ProductCardsWidget,
)
const C2CFlashSaleWidget = later(
  async () => (await import('@/grocery/home/blocks/c2c-flash-sale-widget')).C2CFlashSaleWidget,
)

/** Goods that the server suggests after an order. */
export const ResultBlocks = ({ blocks }: { blocks: readonly HomeItemWidgetEntity[] }) =>
  blocks.map((block, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a result stay as they are
    <Fragment key={place}>{viewOf(block)}</Fragment>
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
