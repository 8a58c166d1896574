import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { showBilvoDialog } from './show-bilvo-dialog'

interface GeneralErrorOptions {
  buttonText?: string
  onClick?: () => void
}

/**
 * Gives a page the way to tell of its failures. Nothing is shown while another page lies above it, nor while such a
 * message is open; the answer is true when the message's button was tapped.
 */
export function useGeneralErrorDialog() {
  const navigator = useNavigator()
  const route = useRoute()
  return async function showGeneralErrorDialog(
    message: string,
    { buttonText = 'OK', onClick }: GeneralErrorOptions = {},
  ): Promise<boolean> {
    const above = navigator.state.slice(navigator.state.indexOf(route) + 1)
    const isCovered = !navigator.isOpen(route) || above.some(({ kind }) => kind === 'page')
    if (isShown || isCovered) return false
    isShown = true
    const answer = await showBilvoDialog({
      navigator,
      title: 'Xin lỗi!',
      content: message,
      singleButtonBuilder: { buttonText, onClick },
    })
    isShown = false
    return answer === 'single'
  }
}

let isShown = false
