import { WideButton } from '@/common/ui/kit/buttons'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { formatCurrencyD } from '@/platform/format/money'
import type { EconomyPackDetail } from '../economy-pack-detail'

interface EconomyPackBottomBarProps {
  pack: EconomyPackDetail
  onTap: () => void
}

export const EconomyPackBottomBar = ({ pack, onTap }: EconomyPackBottomBarProps) => (
  <footer className="grid shrink-0 grid-cols-2 items-center gap-16 border-t border-line px-16 pt-8 pb-[max(8px,env(safe-area-inset-bottom))]">
    <div className="min-w-0">
      <LiteHtml html={pack.totalNumberDeliveriesText} className="truncate text-12 leading-16 text-body" />
      <p className="truncate text-18 leading-24 font-bold text-brand">{formatCurrencyD(pack.finalPrice)}</p>
    </div>
    <WideButton label="Chọn ngày nhận" onTap={onTap} />
  </footer>
)
