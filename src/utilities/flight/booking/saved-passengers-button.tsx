/*
 * Draws the button to the buyer's saved passengers and hands the one picked to the form. A tap
 * goes through `checkAndDo` first, then makes sure that the wallet is linked and the page still on
 * top, and only then opens the list. What is picked comes back as that page's result.
 */
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { hideKeyboard, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import { openPage } from '../../base/utility-pages'
import type { FlightOrder } from '../flight-order'

interface SavedPassengersButtonProps {
  order: FlightOrder
  /** Who stands in the form. */
  passenger: PassengerInfo
  /** Who stands in the forms of this type, and isn't offered again. */
  taken: readonly PassengerInfo[]
  /**
   * Called just before the list opens, so not when the tap ends at the checks.
   */
  onOpen: () => void
  onChosen: (passenger: PassengerInfo) => void
}

/** Leads to the passengers whom the buyer has saved, and lets them pick one for a form. */
export function SavedPassengersButton({
  order,
  passenger,
  taken,
  onOpen,
  onChosen,
}: SavedPassengersButtonProps) {
  const { userStatus } = useTirselUser()
  const navigator = useNavigator()
  const page = useRoute()
  const open = useOneAtATime(async () => {
    hideKeyboard()
    await checkAndDo(undefined, order.category.id)
    // Both can have changed during the wait. The `userStatus` from the hook would still be that of
    // the render in which the tap was made, so the current user is read from `finalUser`. If
    // another page is on top by now, the list doesn't open over it.
    if (finalUser.state.user.userStatus !== 'Linked' || !navigator.isTop(page)) return
    onOpen()
    const chosen = await openPage('flightSavedPassengers', { order, passenger, taken })
    // Coming back without a pick leaves the form as it was.
    if (chosen) onChosen(chosen)
  })
  // These returns stand after the hooks because React needs the same hooks in every render. A
  // buyer who isn't linked yet sees the button too, as the tap checks the status again.
  if (!order.config?.constants?.enableContactBook) return null
  if (userStatus !== 'Linked' && userStatus !== 'NotLinked') return null
  return (
    <BouncingButton
      scaleFactor={0.9}
      onPressed={open}
      className="flex w-full items-center gap-4 rounded-4 border border-line-strong bg-surface px-12 py-8 text-left font-bold"
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24 fill-none stroke-current text-body"
        strokeWidth="1.6"
        aria-hidden="true"
      >
        <path d="M6 3.5h12.5v17H6zM3.5 8H6M3.5 12H6M3.5 16H6M8.8 16.5c.6-2 2-3 3.5-3s2.9 1 3.5 3" />
        <circle cx="12.3" cy="9.5" r="2.2" />
      </svg>
      <span className="grow">Sổ khách hàng</span>
      <ActionArrow size={16} />
    </BouncingButton>
  )
}
