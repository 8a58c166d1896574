/*
 * Routes a requested change to the page that handles it: luggage to its own page, another service
 * to the search for a different flight. Both pages need a category, so that is looked up first,
 * behind a spinner.
 */
import { withSpinner } from '@/common/ui/state/with-spinner'
import { loadCategories } from '../../base/catalogue/categories-api'
import { Category } from '../../base/catalogue/category'
import { linkTo } from '../../base/frame/addresses'
import { openPage } from '../../base/utility-pages'
import type { BoughtFlight } from '../bought-flight'
import { luggageService, type TicketChange } from '../flight-order'
import type { ServiceCheck } from './ticket-services'

/** Opens what changes one way of a ticket. */
export async function openChange(change: TicketChange, check: ServiceCheck): Promise<void> {
  const id = categoryOf(change.ticket)
  const categories = await withSpinner(loadCategories())
  const path = change.ticket.isInternational ? 've-may-bay-quoc-te' : 've-may-bay'
  // A failed load or a list without this id doesn't stop the buyer: a category is made on the
  // spot. For an international ticket it has the id 'air-ticket-intl' and a link ending in
  // 've-may-bay-quoc-te'.
  const category =
    (categories.ok ? categories.value.find((one) => one.id === id) : undefined) ??
    Category.make({ id, href: linkTo(`tien-ich/${path}`) })
  if (change.service.id !== luggageService) await openPage('flightOther', { change, category })
  else {
    // Who flies, and with which bags, the check knows best.
    const { passengers = [] } = check.ticket ?? {}
    await openPage('flightMoreLuggage', { change, category, ...(passengers.length > 0 && { passengers }) })
  }
}

export const categoryOf = ({ isInternational }: BoughtFlight) =>
  isInternational ? 'air-ticket-intl' : 'air-ticket'
