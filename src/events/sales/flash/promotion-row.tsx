import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import type { EventProduct } from '../../base/products/event-product'

/** What a deal costs a group of buyers, or else which sales it belongs to. */
export const PromotionRow = ({ product: { groupPrice, eventBanners } }: { product: EventProduct }) =>
  groupPrice > 0 ? (
    <p className="flex h-24 items-center justify-between gap-4 rounded-4 bg-[linear-gradient(to_top_left,#ee6c0e,#ee2624_50%)] px-8 text-white">
      <b className="truncate text-12">{formatCurrencyD(groupPrice)}</b>
      <span className="shrink-0 text-10">Mua theo nhóm</span>
    </p>
  ) : (
    <div className="flex h-24 gap-4">
      {eventBanners.slice(0, 2).map(({ image }) => (
        <ImageEx
          key={image}
          url={image}
          fit="fill"
          className="h-24 min-w-0 max-w-85 flex-1 overflow-hidden rounded-4"
        />
      ))}
    </div>
  )
