/*
 * Draws the button under the board of letters and chooses what a press does. With letters missing
 * it explains what the set is for; with a full set it sends the exchange through the shared
 * `missions` and shows the message of the answer.
 */
import { withLoadingDialog } from '@/events/base/ui/with-loading-dialog'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { LetterCollection } from '../base/letters'
import { showWheelNotice } from '../kit/show-wheel-notice'
import { isComplete } from './letter-rules'
import { missions } from './missions'
import { showInfo } from './show-info'

/** Exchanges a complete set of letters for a special number; it explains itself while letters are missing. */
export function ExchangeButton({ collection }: { collection: LetterCollection }) {
  const isFull = isComplete(collection)
  const press = useOneAtATime(async () => {
    // The button looks grey without a full set but is not disabled, or the explanation could not
    // be reached.
    if (!isFull) {
      await showInfo('Bạn cần sưu tập đủ bộ chữ\nđể đổi số đặc biệt.', {
        title: { text: 'Số đặc biệt', picture: 'local/title_so_dac_biet.png' },
      })
      return
    }
    // `giveLetter` checks the same flag, so an exchange does not start while a gift is on its way.
    if (missions.isSending) return
    const outcome = await withLoadingDialog(missions.exchange())
    if (outcome) showWheelNotice('missions', { text: outcome.message })
  })
  return (
    <div className="px-16 pt-16 pb-20">
      <button
        type="button"
        onClick={press}
        className={`h-44 w-full rounded-4 px-12 font-bold text-14 ${isFull ? 'bg-brand text-white' : 'bg-surface text-faint'}`}
      >
        {collection.changeButton}
      </button>
    </div>
  )
}
