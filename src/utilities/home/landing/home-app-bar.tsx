/*
 * Draws the bar at the top of the home page, with a button for help and, for a linked buyer, one
 * for past orders. Two layers lie on each other: a red ground that fades in with the scrolling,
 * and a transparent bar with title and buttons. Only the ground's opacity changes, so the title
 * stays fully visible throughout.
 */
import { useRef } from 'react'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { AppBar, redGradient } from '@/common/ui/frame/app-bar'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { router } from '@/platform/navigation/router'
import { linkTo } from '../../base/frame/addresses'

/** The home's bar turns red before what is scrolled reaches its title; `isRed` keeps it so. */
export function HomeAppBar({ page, isRed }: { page: ScrollController; isRed: boolean }) {
  const { userStatus } = useTirselUser()
  const ground = useRef<HTMLDivElement>(null)
  // Full red is reached at an offset of 12: 6 gives 0.5, and 30 is held at 1. A negative offset,
  // as when the page is pulled down past its top, is held at 0. The value goes into a style
  // variable on the ground, which its class reads as opacity.
  useStyleVariables(ground, page.scrolled, () => ({
    '--opacity': isRed ? 1 : Math.min(Math.max(page.offset / 12, 0), 1),
  }))
  // For a buyer who isn't linked, the `&&` below leaves `false` in the list of actions, and
  // `filter(Boolean)` takes it out before the bar gets it.
  return (
    <div className="absolute inset-x-0 top-0">
      <div
        ref={ground}
        className="absolute inset-0 opacity-(--opacity)"
        style={{ background: redGradient }}
      />
      <div className="relative">
        <AppBar
          title="Tiện ích"
          centerTitle={false}
          decoration="transparent"
          actions={[
            <Action
              key="help"
              label="Hướng dẫn"
              icon="assets/faq/ic_faq.png"
              onPressed={() => void router.show(linkTo('tien-ich/hoi-dap?screen=faq_home'))}
            />,
            userStatus === 'Linked' && (
              <Action
                key="orders"
                label="Lịch sử đơn hàng"
                icon="assets/ic_history.png"
                onPressed={showOrders}
              />
            ),
          ].filter(Boolean)}
        />
      </div>
    </div>
  )
}

/**
 * `icon` is taken out for the image; label and handler go on to the button through the spread.
 */
const Action = ({ icon, ...button }: { label: string; icon: string; onPressed: () => void }) => (
  <BouncingButton {...button} className="flex size-40 items-center justify-center">
    <ImageEx url={icon} color="white" className="size-28" />
  </BouncingButton>
)

/**
 * The click is logged before the page changes, with the landing page named as its source.
 */
function showOrders(): void {
  logEvent('utilities_order_history', { source: 'from_landing', action: 'click' })
  void router.show(linkTo('don-hang-tien-ich'))
}
