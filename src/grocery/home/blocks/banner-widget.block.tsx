import { useEffect, useRef } from 'react'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { HeaderBanner } from '@/grocery/base/goods/header-banner'
import { rows } from '@/grocery/base/goods/product-fields'
import { openBanner } from '@/grocery/base/listing/open-banner'
import { trackBannerClick, trackBannerImpression } from '@/grocery/base/tracking/home-banner-events'
import { int } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { BannersView, BannersViewLoading } from './banners-view'

const HeaderBanners = record({
  banners: rows(HeaderBanner),
  /** Milliseconds. */
  autoPlayInterval: int('auto_play_interval'),
})

export default function BannerBlock(props: BlockProps) {
  const content = useBlockContent(
    props,
    () =>
      getBlock(props.block, {
        path: '/config/banner',
        as: HeaderBanners,
        cacheTag: 'og_home_banners',
      }),
    ({ banners }) => banners.length > 0,
  )
  const seen = useRef(new Set<HeaderBanner>())
  const onShown = (banner: HeaderBanner, position: number) => {
    if (seen.current.has(banner)) return
    seen.current.add(banner)
    trackBannerImpression({ name: banner.name, position })
  }

  const isFresh = content.kind === 'shown' && !content.isFromCache
  const [first] = isFresh ? content.value.banners : []
  // biome-ignore lint/correctness/useExhaustiveDependencies: each fresh answer counts from its first banner on
  useEffect(() => {
    seen.current.clear()
    if (first) onShown(first, 0)
  }, [first])

  switch (content.kind) {
    case 'loading':
      return <BannersViewLoading />
    case 'hidden':
      return null
    case 'shown':
      return (
        <BannersView
          {...content.value}
          onShown={onShown}
          onTap={(banner, position) => {
            trackBannerClick({ name: banner.name, position })
            void openBanner(banner)
          }}
        />
      )
  }
}
