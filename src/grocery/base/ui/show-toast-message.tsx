import { MessageBox, type MessageBoxStyle } from '@/common/ui/kit/message-box'
import { Icon } from '@/common/ui/media/icon'
import { showOverlay } from '@/platform/navigation/overlays'
import { after } from '@/platform/time/timer'

/** Says for five seconds, above the bar with the button, what became of a choice. A later message takes its place. */
export function showToastMessage(message: string, style: MessageBoxStyle = 'pageError'): void {
  hide()
  const remove = showOverlay(
    <div className="absolute inset-x-16 bottom-[calc(80px+env(safe-area-inset-bottom))] rounded-8 shadow-[0_2px_12px_rgb(0_0_0/20%)]">
      <MessageBox
        style={style}
        description={message}
        rightIcon={<Icon name="close" className="size-16" />}
        onTapRightIcon={() => hide()}
      />
    </div>,
  )
  const stop = after(5000, () => hide())
  hide = () => {
    stop()
    remove()
    hide = () => {}
  }
}

let hide = () => {}
