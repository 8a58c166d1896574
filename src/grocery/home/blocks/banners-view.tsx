import { useRef, useState } from 'react'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import type { HeaderBanner } from '@/grocery/base/goods/header-banner'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'

interface BannersViewProps {
  banners: readonly HeaderBanner[]
  /** Milliseconds until the next banner; 3000 when it isn't above 0. */
  autoPlayInterval: number
  onTap: (banner: HeaderBanner, position: number) => void
  /** The carousel has come to another banner. */
  onShown: (banner: HeaderBanner, position: number) => void
}

/** The home's banners: one alone stands still, several turn in a circle. */
export function BannersView(props: BannersViewProps) {
  const { banners, onTap } = props
  const [only] = banners
  if (banners.length > 1) return <BannerCarousel {...props} />
  return (
    only && (
      <div className="px-12 pb-8">
        <Banner banner={only} onTap={() => onTap(only, 0)} className="aspect-32/9" />
      </div>
    )
  )
}

export const BannersViewLoading = () => (
  <div role="status" aria-label="Đang tải ưu đãi" className="flex gap-12 overflow-hidden px-12 pb-8">
    {[0, 1].map((place) => (
      <Shimmer key={place} className="aspect-32/9 w-[85%] shrink-0 rounded-8" />
    ))}
  </div>
)

function BannerCarousel({ banners, autoPlayInterval, onTap, onShown }: BannersViewProps) {
  const frame = useRef<HTMLElement>(null)
  const [isInView, setIsInView] = useState(false)
  useVisibleShare(frame, (share) => setIsInView(share > 0))
  const interval = autoPlayInterval > 0 ? autoPlayInterval : 3000
  return (
    <section ref={frame} aria-label="Ưu đãi" className="@container pb-8">
      <EndlessCarousel
        items={banners}
        // Nobody misses a banner that turns where it can't be seen.
        turnAfter={isInView ? interval : undefined}
        onIndexChange={(position) => {
          const banner = banners[position]
          if (banner) onShown(banner, position)
        }}
      >
        {(banner, position, isCopy) => (
          <Banner
            banner={banner}
            onTap={() => onTap(banner, position)}
            tabIndex={isCopy ? -1 : 0}
            className="h-[calc((100cqw-24px)*0.85*9/32)]"
          />
        )}
      </EndlessCarousel>
    </section>
  )
}

interface BannerProps {
  banner: HeaderBanner
  onTap: () => void
  tabIndex?: number
  /** The picture's height. */
  className: string
}

const Banner = ({ banner: { bannerUrl, name }, onTap, tabIndex, className }: BannerProps) => (
  <button type="button" onClick={onTap} tabIndex={tabIndex} className="block w-full">
    <GroceryPicture
      url={bannerUrl}
      alt={name}
      fit="cover"
      placeholder={<Shimmer className="size-full" />}
      className={`w-full rounded-8 ${className}`}
    />
  </button>
)
