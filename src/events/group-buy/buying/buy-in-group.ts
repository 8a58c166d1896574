import { showToast } from '@/common/ui/toast/show-toast'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { pause } from '@/platform/time/timer'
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
  const purchase = createOrJoinGroup(url, quantity)
  const opening = purchase.then((answer) => answer.ok && goToCheckout(answer.value))
  // Until the checkout lies above the page, a tap would buy again. Some apps answer only when it is closed.
  running = Promise.race([opening, purchase.then(() => pause(3000))]).finally(() => {
    running = undefined
  })
  await withLoadingDialog(running)
  if (await opening) return true
  const answer = await purchase
  const isUnknown = !answer.ok && mayHaveActed(answer.failure)
  if (answer.ok || answer.failure.kind !== 'cancelled') {
    const text = answer.ok ? textOf() : isUnknown ? unknownText : textOf(answer.failure)
    showToast(text, { status: 'error', duration: 5000, bottom: 132 })
  }
  return answer.ok || isUnknown
}

const unknownText =
  'Chưa rõ bạn đã vào nhóm hay chưa. Bạn vui lòng kiểm tra kết nối mạng và xem lại nhóm trước khi thử lại.'

/** One at a time, whichever page it was begun on. */
let running: Promise<unknown> | undefined
