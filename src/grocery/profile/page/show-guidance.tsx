import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { groceryChannel } from '@/grocery/base/core/grocery-channel'
import { openPage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { inPassing } from '@/platform/host/host'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import type { ProfileConfig } from './profile-config'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Whether the buyer's profile shall explain the settings of notifications. True once, for the next visit. */
    '/channel/og actionTakeNotificationGuidance'(): boolean
  }
}

/**
 * Explains an item of the menu that is new to the buyer: the settings of notifications when the host wants it, else the
 * utilities, once on this phone.
 */
export async function showGuidance(
  config: ProfileConfig,
  scroller: ScrollController,
  route: Route,
): Promise<void> {
  if (!rootNavigator.isTop(route)) return
  const explain = async (type: string, draw: (place: Place) => ReactNode) => {
    const place = await bringIntoView(type, scroller)
    // The buyer may have gone on meanwhile.
    if (place && rootNavigator.isTop(route)) showSpotlight(draw(place))
  }
  if (await isNotificationGuidanceWanted()) {
    await explain('notification', (place) => (
      <ShowCaseOverlay place={place} {...config.notificationGuidance} />
    ))
    return
  }
  if (preferences.flag(utilitiesExplained)) return
  preferences.set(utilitiesExplained, true)
  const loyalty = config.menu.find(({ type }) => type === 'loyalty')
  const message = loyalty?.items.find(({ type }) => type === 'utility')?.tooltipMessage
  if (message)
    await explain('utility', (place) => <ShowCaseOverlayUtilityC2C place={place} message={message} />)
}

async function isNotificationGuidanceWanted(): Promise<boolean> {
  const answer = await groceryChannel.call('actionTakeNotificationGuidance', null, inPassing)
  return answer.ok && answer.value === true
}

const utilitiesExplained = 'key_show_guidance_utility_c2c'

interface Place {
  top: number
  height: number
}

/** Where the item then stands on the page; nothing when the menu lacks it. */
async function bringIntoView(type: string, scroller: ScrollController): Promise<Place | undefined> {
  const page = scroller.current
  const item = page?.querySelector(`[data-type=${type}]`)
  if (!page || !item) return undefined
  const findPlace = (): Place => {
    const { top, height } = item.getBoundingClientRect()
    return { top: top - page.getBoundingClientRect().top, height }
  }
  const { top, height } = findPlace()
  let { offset } = scroller
  // The card needs room above it.
  if (top < page.clientHeight / 3 || top + height > page.clientHeight) {
    offset += top + (height - page.clientHeight) / 2
    await scroller.animateTo(offset, { duration: 300, easing: 'ease' })
  }
  // The page may still run on, or the buyer have stopped it elsewhere.
  void scroller.animateTo(offset, { duration: 0 })
  return findPlace()
}

const showSpotlight = (content: ReactNode) =>
  void showDialog(content, {
    overlay: true,
    align: 'fill',
    dismissible: false,
    transition: 'fade',
    duration: 200,
    label: 'Hướng dẫn',
  })

interface ShowCaseOverlayProps {
  place: Place
  title: string
  message: string
  imageUrl: string
}

function ShowCaseOverlay({ place, title, message, imageUrl }: ShowCaseOverlayProps) {
  const close = useClose()
  const openSettings = () => {
    close()
    void openPage('ogSettingNotifications')
  }
  return (
    <Spotlight place={place} onTap={openSettings}>
      <div className="min-w-0 grow">
        <h2 className="truncate font-bold">{title}</h2>
        <p className="mt-8 line-clamp-2 text-body">{message}</p>
        <GroceryPicture url={imageUrl} fit="cover" className="mt-8 aspect-9/4 w-full rounded-4" />
      </div>
    </Spotlight>
  )
}

function ShowCaseOverlayUtilityC2C({ place, message }: { place: Place; message: string }) {
  const close = useClose()
  return (
    <Spotlight place={place} onTap={() => close()}>
      <p className="min-w-0 grow text-body">{message}</p>
    </Spotlight>
  )
}

interface SpotlightProps {
  place: Place
  /** The buyer taps what is explained. */
  onTap: () => void
  children: ReactNode
}

/** Darkens the page but for one row, and explains that in a card above it. */
function Spotlight({ place: { top, height }, onTap, children }: SpotlightProps) {
  return (
    <div className="relative size-full overflow-hidden">
      <button
        type="button"
        aria-label="Xem mục này"
        onClick={onTap}
        className="absolute inset-x-0 rounded-4 shadow-[0_0_0_100vmax_rgb(15_30_41/50%)]"
        style={{ top, height }}
      />
      <section
        className="absolute inset-x-8 flex gap-12 rounded-8 bg-white p-12"
        style={{ bottom: `calc(100% - ${top - 12}px)` }}
      >
        <ZVResourceImage image="icon16_info_blue" width={16} height={16} className="shrink-0" />
        {children}
        <CloseButton size={16} className="text-muted" data-testid="close_speacial_label" />
        <svg viewBox="0 0 16 8" className="absolute top-full left-16 w-16 fill-white" aria-hidden="true">
          <path d="M0 0h16L8 8z" />
        </svg>
      </section>
    </div>
  )
}
