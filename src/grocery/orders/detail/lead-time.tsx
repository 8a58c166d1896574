import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { OrderStation } from '@/grocery/base/orders/order-station'

interface LeadTimeProps {
  station: OrderStation
  onTap: () => void
}

/** When the order arrives; the arrow says that the buyer can choose another day. */
export const LeadTime = ({ station, onTap }: LeadTimeProps) => (
  <button
    type="button"
    onClick={onTap}
    className="flex min-h-40 w-full items-center gap-8 bg-[#e2f6f7] px-16 py-8 text-left"
  >
    <ZVResourceImage image="icon16_calendar" width={16} height={16} iconColor="var(--color-muted)" />
    <HtmlView html={station.deliveryText} className="min-w-0 grow text-body" />
    {station.deliveryTimes.length > 0 && (
      <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
    )}
  </button>
)
