import { session } from '@/common/session/session'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { popToNative } from '@/grocery/base/core/go-to-page'
import { actionLogOut } from '@/grocery/base/core/grocery-channel'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { forgetOrderListTabs } from '@/grocery/orders/list/order-list-tabs'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { preferences } from '@/platform/storage/preferences'
import { after } from '@/platform/time/timer'
import { forgetProfile } from './profile-api'

interface LeavingPage {
  route: Route
  scroller: ScrollController
  /** What the page shows of the buyer. */
  blocs: readonly { clear(): void }[]
}

/** Signs the buyer out if they confirm it, and closes the page. */
export async function logOut({ route, scroller, blocs }: LeavingPage): Promise<void> {
  const answer = await showActionDialog({
    title: 'Bạn có muốn đăng xuất?',
    labelNegative: 'Huỷ',
    labelPositive: 'Đăng xuất',
  })
  if (answer !== 'positive') return
  await scroller.animateTo(0, { duration: 300, easing: 'ease' })
  for (const bloc of blocs) bloc.clear()
  void actionLogOut()
  session.user.update(undefined)
  forgetProfile()
  forgetOrderListTabs()
  for (const key of ['ChatPortalCacheKey', 'voucher_suggestion_hidden_until']) preferences.remove(key)
  pubSub.reloadHome.send()
  pubSub.syncDataAfterLogout.send()
  after(500, () => {
    if (rootNavigator.canPop) rootNavigator.close(route, 1)
    else if (rootNavigator.isOpen(route)) void popToNative()
  })
}
