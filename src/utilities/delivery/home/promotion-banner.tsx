/*
 * Shows a banner picture that opens a link, or nothing when there is no picture. The link is
 * worked out on the tap: getBannerLink gets the banner's own link together with an address for
 * this sort's path, and the router is called only if something comes back.
 */
import { getBannerLink } from '@/common/help/get-banner-link'
import { SuggestBannerModel } from '@/common/help/suggest-banner-model'
import { ImageEx } from '@/common/ui/media/image-ex'
import { router } from '@/platform/navigation/router'
import { linkTo } from '../../base/frame/addresses'
import type { DeliveryConfig } from '../delivery-records'
import type { Sort } from '../sort'

interface PromotionBannerProps {
  sort: Sort
  banner: NonNullable<DeliveryConfig['texts']>['banner']
}

export function PromotionBanner({ sort, banner }: PromotionBannerProps) {
  if (!banner?.picture) return null
  const open = () => {
    const link = getBannerLink(
      SuggestBannerModel.make({
        link: banner.link ?? '',
        deeplink: linkTo(`tien-ich/${sort.path}`),
        actionText: sort.bannerAction,
      }),
    )
    if (link) void router.show(link)
  }
  return (
    <button type="button" onClick={open} className="mb-8 block w-full">
      <ImageEx url={banner.picture} alt={sort.bannerAction} className="w-full" />
    </button>
  )
}
