import type { Notice } from '@/grocery/base/core/notices'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'

/** Tells the buyer something above the home's payment bar. */
export const showHomeSnackBar = (notice: Notice): void =>
  showSnackBar({ duration: 3000, ...notice, bottomPadding: 58 })
