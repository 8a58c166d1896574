/*
 * Draws banners between products: none at all for an empty list, a single one as it stands, and
 * several in a carousel. A tap is tracked and then handed to `openBanner`, which decides where it
 * leads.
 */
import { trackBannerWidgetClick } from '@/grocery/core/tracking/home-banner-events'
import type { HeaderBannerEntity } from '@/grocery/product/header-banner-entity'
import { OGImage } from '../kit/og-image'
import { OGCarousel } from './og-carousel'
import { openBanner } from './open-banner'

interface WidgetFeedBannersProps {
  /**
   * A single banner never reports through `onBannerShown`, since only the carousel calls it.
   */
  banners: readonly HeaderBannerEntity[]
  /** The buyer has moved on to another one. */
  onBannerShown: (place: number) => void
}

/** Banners between the products of a list. */
export function WidgetFeedBanners({ banners, onBannerShown }: WidgetFeedBannersProps) {
  // Undefined for an empty list, which also proves to the compiler that the single banner below
  // exists.
  const [only] = banners
  if (!only) return null
  return (
    <div>
      <div className="py-12">
        {banners.length === 1 ? (
          <div className="px-12">
            <Banner banner={only} place={0} />
          </div>
        ) : (
          <OGCarousel items={banners} onPageChanged={onBannerShown} label="Ưu đãi">
            {(banner, place) => <Banner banner={banner} place={place} />}
          </OGCarousel>
        )}
      </div>
      <hr className="mx-12 border-line" />
    </div>
  )
}

/**
 * `place` counts from 0, also in what is tracked.
 */
const Banner = ({ banner, place }: { banner: HeaderBannerEntity; place: number }) => (
  <button
    type="button"
    className="block w-full"
    onClick={() => {
      // Tracked before the banner is opened, as opening it may lead away from the page.
      trackBannerWidgetClick({ name: banner.name, position: place })
      void openBanner(banner)
    }}
  >
    <OGImage url={banner.bannerUrl} alt={banner.name} fit="cover" className="aspect-32/9 w-full rounded-8" />
  </button>
)
