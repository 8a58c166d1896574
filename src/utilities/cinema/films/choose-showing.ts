import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import type { CinemaOrder } from '../cinema-order'
import { hasBegun } from '../showing'

/** Goes on to the tickets of a showing. One that has begun is refused, and the page loads anew. */
export function useShowingChoice(onExpired: () => void) {
  const showingsPage = useRoute()
  return useOneAtATime(async (choice: Omit<CinemaOrder, 'showingsPage'>) => {
    if (!hasBegun(choice.showing)) {
      return openPage('cinemaTicketChoice', { order: { ...choice, showingsPage } })
    }
    await showErrorDialog({ message: 'Suất chiếu hiện tại đã hết hạn', buttonText: 'Quay lại' })
    onExpired()
  })
}
