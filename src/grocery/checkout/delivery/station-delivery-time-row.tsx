import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface StationDeliveryTimeRowProps {
  /** HTML. */
  text: string
  /** A link says that a tap changes the day, in place of the arrow. */
  isShowChange?: boolean
  isShowArrow?: boolean
  onTap: () => void
}

/** Says when the goods below it arrive. */
export const StationDeliveryTimeRow = ({
  text,
  isShowChange = false,
  isShowArrow = false,
  onTap,
}: StationDeliveryTimeRowProps) => (
  <button
    type="button"
    data-testid="delivery_time_label"
    onClick={onTap}
    className="flex h-48 w-full items-center gap-8 bg-[#e2f6f7] px-16 text-left text-body"
  >
    <ZVResourceImage image="icon16_calendar" width={16} height={16} iconColor="currentColor" />
    <HtmlView html={text} className="min-w-0 grow truncate" />
    {isShowChange && <span className="shrink-0 text-info">Thay đổi</span>}
    {isShowArrow && !isShowChange && (
      <ZVResourceImage image="icon24_chevron_right" width={16} height={16} className="opacity-60" />
    )}
  </button>
)
