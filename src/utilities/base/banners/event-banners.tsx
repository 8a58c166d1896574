/*
 * Fetches a category's event banners with the paying user's token and passes them to the slider.
 * Each banner's link is built from its picture and deep link, so the page that opens can tell
 * which banner led there. A single banner gets no dots.
 */
import { useEffect, useState } from 'react'
import { getBannerLink } from '@/common/help/get-banner-link'
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { list } from '@/platform/json/fields'
import { EventBannerItem } from '../catalogue/event-banner'
import { BannerSlider } from './banner-slider'

/** The banners of a category's events, at the top of its page. Without any, or when they can't be had, it is nothing. */
export function EventBanners({ category }: { category: string }) {
  // Undefined means no answer yet and shows the shimmer; an empty list, which also stands for a
  // failure, shows nothing.
  const [banners, setBanners] = useState<readonly EventBannerItem[]>()
  useEffect(() => {
    // Cleared when the category changes or the component goes, so that a slow answer can't
    // overwrite a newer one.
    let isCurrent = true
    void getEventBanners(category).then((answer) => isCurrent && setBanners(answer.ok ? answer.value : []))
    return () => {
      isCurrent = false
    }
  }, [category])

  return (
    <AnimatedSize duration={450}>
      {!banners && <ShimmerContainer className="mx-4 aspect-150/61 rounded-10" />}
      {banners && banners.length > 0 && (
        <BannerSlider
          slides={banners.map(({ bannerUrl, deepLink }) => ({
            picture: bannerUrl,
            link: getBannerLink({ appBanner: bannerUrl, webBanner: bannerUrl, link: deepLink }),
          }))}
          ratio={150 / 61}
          hasDots={banners.length > 1}
        />
      )}
    </AnimatedSize>
  )
}

/**
 * The token has to be awaited first, as it goes into the request's headers.
 */
async function getEventBanners(category: string) {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  return goodsClient.get('product/v2/banner', {
    query: { category },
    as: list(EventBannerItem),
    headers: { Authorization },
  })
}
