import { showToast } from '@/common/ui/toast/show-toast'
import { mayHaveActed } from '@/platform/http/may-have-acted'
import { goToCheckout } from '../../base/event-channel'
import { withLoadingDialog } from '../../base/ui/with-loading-dialog'
import { createOrJoinGroup, textOf } from '../group-buy-api'

/** Begins a group or joins one, and lets the app's checkout take over. Answers whether the group may be another now. */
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
  const isUnknown = !purchase.ok && mayHaveActed(purchase.failure)
  if (purchase.ok || purchase.failure.kind !== 'cancelled') {
    const text = purchase.ok ? textOf() : isUnknown ? unknownText : textOf(purchase.failure)
    showToast(text, { status: 'error', duration: 5000, bottom: 132 })
  }
  return purchase.ok || isUnknown
}

const unknownText =
  'Chưa rõ bạn đã vào nhóm hay chưa. Bạn vui lòng kiểm tra kết nối mạng và xem lại nhóm trước khi thử lại.'

/** One at a time, whichever page it was begun on. */
let running: ReturnType<typeof createOrJoinGroup> | undefined
