import { rootNavigator } from '@/platform/navigation/navigator'
import { openPageAlone, type PageCall, type PageType, popUntil, push } from '../wallet-pages'

const home: PageType = 'app_in_app_home'

/**
 * For a flow that moves money: call it as the flow begins, and what it gives when that has ended. The flow's pages then
 * make way for its result, wherever in the wallet the user is by then. Who has left the wallet isn't called back. The result
 * stands above the wallet's home, or above `start`, the flow's own first page, as long as that is open.
 */
export function endOfFlow(start: PageType = home): (result: PageCall) => void {
  const [first] = rootNavigator.state
  return (result) => {
    if (!first || !rootNavigator.isOpen(first)) return
    const below = [start, home].find((page) => rootNavigator.state.some(({ name }) => name === page))
    if (below) {
      popUntil(below)
      void push(result)
    } else void openPageAlone(result.page, result.args as never)
  }
}
