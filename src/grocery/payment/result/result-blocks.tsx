/*
 * Draws the suggested blocks and the banners below an order's result. Each block's type picks its
 * component, and the banners come from the result's services. The two block components are
 * imported dynamically, which keeps their code out of this module.
 */
import { Fragment, type ReactNode } from 'react'
import { later } from '@/common/ui/frame/later'
import { type HomeItem, pageIdOf } from '@/grocery/base/goods/home-item'
import { resultServices } from '@/grocery/base/orders/result-services'
import { useBloc } from '@/platform/state/use-bloc'

const ProductCards = later(async () => (await import('@/grocery/base/blocks/product-cards')).ProductCards)
const C2CFlashSale = later(async () => (await import('./c2c-flash-sale')).C2CFlashSale)

/** Goods that the server suggests after an order. */
export const ResultBlocks = ({ blocks }: { blocks: readonly HomeItem[] }) =>
  blocks.map((block, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a result stay as they are
    <Fragment key={place}>{viewOf(block)}</Fragment>
  ))

function viewOf(block: HomeItem): ReactNode {
  if (block.type === 'ProductCardsWidget')
    return (
      <ProductCards block={block} load={0} pageId={pageIdOf(block)} sourcePageId="" hasDivider isRedirect />
    )
  // Another type gives false, which React draws as nothing, so an unknown block leaves no trace.
  return block.type === 'C2CDealWidget' && <C2CFlashSale block={block} />
}

export function ResultBanners() {
  // The services may hold no banner; the border is then left out as well.
  const { SliderBanner } = useBloc(resultServices)
  return (
    SliderBanner && (
      <div className="border-t-8 border-line">
        <SliderBanner pageId="og_thankyoupage" />
      </div>
    )
  )
}
