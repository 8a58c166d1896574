/*
 * Shows the delivery count and final price of a pack beside a wide button that calls onTap; what a
 * tap does is left to the caller.
 */
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { OGLiteHtml } from '@/grocery/shared/kit/og-lite-html'
import { formatCurrencyD } from '@/platform/format/money'
import type { EconomyPackDetailEntity } from '../economy-pack-detail-entity'

interface WidgetEconomyPackBottomBarProps {
  pack: EconomyPackDetailEntity
  onTap: () => void
}

/**
 * The bottom padding is the larger of 8px and the device's inset: an inset of 34px gives 34px,
 * none gives 8px.
 */
export const WidgetEconomyPackBottomBar = ({ pack, onTap }: WidgetEconomyPackBottomBarProps) => (
  <footer className="grid shrink-0 grid-cols-2 items-center gap-16 border-t border-line px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
    <div className="min-w-0">
      <OGLiteHtml html={pack.totalNumberDeliveriesText} className="truncate text-12 leading-16 text-body" />
      <p className="truncate text-18 leading-24 font-bold text-brand">{formatCurrencyD(pack.finalPrice)}</p>
    </div>
    <ZvdsBtnWide label="Chọn ngày nhận" onTap={onTap} />
  </footer>
)
