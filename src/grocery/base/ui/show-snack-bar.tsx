import { later } from '@/common/ui/frame/later'
import { showForAWhile } from '@/common/ui/toast/show-for-a-while'
import type { Notice } from '../core/notices'

/** The first screen of the home needs none. */
const NoticeBar = later(async () => (await import('./notice-bar')).NoticeBar)

interface SnackBar extends Notice {
  /** How far it stands above the bottom; more where a bar is. */
  bottomPadding?: number
}

/** Shows a message above all routes for a while, in place of the one before. It needs no view, and what lies beside it can be used. */
export function showSnackBar({ type, title, message, duration, bottomPadding = 16 }: SnackBar): void {
  hide = showForAWhile(<NoticeBar type={type} snackBarStyle="dark" title={title} message={message} />, {
    duration,
    bottom: bottomPadding + 10,
  })
}

export const hideSnackBar = (): void => hide()

let hide = () => {}
