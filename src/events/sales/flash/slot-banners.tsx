/*
 * Shows a slot's banners in one of three ways: the sale's own banner if there are none, a paged
 * row for exactly two, and otherwise an endless carousel with dots. The row and the carousel both
 * report the banner they stand at into one index, which drives the dots and the count of
 * impressions. A tap is tracked first and then handed to the parent, which decides where it leads.
 */
import { useEffect, useState } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { PagedRow } from '@/common/ui/scroll/paged-row'
import { after } from '@/platform/time/timer'
import type { SaleInfo, SlotBanner } from '../../base/products/sale-records'
import { SaleBanner, usualBannerRatio } from '../views/sale-banner'

interface SlotBannersProps {
  banners: readonly SlotBanner[]
  info: SaleInfo | undefined
  onTap: (banner?: SlotBanner) => void
}

/** The banners of a slot, or the sale's own where it has none. */
export function SlotBanners({ banners, info, onTap }: SlotBannersProps) {
  const [shown, setShown] = useState(0)
  // Only the sale's own banner sets this, through onRatio. A slot's banners use it where they have
  // no size of their own.
  const [ratio, setRatio] = useState(usualBannerRatio)
  const [first] = banners
  // Those that only pass by don't count.
  useEffect(() => {
    // Missing if the list is empty, and then no timer starts. A banner that is left within the
    // second is not counted, while one that comes round again in the carousel is counted again.
    const banner = banners[shown]
    return banner && after(1000, () => trackBanner('impression', banner, shown))
  }, [banners, shown])
  // Has to stay below the hooks, as React needs them to run in the same order on each render.
  if (!first) {
    return <SaleBanner info={info} ratio={ratio} onRatio={setRatio} onTap={() => onTap()} />
  }

  // The first banner sets the shape for all, so the height doesn't jump between them: 720 by 240
  // gives 3. A width or height of 0 counts as missing, which also avoids a division by zero.
  const aspectRatio = first.width && first.height ? first.width / first.height : ratio
  // The carousel calls this as well, and marks the copies that it needs to run in a circle. Copies
  // can be tapped, but keyboard and screen reader pass over them, or each banner would be met more
  // than once.
  const picture = (banner: SlotBanner, place: number, isCopy = false) => (
    <BouncingButton
      scaleFactor={0.98}
      tabIndex={isCopy ? -1 : 0}
      aria-hidden={isCopy}
      className="block w-full"
      onPressed={() => {
        trackBanner('click', banner, place)
        onTap(banner)
      }}
    >
      <span className="grid" style={{ aspectRatio }}>
        <ImageEx
          url={banner.image}
          alt={banner.title || `Ưu đãi ${place + 1}`}
          fit="fill"
          className="size-full overflow-hidden rounded-6"
        />
      </span>
    </BouncingButton>
  )
  // The row reports positions between pages too, so they are rounded: 0.4 is still the first
  // banner, 0.6 the second. Setting the same index again renders nothing, so the running second
  // isn't disturbed.
  if (banners.length === 2) {
    return (
      <PagedRow onMoved={(position) => setShown(Math.round(position))}>
        {banners.map((banner, place) => (
          <div key={banner.id || place} className="px-16">
            {picture(banner, place)}
          </div>
        ))}
      </PagedRow>
    )
  }
  return (
    <div className="relative">
      <EndlessCarousel items={banners} share={0.915} turnAfter={5000} onIndexChange={setShown}>
        {picture}
      </EndlessCarousel>
      <div aria-hidden className="absolute inset-x-0 bottom-8 flex justify-center gap-5">
        {banners.map(({ id }, place) => (
          <span
            key={id || place}
            className={`h-4 rounded-4 ${place === shown ? 'w-16 bg-brand' : 'w-4 bg-faint'}`}
          />
        ))}
      </div>
    </div>
  )
}

/**
 * The position counts from 0, while the spoken label of a banner without a title counts from 1.
 */
function trackBanner(what: 'click' | 'impression', { url }: SlotBanner, position: number): void {
  trackingFirebaseEvent(`buyer_flashsale_banner_${what}`, {
    banner_url: url,
    position,
    zorvo_platform: 'android',
  })
}
