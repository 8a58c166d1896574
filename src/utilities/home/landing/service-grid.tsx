/*
 * Lays the services out as tiles in a strip that scrolls sideways, and handles a tap on one. An
 * empty list is taken to mean that nothing is known yet and gives sixteen placeholders. A tap
 * works out the link first, then logs the press, and navigates only if there is a link. The link
 * carries marks of its origin unless the service has a redirect of its own.
 */
import { tolmiTracking } from '@/common/tracking/digital-goods/tolmi-tracking'
import { logEvent, logOldEvent, shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import type { Category } from '../../base/catalogue/category'

/** All services in two rows; placeholders while none are known. */
export function ServiceGrid({ services }: { services: readonly Category[] }) {
  // Only an explicit false hides a service: one whose `isDisplay` is undefined gets a tile.
  const shown = services.filter(({ isDisplay }) => isDisplay !== false)
  // Services are known but none may be seen, so the grid vanishes. Without the check on
  // `services`, an empty list would end here too and the placeholders would never show.
  if (services.length > 0 && shown.length === 0) return null
  return (
    <div aria-busy={services.length === 0}>
      <ScrollStrip
        label="Dịch vụ"
        className="grid h-182 auto-cols-[84px] grid-flow-col grid-rows-2 gap-2 px-8"
      >
        {shown.map((service) => (
          <Tile key={service.id} service={service} />
        ))}
        {services.length === 0 &&
          Array.from({ length: 16 }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
            <li key={place} className="flex flex-col items-center gap-12 pt-8">
              <ShimmerContainer className="size-44 rounded-4" />
              <ShimmerContainer className="h-8 w-24 rounded-4" />
            </li>
          ))}
      </ScrollStrip>
    </div>
  )
}

function Tile({ service }: { service: Category }) {
  const { icon, shortName, iconTitle } = service
  return (
    <li className="relative">
      <BouncingButton
        scaleFactor={0.9}
        onPressed={() => open(service)}
        className="flex size-full flex-col items-center gap-8 pt-8"
      >
        <ImageEx url={icon} fadeIn={175} className="h-40 min-w-40" />
        <span className="line-clamp-2 text-center text-12">{shortName}</span>
        {iconTitle && (
          <span className="absolute top-0 left-48 max-w-36 truncate rounded-10 bg-brand px-4 py-2 text-9 text-white shadow-sm">
            {iconTitle}
          </span>
        )}
      </BouncingButton>
    </li>
  )
}

function open(service: Category): void {
  const link = linkOf(service)
  logOldEvent()
  // Logged before the link is checked, so a tap that leads nowhere is still counted, with an empty
  // url.
  logEvent('digital_homepage_button', {
    source: 'digital_home_page',
    user_id: shopUserId() ?? '',
    url: link ?? '',
    category_button: service.id ?? '',
  })
  if (!link) return
  // The count starts again from 0 for the service about to open, so it has to be reset before the
  // router shows it.
  tolmiTracking.countActionPage = 0
  void router.show(link)
}

/** Where a service's tile leads; its link tells that the buyer came from here. */
export function linkOf({ redirect, link = '' }: Category): string | undefined {
  // A redirect wins over the link and is returned untouched, without the marks below. One that
  // can't be parsed gives undefined; `link` is not tried in its place.
  if (redirect) return parseAddress(redirect) && redirect
  const address = parseAddress(link)
  if (!address?.host) return undefined
  // `set` replaces a value that is already there and keeps the other parameters: "?ref=x&from=HN"
  // becomes "?ref=digital_home_page&from=HN", followed by the two source ids.
  address.searchParams.set('ref', 'digital_home_page')
  address.searchParams.set('source_page_id', 'vexo_home_page')
  address.searchParams.set('source_block_id', 'vexo_home_items')
  return address.href
}
