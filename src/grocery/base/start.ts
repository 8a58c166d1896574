import { notices } from './core/notices'
import { showSnackBar } from './ui/show-snack-bar'

/** Shows what the core and the cart have to say, above the bar at the bottom of the pages. */
export default function startNotices(): void {
  notices.listen((notice) => showSnackBar({ ...notice, bottomPadding: 64 }))
}
