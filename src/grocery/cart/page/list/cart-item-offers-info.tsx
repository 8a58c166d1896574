/*
 * Draws the strip under a cart row that tells about an offer with other goods, and puts whatever
 * the parent hands over at its right end. The ticked products in the cart bloc decide which of two
 * texts stands there, so the strip follows each change of the ticks without the parent's help.
 */
import type { ReactNode } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { checkCampaignAvailable } from '@/grocery/base/cart/buy-together'
import type { OffersInfo } from '@/grocery/base/goods/offer-records'
import { RemainImages } from '@/grocery/base/ui/remain-images'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from '../cart-bloc'

interface CartItemOffersInfoProps {
  offersInfo: OffersInfo
  onTapOffersInfo: () => void
  /** Stands at the right end. */
  trailing: ReactNode
}

/** What can be bought together with a product, and whether the ticked products are enough for it. */
export function CartItemOffersInfo({ offersInfo, onTapOffersInfo, trailing }: CartItemOffersInfoProps) {
  const { bgColor, label, labelNotAchieved, images, limitImage } = offersInfo
  // An empty label ends the check early, as no text is drawn then. Otherwise only ticked products
  // count: unticking one can bring labelNotAchieved and the arrow back.
  const isAvailable = useBloc(useProvided(CartBloc), {
    select: ({ products }) =>
      label !== '' &&
      checkCampaignAvailable(
        offersInfo,
        products.filter(({ isChecked }) => isChecked),
      ),
  })
  // Without a label an empty span takes the button's place, because justify-between would move a
  // lone trailing part to the left.
  return (
    <div
      className="flex items-center justify-between gap-8 rounded-4"
      style={{ background: bgColor && hexToColor(bgColor) }}
    >
      {label ? (
        <button
          type="button"
          onClick={onTapOffersInfo}
          className="flex min-w-0 items-center gap-4 p-4 text-left"
        >
          <RemainImages images={images} maxCount={limitImage} />
          <span className="w-90">
            <HtmlView html={isAvailable ? label : labelNotAchieved} className="text-12 text-body" />
          </span>
          {!isAvailable && <Icon name="chevronDown" className="size-12 -rotate-90 text-muted" />}
        </button>
      ) : (
        <span />
      )}
      {trailing}
    </div>
  )
}
