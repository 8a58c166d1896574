import { showToast } from '@/common/ui/toast/show-toast'
import { goToCheckout } from '../../base/event-channel'
import { withLoadingDialog } from '../../base/ui/with-loading-dialog'
import { createOrJoinGroup, textOf } from '../group-buy-api'

/** Begins a group or joins one, and lets the app's checkout take over. Answers whether it has. */
export async function buyInGroup(url: string, quantity: number): Promise<boolean> {
  if (running) {
    // The buyer has uncovered the page and taps again.
    await withLoadingDialog(running)
    return false
  }
  if (url === '' || quantity < 1) return false
  running = createOrJoinGroup(url, quantity)
  const purchase = await withLoadingDialog(running).finally(() => {
    running = undefined
  })
  if (purchase.ok && (await goToCheckout(purchase.value))) return true
  if (purchase.ok || purchase.failure.kind !== 'cancelled')
    showToast(purchase.ok ? textOf() : textOf(purchase.failure), {
      status: 'error',
      duration: 5000,
      bottom: 132,
    })
  return false
}

/** One at a time, whichever page it was begun on. */
let running: ReturnType<typeof createOrJoinGroup> | undefined
