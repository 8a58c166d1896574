import { session } from '@/common/session/session'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { actionLogOut } from '@/grocery/base/core/grocery-channel'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { after } from '@/platform/time/timer'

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
  for (const below of rootNavigator.state.slice(1)) if (below !== route) rootNavigator.close(below)
  pubSub.syncDataAfterLogout.send()
  after(500, () => {
    if (rootNavigator.canPop) rootNavigator.close(route, 1)
    else if (rootNavigator.isOpen(route)) void actionCloseScreen()
  })
}
