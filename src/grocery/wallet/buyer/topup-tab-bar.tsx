import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { type TopUpWay, topUpWays } from './top-up-ways'

interface TopupTabBarProps {
  selected: TopUpWay
  /** Told of every tap, also on the selected way. */
  onTap: (way: TopUpWay) => void
}

/** The ways of topping up. The page below belongs to the selected one. */
export const TopupTabBar = ({ selected, onTap }: TopupTabBarProps) => (
  <div role="tablist" aria-label="Nguồn tiền" className="flex">
    {topUpWays.map(({ way, title, icon, color }) => (
      <button
        key={way}
        type="button"
        role="tab"
        aria-selected={way === selected}
        onClick={() => onTap(way)}
        className="flex h-64 min-w-0 flex-1 flex-col items-center justify-center gap-6 rounded-t-12 text-muted aria-selected:bg-white aria-selected:font-bold aria-selected:text-(--way)"
        style={{ '--way': color }}
      >
        <ZVResourceImage image={icon} width={24} height={24} />
        <span className="max-w-full truncate">{title}</span>
      </button>
    ))}
  </div>
)
