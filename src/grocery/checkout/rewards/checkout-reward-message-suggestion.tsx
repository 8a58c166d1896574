/*
 * Draws a small icon beside a single line of HTML text, which is cut off when it is too long; it
 * keeps no state and handles no taps.
 */
import { FramedImage } from '@/common/ui/kit/framed-image'
import { LiteHtml } from '@/grocery/base/ui/lite-html'

interface CheckoutRewardMessageSuggestionProps {
  /** HTML. */
  message: string
  icon: string
}

/** A line that leads the buyer to a reward. */
export const CheckoutRewardMessageSuggestion = ({ message, icon }: CheckoutRewardMessageSuggestionProps) => (
  <div className="flex items-center gap-8 px-16">
    <span className="shrink-0">
      <FramedImage ratio="ZvdsImage11" sizeWidth={14} imageUrl={icon} />
    </span>
    <LiteHtml html={message} className="min-w-0 truncate text-body" />
  </div>
)
