import { Icon } from '@/common/ui/media/icon'
import type { SharedMissionEntity } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'

interface MissionLabelProps {
  mission: SharedMissionEntity
  /** Says more than the reward: there is room for it as long as the product isn't in the cart. */
  isShowMessage: boolean
  onTap: () => void
  /** Size and margins. */
  className?: string
}

/** Tells of the reward for sharing a product. */
export const MissionLabel = ({
  mission: { label },
  isShowMessage,
  onTap,
  className = 'py-8 text-14',
}: MissionLabelProps) => (
  <button
    type="button"
    data-testid="share_product_label"
    onClick={onTap}
    className={`inline-flex max-w-full min-w-0 items-center gap-2 text-ink ${className}`}
  >
    {label.icon && (
      <GroceryPicture url={label.icon} placeholder={null} isFade={false} width={12} height={12} />
    )}
    {isShowMessage && <span className="truncate">{label.message}</span>}
    <span className="shrink-0 font-bold">{label.value}</span>
    <Icon name="chevronDown" className="size-12 -rotate-90 text-muted" />
  </button>
)
