/*
 * Shows a list's banners: nothing when there are none, a single one across the row, several in a
 * carousel that reports the places the buyer moves to. A tap is tracked and then opens the banner.
 */
import type { HeaderBanner } from '../goods/header-banner'
import { trackBannerClick } from '../tracking/home-banner-events'
import { GroceryPicture } from '../ui/grocery-picture'
import { Carousel } from './carousel'
import { openBanner } from './open-banner'

interface FeedBannersProps {
  banners: readonly HeaderBanner[]
  /** The buyer has moved on to another one. */
  onBannerShown: (place: number) => void
}

/** Banners between the products of a list. */
export function FeedBanners({ banners, onBannerShown }: FeedBannersProps) {
  // Undefined for an empty list, which then leaves neither padding nor a rule behind.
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
          <Carousel items={banners} onPageChanged={onBannerShown} label="Ưu đãi">
            {(banner, place) => <Banner banner={banner} place={place} />}
          </Carousel>
        )}
      </div>
      <hr className="mx-12 border-line" />
    </div>
  )
}

/**
 * The place counts from 0 and goes into the click event. The fixed ratio of 32 to 9 gives the
 * banner its height before the picture has loaded.
 */
const Banner = ({ banner, place }: { banner: HeaderBanner; place: number }) => (
  <button
    type="button"
    className="block w-full"
    onClick={() => {
      trackBannerClick({ name: banner.name, position: place })
      void openBanner(banner)
    }}
  >
    <GroceryPicture
      url={banner.bannerUrl}
      alt={banner.name}
      fit="cover"
      className="aspect-32/9 w-full rounded-8"
    />
  </button>
)
