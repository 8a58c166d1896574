import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import type { ProgressBarEntity } from '../goods/offer-records'
import { GroceryPicture } from '../ui/grocery-picture'

/** How much of an offer is gone, or left: the server's text on a bar that fills. */
export const RemainPromotionProgressBar = ({ bar }: { bar: ProgressBarEntity }) => (
  <div data-testid="progress_bar_label" className="relative mt-4 h-16">
    <div
      className="absolute inset-0 overflow-hidden rounded-8"
      style={{ background: hexToColor(bar.backgroundColor) }}
    >
      <div
        className="h-full"
        style={{ width: `${bar.progress * 100}%`, background: hexToColor(bar.progressBarColor) }}
      />
    </div>
    <p
      className={`relative truncate pr-4 text-11 leading-16 tracking-[0.4px] ${bar.icon ? 'pl-20' : 'pl-8'}`}
      style={{ color: toTextColor(bar.textColor) }}
    >
      {bar.text}
    </p>
    {bar.icon && (
      <GroceryPicture
        url={bar.icon}
        placeholder={null}
        isFade={false}
        width={16}
        height={20}
        className="absolute -top-4 left-0"
      />
    )}
  </div>
)
