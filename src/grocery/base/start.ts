import { buyerChanged } from '@/common/session/buyer'
import { isLogin } from './core/buyer'
import { notices } from './core/notices'
import { openPageAlone } from './grocery-pages'
import { showSnackBar } from './ui/show-snack-bar'

/** Leaves no page of another buyer open, and shows what the core and the cart have to say above the payment bar. */
export default function startBase(): void {
  // One who takes another's place begins at a home of their own.
  buyerChanged.listen(() => {
    if (isLogin()) void openPageAlone('ogHomeV2', {})
  })
  notices.listen((notice) => showSnackBar({ ...notice, bottomPadding: 64 }))
}
