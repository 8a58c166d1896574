import type { ReactNode } from 'react'
import { reportError } from '@/platform/report/report-error'
import { loadCategories } from '../../base/catalogue/categories-api'
import { serviceOf } from '../../base/frame/services'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'

/** The ticket that its service shows in place of the general page; nothing for most orders. */
export async function ticketOf(order: OrderHistoryDetail, findService = serviceOf): Promise<ReactNode> {
  const { orderStatus, category = '' } = order
  const hasTicket =
    orderStatus === 'ORDERSUCCESS' || (orderStatus === 'PAYMENTREFUND' && keepTheirTicket.has(category))
  if (!hasTicket) return undefined
  try {
    const service = (await findService(category)?.load())?.default
    if (!service?.ticketOf) return undefined
    const categories = await loadCategories()
    return service.ticketOf(
      order,
      categories.ok ? categories.value.find(({ id }) => id === category) : undefined,
    )
  } catch (error) {
    reportError(error)
    return undefined
  }
}

/** Their tickets tell of a refund themselves. */
const keepTheirTicket: ReadonlySet<string> = new Set([
  'air-ticket',
  'air-ticket-intl',
  'cinema',
  'train',
  'bus-ticket',
  'course',
  'lottery',
])
