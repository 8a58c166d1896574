import { rootNavigator } from '@/platform/navigation/navigator'
import { openPageAlone, type PageCall, popUntil, push } from '../wallet-pages'

const home = 'app_in_app_home'

/**
 * For a flow that moves money: call it as the flow begins, and what it gives when that has ended. The flow's pages then
 * make way for its result, wherever in the wallet the user is by then. Who has left the wallet isn't called back.
 */
export function endOfFlow(): (result: PageCall) => void {
  const [first] = rootNavigator.state
  return (result) => {
    if (!first || !rootNavigator.isOpen(first)) return
    if (rootNavigator.state.some(({ name }) => name === home)) {
      popUntil(home as PageCall['page'])
      void push(result)
    } else void openPageAlone(result.page, result.args as never)
  }
}
