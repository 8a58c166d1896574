import { takeUser } from '@/common/session/take-user'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { actionLogOut } from '@/grocery/base/core/grocery-channel'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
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

/** Signs the buyer out if they confirm it and the app does it, and closes the page. */
export async function logOut({ route, scroller, blocs }: LeavingPage): Promise<void> {
  const answer = await showActionDialog({
    title: 'Bạn có muốn đăng xuất?',
    labelNegative: 'Huỷ',
    labelPositive: 'Đăng xuất',
  })
  if (answer !== 'positive') return
  // Whom the app still holds would be signed in again the next time.
  if (!(await withSpinner(actionLogOut())))
    return showToastMessage('Chưa đăng xuất được. Bạn vui lòng thử lại nhé.')
  for (const bloc of blocs) bloc.clear()
  void scroller.animateTo(0, { duration: 300, easing: 'ease' })
  takeUser(null)
  for (const below of rootNavigator.state.slice(1)) if (below !== route) rootNavigator.close(below)
  pubSub.syncDataAfterLogout.send()
  after(500, () => {
    if (rootNavigator.canPop) rootNavigator.close(route, 1)
    else if (rootNavigator.isOpen(route)) void actionCloseScreen()
  })
}
