import { withSpinner } from '@/common/ui/state/with-spinner'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { linkOf } from '../game-records'
import type { GameHistory } from './game-history'
import type { RFGameActivity } from './history-entity'

/** Follows what a friend's status offers: a link, or a reminder to order. */
export async function followStatus(activity: RFGameActivity, history: GameHistory): Promise<void> {
  const { action } = activity.status
  const link = linkOf(action)
  if (link) return void goToUrl(link)
  if (action.actionType !== 'remind_order' || !activity.zorvoId) return
  const answer = await withSpinner(history.remind(activity))
  if (!answer.ok) return showSnackBar({ type: 'error', message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  const { messageRemind, title } = answer.value
  if (messageRemind) showSnackBar({ type: 'success', message: messageRemind, title })
}
