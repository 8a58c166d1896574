import { useEffect, useState } from 'react'
import { trackingDigitalClickRules } from '@/common/tracking/digital-goods/digital-tracking'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { getBannerLink } from './get-banner-link'
import { getSuggestBannerList, type SuggestBannerListModel } from './suggest-banner-api'
import type { SuggestBannerModel } from './suggest-banner-model'

interface SuggestBannerProps {
  /** The service that the page belongs to; none on the utilities' home. */
  category?: string
  position: 'home' | 'category' | 'checkout' | 'order_detail'
  /** The flight orders' page brings its own margins. */
  isFlightDetail?: boolean
}

/** Promotions that suit a page of the utilities. Until they have come, and without any, it is nothing. */
export function SuggestBanner({ category = '', position, isFlightDetail = false }: SuggestBannerProps) {
  const [group, setGroup] = useState<SuggestBannerListModel>()
  useEffect(() => {
    let isGone = false
    void getSuggestBannerList(position, category).then((answer) => {
      if (answer.ok && !isGone) setGroup(answer.value)
    })
    return () => {
      isGone = true
    }
  }, [position, category])

  return group && <SuggestBanners group={group} {...{ category, position, isFlightDetail }} />
}

interface SuggestBannersProps extends SuggestBannerProps {
  group: SuggestBannerListModel
}

/** The same for a page that has the promotions already. */
export function SuggestBanners({
  group: { title = '', banners = [] },
  category = '',
  position,
  isFlightDetail = false,
}: SuggestBannersProps) {
  if (banners.length === 0) return null
  return (
    <section className="mb-15 bg-white py-16">
      {position === 'home' && <div className="mb-16 h-8 bg-line" />}
      <div className={isFlightDetail ? '' : 'px-16'}>
        {title.trim() !== '' && <h2 className="pb-16 text-16 font-bold">{title}</h2>}
        <ul
          className="grid gap-8"
          style={{ gridTemplateColumns: `repeat(${rowItemNumber()}, minmax(0, 1fr))` }}
        >
          {banners.map((banner, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: banners have no ids and come once
            <li key={place}>
              <SuggestBannerVerticalItem banner={banner} category={category} />
            </li>
          ))}
        </ul>
      </div>
    </section>
  )
}

interface SuggestBannerVerticalItemProps {
  banner: SuggestBannerModel
  /** The service whose page it stands on. */
  category: string
  /** The side of the picture; as wide as its place, if absent. */
  fixedItemSize?: number
}

/** A promotion that opens its rules. */
export const SuggestBannerVerticalItem = ({
  banner,
  category,
  fixedItemSize,
}: SuggestBannerVerticalItemProps) => (
  <BouncingButton
    scaleFactor={0.9}
    onPressed={() => openBanner(banner, category)}
    className="block w-full overflow-hidden rounded-8 border border-line-strong bg-white text-left"
    style={{ width: fixedItemSize }}
  >
    <ImageEx
      url={banner.appBanner}
      fit={fixedItemSize === undefined ? 'cover' : 'fill'}
      className="aspect-square w-full"
    />
    <span
      className={`mx-8 mt-12 line-clamp-2 h-36 text-14 leading-18 text-body ${fixedItemSize === undefined ? 'mb-12' : ''}`}
    >
      {banner.title}
    </span>
  </BouncingButton>
)

/** Two banners beside each other on phones, four on tablets. */
const rowItemNumber = () => (Math.min(innerWidth, innerHeight) < 600 ? 2 : 4)

function openBanner(banner: SuggestBannerModel, category: string): void {
  const link = getBannerLink(banner)
  if (!link) return
  const query = parseAddress(banner.deeplink ?? '')?.searchParams
  trackingDigitalClickRules(category, query?.get('ref') ?? 'none', query?.get('source_block_id') ?? 'none')
  void router.show(link)
}
