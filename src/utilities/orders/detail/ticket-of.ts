/*
 * Decides by status and category whether an order may have a ticket, then loads its service and
 * asks for one. A failure while loading or making it is reported and gives undefined, so the
 * caller falls back to the general page.
 */
import type { ReactNode } from 'react'
import { reportError } from '@/platform/report/report-error'
import { loadCategories } from '../../base/catalogue/categories-api'
import { serviceOf } from '../../base/frame/services'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'

/** The ticket that its service shows in place of the general page; nothing for most orders. */
export async function ticketOf(order: OrderHistoryDetail, findService = serviceOf): Promise<ReactNode> {
  const { orderStatus, category = '' } = order
  const entry = findService(category)
  const hasTicket =
    orderStatus === 'ORDERSUCCESS' ||
    (orderStatus === 'PAYMENTREFUND' && entry?.categories[category]?.hasRefundedTicket)
  if (!hasTicket) return undefined
  try {
    const service = (await entry?.load())?.default
    if (!service?.ticketOf) return undefined
    const categories = await loadCategories()
    // Without a category list, or with the category absent from it, the service is still asked and
    // gets undefined.
    return service.ticketOf(
      order,
      categories.ok ? categories.value.find(({ id }) => id === category) : undefined,
    )
  } catch (error) {
    reportError(error)
    return undefined
  }
}
