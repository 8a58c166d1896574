import type { Notice } from '@/grocery/core/notices'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'

/** Tells the buyer something above the home's payment bar. */
export const showHomeSnackBar = (notice: Notice): void =>
  showSnackBar({ duration: 3000, ...notice, bottomPadding: 58 })
