import { Fragment, type ReactNode } from 'react'
import { later } from '@/common/ui/frame/later'
import { type HomeItemEntity, pageIdOf } from '@/grocery/base/goods/home-item-entity'
import { useBloc } from '@/platform/state/use-bloc'
import { resultServices } from './result-services'

const ProductCards = later(
  async () => (await import('@/grocery/home/blocks/product-cards/product-cards')).ProductCards,
)
const C2CFlashSale = later(async () => (await import('@/grocery/home/blocks/c2c-flash-sale')).C2CFlashSale)

/** Goods that the server suggests after an order. */
export const ResultBlocks = ({ blocks }: { blocks: readonly HomeItemEntity[] }) =>
  blocks.map((block, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a result stay as they are
    <Fragment key={place}>{viewOf(block)}</Fragment>
  ))

function viewOf(block: HomeItemEntity): ReactNode {
  if (block.type === 'productCardsWidget')
    return (
      <ProductCards block={block} load={0} pageId={pageIdOf(block)} sourcePageId="" hasDivider isRedirect />
    )
  return block.type === 'c2cFlashSaleWidget' && <C2CFlashSale block={block} />
}

export function ResultBanners() {
  const { SliderBanner } = useBloc(resultServices)
  return (
    SliderBanner && (
      <div className="border-t-8 border-line">
        <SliderBanner pageId="og_thankyoupage" />
      </div>
    )
  )
}
