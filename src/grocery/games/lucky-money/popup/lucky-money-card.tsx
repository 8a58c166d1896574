/*
 * Draws a card with the value, its condition, the progress and one button, on a gradient from the
 * popup's colours. It keeps no state and leaves the tap to its caller, so one card serves both
 * inside the envelope and as the claim popup.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import type { LuckyMoneyPopupEntity } from '../lucky-money-popup-entity'
import { LuckyMoneyProgressBar } from '../lucky-money-progress-bar'

interface LuckyMoneyCardProps {
  popup: LuckyMoneyPopupEntity
  onTap: () => void
}

/** What was in the envelope, and how far the buyer is now. */
export function LuckyMoneyCard({ popup, onTap }: LuckyMoneyCardProps) {
  // Title and value are drawn as plain text, while condition, totalValue and the button's action
  // are HTML and need a view that renders it.
  const { title, displayValue, condition, percentProgress, totalValue, images, action } = popup
  return (
    <section
      className="flex min-h-[inherit] flex-col items-center justify-evenly gap-12 rounded-16 px-12 py-20 text-center text-ink"
      style={{ background: gradientOf(popup.backgroundColors) }}
    >
      <div>
        <p className="text-14 leading-18">{title}</p>
        <strong className="text-[36px] leading-44 text-brand">{displayValue}</strong>
      </div>
      <div className="w-full rounded-12 bg-white/70 p-12">
        <HtmlView html={condition} className="text-12 leading-16" />
        <LuckyMoneyProgressBar value={percentProgress} image={images.progressIndicator} className="my-4" />
        <HtmlView html={totalValue} className="text-right text-12 leading-16" />
      </div>
      <button
        type="button"
        onClick={onTap}
        className="min-h-34 rounded-full bg-brand px-24 py-8 text-14 leading-18 font-bold text-white active:brightness-92"
      >
        <LiteHtml html={action} />
      </button>
    </section>
  )
}

function gradientOf(colors: readonly string[]): string {
  // The default covers an empty list, where there is no first colour to take. The same tone goes
  // to hexToColor as its second argument.
  const [first = '#fdf5de', ...others] = colors.map((color) => hexToColor(color, '#fdf5de'))
  // A CSS gradient needs two stops, so a lone colour is repeated: one colour c gives
  // linear-gradient(c,c), a plain surface, and an empty list gives the default tone twice.
  return `linear-gradient(${[first, ...(others.length > 0 ? others : [first])].join()})`
}
