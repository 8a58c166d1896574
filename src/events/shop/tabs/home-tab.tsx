import { findBlock, type ShopBlock } from '../base/shop-blocks'
import { SingleBanner, SlideBanner } from './blocks/banners'
import { CollectionBlock } from './blocks/collection-block'
import { ShopVideo } from './blocks/shop-video'
import { TodaySaleBlock } from './blocks/today-sale-block'
import { NoItems } from './lists/no-items'
import { LiveBlock } from './live/live-block'
import { ProductShelf } from './products/product-shelf'
import { VoucherBlock } from './vouchers/voucher-block'

/** What the shop shows of itself, and its products below, wherever the server has put them. */
export function HomeTab({ blocks }: { blocks: readonly ShopBlock[] }) {
  const products = findBlock(blocks, 'product_list')
  return (
    <>
      <div className="peer flex flex-col">
        {blocks.map((block, place) => (
          <BlockView key={keyOf(blocks, place)} block={block} />
        ))}
      </div>
      {products ? (
        <ProductShelf block={products} />
      ) : (
        // Blocks without content fold away, and so do those that can't be loaded.
        <div className="hidden peer-empty:block">
          <NoItems>Chưa có gì để hiển thị. Bạn kéo xuống để tải lại nhé.</NoItems>
        </div>
      )}
    </>
  )
}

function BlockView({ block }: { block: ShopBlock }) {
  switch (block.type) {
    case 'single_banner':
      return <SingleBanner block={block} />
    case 'slide_banner':
      return <SlideBanner block={block} />
    case 'discount_code':
      return <VoucherBlock block={block} />
    case 'today_sale':
      return <TodaySaleBlock block={block} />
    case 'zor_live':
      return <LiveBlock block={block} />
    case 'video':
      return <ShopVideo block={block} />
    case 'product_collection':
    case 'top_products':
      return <CollectionBlock block={block} />
    default:
      return null
  }
}

/** A block stays the same while its type and order do. Some shops give all of them the same order. */
function keyOf(blocks: readonly ShopBlock[], place: number): string {
  const keys = blocks.map(({ type, order }) => `${type} ${order}`)
  const key = keys[place] ?? ''
  return keys.indexOf(key) === place
    ? key
    : `${key} ${keys.slice(0, place).filter((one) => one === key).length}`
}
