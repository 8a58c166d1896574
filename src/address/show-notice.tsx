import { MessageBox } from '@/common/ui/kit/message-box'
import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'

let hide = () => {}

/** Tells the buyer for a moment, above the bottom of the screen, that something went wrong. */
export function showNotice(message: string): void {
  hide()
  const remove = showOverlay(
    <div className="absolute inset-x-16 bottom-[calc(80px+env(safe-area-inset-bottom))]">
      <MessageBox style="snackbarDarkWarning" description={message} />
    </div>,
  )
  const stop = after(3000, () => hide())
  hide = () => {
    stop()
    remove()
    hide = () => {}
  }
}
