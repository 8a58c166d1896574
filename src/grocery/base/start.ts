import { notices } from './core/notices'
import { showSnackBar } from './ui/show-snack-bar'

/** Shows what the core and the cart have to say above the payment bar. */
export default function startBase(): void {
  notices.listen((notice) => showSnackBar({ ...notice, bottomPadding: 64 }))
}
