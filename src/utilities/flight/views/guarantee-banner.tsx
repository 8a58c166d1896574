/*
 * Shows a banner for an event and opens its article on a tap. The component picks the picture and
 * article for its place, and `openGuarantee` builds the link, records the click and navigates; it
 * is exported, so the article can be opened without the banner.
 */
import { getBannerLink } from '@/common/help/get-banner-link'
import { trackingDigitalClickRules } from '@/common/tracking/digital-goods/digital-tracking'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { isNotEmpty } from '@/platform/format/empty'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { linkTo } from '../../base/frame/addresses'
import type { FlightEvent } from '../flight-config'

interface GuaranteeBannerProps {
  event: FlightEvent | undefined
  categoryId: string
  /** A ticket shows the event's other picture, as wide as the page. */
  isOnTicket?: boolean
}

/** Leads to the programme that pays for late flights; nothing while there is none. */
export function GuaranteeBanner({ event, categoryId, isOnTicket = false }: GuaranteeBannerProps) {
  // The picture alone decides whether the banner appears; an event with an article but no picture
  // shows nothing.
  const picture = isOnTicket ? event?.banner?.appBanner : event?.appHomeBanner
  if (!isNotEmpty(picture)) return null
  // Follows the same switch as the picture, so the two must be changed together.
  const article = isOnTicket ? event?.banner?.deepLink : event?.homeDeepLink
  return (
    <BouncingButton
      label="Cam kết chuyến bay"
      onPressed={() => openGuarantee(event, article, categoryId)}
      className={`block ${isOnTicket ? 'w-full' : 'mx-14 mt-24 overflow-hidden rounded-8'}`}
    >
      <ImageEx url={picture} className="w-full" />
    </BouncingButton>
  )
}

/** Opens the article of that programme. */
export function openGuarantee(
  event: FlightEvent | undefined,
  article: string | undefined,
  categoryId: string,
): void {
  // The home pictures are passed even when the tap came from a ticket; only the article differs.
  const link = getBannerLink({
    link: article,
    appBanner: event?.appHomeBanner ?? '',
    webBanner: event?.webHomeBanner ?? '',
    deeplink: linkTo('tien-ich/ve-may-bay'),
    actionText: 'Đặt ngay nào',
  })
  // Without a link there is neither a click recorded nor a page opened.
  if (!link) return
  // The tracking values are taken from the finished link. An address that can't be parsed, or
  // lacks them, reports 'none' and is still opened.
  const query = parseAddress(link)?.searchParams
  trackingDigitalClickRules(categoryId, query?.get('ref') ?? 'none', query?.get('source_block_id') ?? 'none')
  void router.show(link)
}
