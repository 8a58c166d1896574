import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { EconomyPackEntity } from '../economy-pack-entity'
import { openPack } from './open-pack'
import { PackCard } from './pack-card'

/** A pack that the buyer has bought. Once all of it was received it steps back, and still opens. */
export const PurchasedEconomyPackItem = ({ pack }: { pack: EconomyPackEntity }) => (
  <PackCard
    pack={pack}
    note={pack.isDeliveryCompleted && <CompletionMark />}
    onTap={() => openPack(pack)}
    isContentDimmed={pack.isDeliveryCompleted}
  />
)

const CompletionMark = () => (
  <span className="flex shrink-0 items-center gap-4 text-[#449460]">
    <ZVResourceImage image="icon16_circle_checked" width={16} height={16} iconColor="currentColor" />
    Hoàn tất
  </span>
)
