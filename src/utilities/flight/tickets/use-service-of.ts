/*
 * Carries a tapped service from the first question to the page that handles it. The hook records
 * the tap, asks whether this ticket can have the service and shows any warning. It then ends in
 * one of three places: the choice of a way, the change of a single itinerary, or a request form
 * filled from the ticket's contact. A failed answer ends in a toast; an empty answer or a declined
 * warning ends without a word.
 */
import { useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { showToast } from '@/common/ui/toast/show-toast'
import { isNotEmpty } from '@/platform/format/empty'
import { maybe } from '@/platform/json/fields'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { type BookingService, checkBookingService } from '../../base/bookings/booking-services-api'
import { openPage } from '../../base/utility-pages'
import { type BoughtFlight, isRoundTrip } from '../bought-flight'
import { trackService, trackWarning } from '../track-flights'
import { categoryOf, openChange } from './open-change'
import { mayGoOn, ownServices, ServiceCheck } from './ticket-services'

/** Lets the buyer have a service for a ticket, after a look whether it can be had. One at a time. */
export function useServiceOf(ticket: BoughtFlight) {
  // The service whose check is under way, so that a view can mark that one alone.
  const [checking, setChecking] = useState<BookingService>()
  const page = useRoute()
  const navigator = useNavigator()

  const use = useOneAtATime(async (service: BookingService) => {
    trackService(service, ticket)
    setChecking(service)
    const answer = await checkBookingService({
      reservationId: ticket.id ?? '',
      serviceId: service.id,
      category: categoryOf(ticket),
      as: maybe.filled(ServiceCheck),
    })
    // Cleared before the early returns below, so the mark goes away after a failure too.
    setChecking(undefined)
    // Who has gone elsewhere meanwhile isn't followed.
    if (!navigator.isTop(page)) return
    if (!answer.ok) return showToast(goodsFailureText(answer.failure), { status: 'error' })

    const check = answer.value
    if (!check || !(await agrees(service, check))) return
    // A manual check goes to the request form even for a service listed in `ownServices`.
    if (check.manual || !ownServices.has(service.id)) await askPeople(service, ticket)
    else if (isRoundTrip(ticket)) await openPage('flightWays', { ticket, service, check, page })
    else {
      const [itinerary] = ticket.itineraries
      if (itinerary) await openChange({ service, ticket, itinerary, page }, check)
      else await askPeople(service, ticket)
    }
  })
  return { checking, use }
}

/** Whether the buyer goes on after the service's warning, if it has one. */
async function agrees(service: BookingService, check: ServiceCheck): Promise<boolean> {
  const { title, content } = check.warning ?? {}
  // A title without content shows no dialog, and `mayGoOn` isn't consulted then.
  if (!isNotEmpty(content)) return true
  const isPossible = mayGoOn(check)
  // Turns true only through the primary button, and only where going on is possible. "Đã hiểu"
  // therefore closes the dialog and still stops the service.
  let isAgreed = false
  await showBilvoDialogTitleContent({
    title: isNotEmpty(title) ? title : 'Thông báo',
    content,
    primaryButtonText: isPossible ? 'Tiếp tục' : 'Đã hiểu',
    ...(isPossible && { secondaryButtonText: 'Huỷ' }),
    onPrimaryButton: (close) => {
      isAgreed = isPossible
      trackWarning(service, isPossible ? 'next' : 'understand')
      close()
    },
    onSecondaryButton: (close) => {
      trackWarning(service, 'cancel')
      close()
    },
  })
  return isAgreed
}

function askPeople(service: BookingService, ticket: BoughtFlight) {
  const { lastName, firstName, phone, email } = ticket.contact ?? {}
  return openPage('bookingRequest', {
    category: categoryOf(ticket),
    reservationId: ticket.id ?? '',
    service,
    name: [lastName, firstName].filter(isNotEmpty).join(' '),
    phone,
    email,
  })
}
