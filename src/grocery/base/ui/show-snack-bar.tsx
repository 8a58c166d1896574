import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'
import type { Notice } from '../core/notices'
import { NoticeBar } from './notice-bar'

interface SnackBar extends Notice {
  /** How far it stands above the bottom; more where a bar is. */
  bottomPadding?: number
}

/** Shows a message above all routes for a while, in place of the one before. It needs no view, and what lies beside it can be used. */
export function showSnackBar({ type, title, message, duration = 3000, bottomPadding = 16 }: SnackBar): void {
  hideSnackBar()
  const remove = showOverlay(
    <div
      className="absolute inset-x-16"
      style={{ bottom: `calc(${bottomPadding + 10}px + env(safe-area-inset-bottom))` }}
    >
      <NoticeBar type={type} snackBarStyle="dark" title={title} message={message} />
    </div>,
  )
  const stop = after(duration, hideSnackBar)
  hide = () => {
    stop()
    remove()
  }
}

export function hideSnackBar(): void {
  hide?.()
  hide = undefined
}

let hide: (() => void) | undefined
