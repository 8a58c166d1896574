import { useState } from 'react'
import { DigitCountdown } from '@/grocery/base/countdown/digit-countdown'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { isOverBoughtPromotion } from '@/grocery/base/goods/promotion-rules'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface PromotionBannerProps {
  detail: ProductDetail
  /** The promotion is over: another price holds. */
  onEnd: () => void
}

/** The flash sale that the product is in. It is gone for who takes more than the sale allows. */
export function PromotionBanner({ detail, onEnd }: PromotionBannerProps) {
  const banner = detail.promotionInfo?.banner
  // The sale goes on while its banner is away.
  const [end] = useState(() => Date.now() + (banner?.remainingTime ?? 0) * 1000)
  if (!banner?.backgroundImage || isOverBoughtPromotion(detail)) return null
  const { backgroundImage, overlayImage, remainingTime } = banner
  return (
    <div className="relative mx-16 mb-12 h-48 overflow-hidden rounded-8">
      <GroceryPicture
        url={backgroundImage}
        placeholder={null}
        fit="cover"
        className="absolute inset-0 size-full"
      />
      <div className="relative flex h-full items-center justify-between px-12">
        <GroceryPicture url={overlayImage} placeholder={null} alt="Flash sale" height={32} alignment="left" />
        {/* Without a time there is nothing to wait for. */}
        {remainingTime > 0 && (
          <DigitCountdown
            seconds={(end - Date.now()) / 1000}
            onEnd={onEnd}
            textColor="white"
            boxColor="var(--color-ink)"
            colonColor="var(--color-ink)"
          />
        )}
      </div>
    </div>
  )
}
