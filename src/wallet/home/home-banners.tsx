/*
 * Loads the banners once after mounting and shows them as buttons that open their link in a web
 * view. Nothing is drawn while the list is empty, which covers loading, failure and an empty
 * answer alike. A single banner stands still; several turn in a carousel.
 */
import { useEffect, useState } from 'react'
import { BannerImage } from '@/common/ui/media/banner-image'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { type Banner, fetchBanners } from './home-api'

/** The wallet's advertisements; without any there is no gap. */
export function HomeBanners() {
  const [banners, setBanners] = useState<readonly Banner[]>([])
  useEffect(() => {
    // The cleanup clears this flag, so an answer that comes after the home has closed no longer
    // sets state.
    let isCurrent = true
    void fetchBanners().then((answer) => isCurrent && answer.ok && setBanners(answer.value))
    return () => {
      isCurrent = false
    }
  }, [])
  if (banners.length === 0) return null

  // Copies made by the carousel leave the tab order and are hidden from screen readers, so that a
  // banner isn't met twice. A banner without a link ignores the tap.
  const slide = ({ picture = '', link }: Banner, isCopy = false) => (
    <button
      type="button"
      {...(isCopy && { tabIndex: -1, 'aria-hidden': true })}
      className="block aspect-5/2 w-full px-12"
      onClick={() => link && void showWebViewScreen({ url: link })}
    >
      <BannerImage url={picture} alt="Khuyến mãi" />
    </button>
  )
  return (
    <section aria-label="Ưu đãi của ví" className="mt-24 aspect-5/2 w-full *:h-full">
      {banners.length === 1 ? (
        banners.map((banner) => slide(banner))
      ) : (
        <EndlessCarousel items={banners} share={1} turnAfter={4000} onIndexChange={() => {}}>
          {(banner, _, isCopy) => slide(banner, isCopy)}
        </EndlessCarousel>
      )}
    </section>
  )
}
