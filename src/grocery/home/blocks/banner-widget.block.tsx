import { goToUrl } from '@/grocery/core/links/go-to-url'
import { HeaderBannerEntity } from '@/grocery/product/header-banner-entity'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { int, list } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { getBlock } from '../get-block'
import type { HomeBlockProps } from '../home-block'
import { useBlockContent } from './use-block-content'

const HeaderBannersEntity = record({
  banners: list(HeaderBannerEntity),
  autoPlayInterval: int('auto_play_interval'),
})

export default function BannerWidget({ block, load }: HomeBlockProps) {
  const request = { path: '/config/banner', as: HeaderBannersEntity, cacheTag: 'og_home_banners' }
  const content = useBlockContent(() => getBlock(block, request), load)
  return (
    <ul className="flex snap-x gap-8 overflow-x-auto px-12 pb-8">
      {content?.banners.map(({ bannerId, bannerUrl, name, url }) => (
        <li key={bannerId} className="aspect-32/9 w-9/10 shrink-0 snap-center">
          <button type="button" onClick={() => void goToUrl(url)} className="size-full">
            <OGImage url={bannerUrl} alt={name} fit="cover" className="size-full rounded-8" />
          </button>
        </li>
      ))}
    </ul>
  )
}
