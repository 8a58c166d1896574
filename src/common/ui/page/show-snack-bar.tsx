/*
 * Draws a notice as an overlay and keeps the function that removes the latest one in a variable of
 * the module, which the next call runs first.
 */
import { Icon } from '@/common/ui/media/icon'
import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'

/** Shows a short notice at the bottom for four seconds; a newer one takes its place. */
export function showSnackBar(message: string, { isCustomize = true } = {}): void {
  hideLast()
  const hide = showOverlay(
    <div
      role="status"
      className="absolute inset-x-16 bottom-[calc(16px+env(safe-area-inset-bottom))] flex items-center gap-8 rounded-4 bg-ink-soft px-16 py-14 text-14 text-white shadow-[0_3px_6px_#00000040]"
    >
      {isCustomize && (
        <span className="rounded-full bg-success p-3">
          <Icon name="check" className="size-14" />
        </span>
      )}
      <span className={isCustomize ? 'truncate' : ''}>{message}</span>
    </div>,
  )
  const cancel = after(4000, hide)
  // Cancelling keeps the old timer from firing later. This stays set after the timer has fired, so
  // `hide` can run twice.
  hideLast = () => {
    cancel()
    hide()
  }
}

let hideLast = () => {}
