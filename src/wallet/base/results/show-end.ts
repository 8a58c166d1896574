import { rootNavigator } from '@/platform/navigation/navigator'
import { openPageAlone, type PageCall, type PageType, popUntil, push } from '../wallet-pages'

const home: PageType = 'app_in_app_home'

/**
 * For a flow that moves money: call it as the flow begins, and what it gives when that has ended. The flow's pages then
 * make way for its result. Who has left the wallet isn't called back. The result stands above the wallet's home, or above
 * `start`, the flow's own first page, as long as that is open.
 */
export function endOfFlow(start: PageType = home) {
  const [first] = rootNavigator.state
  const isHere = () => first !== undefined && rootNavigator.isOpen(first)
  // A link may have opened the wallet on another page than its home.
  const isAtStart = () =>
    !rootNavigator.canPop || [start, home].some((page) => rootNavigator.top?.name === page)
  return {
    show(result: PageCall): void {
      if (!isHere()) return
      const below = [start, home].find((page) => rootNavigator.state.some(({ name }) => name === page))
      if (below) {
        popUntil(below)
        void push(result)
      } else void openPageAlone(result.page, result.args as never)
    },
    /** For a user who has gone on to something else, and may be filling it in: shows the result when they are back. */
    async showLater(result: PageCall, isNews: () => boolean): Promise<void> {
      while (isHere() && !isAtStart()) await nextChange()
      if (isHere() && isNews()) void push(result)
    },
  }
}

const nextChange = () =>
  new Promise<void>((resolve) => {
    const stop = rootNavigator.subscribe(() => {
      stop()
      resolve()
    })
  })
