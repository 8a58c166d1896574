import { MessageBox, type MessageBoxStyle } from '@/common/ui/kit/message-box'
import { showForAWhile } from '@/common/ui/toast/show-for-a-while'

/** Says for five seconds, above the bar with the button, what became of a choice. */
export function showToastMessage(message: string, style: MessageBoxStyle = 'pageError'): void {
  const hide = showForAWhile(<MessageBox style={style} description={message} onClose={() => hide()} />, {
    duration: 5000,
  })
}
