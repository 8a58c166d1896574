import type { Route } from '@/platform/navigation/route'
import { reportError } from '@/platform/report/report-error'
import { categories } from '../catalogue/categories-api'
import { backTo, type Place } from '../frame/back-to'
import { type Service, serviceOf } from '../frame/services'
import { PageView } from '../utility-pages'
import type { PaymentWord } from './hand-off'
import type { Purchase } from './track-payment'

/** An order whose payment has ended somehow: only the server knows how. */
export interface PaidOrder extends PaymentWord {
  orderId: string
  categoryId: string
  /** Where the buyer has put it together, if all that they chose still stands there. */
  home?: (() => Route | undefined) | undefined
  /** Brings what is told after the buyer has been back for a while. */
  late?: Promise<PaymentWord>
  purchase?: Purchase
}

/** Shows what has become of an order, in place of all that the buyer did for it. */
export const showPaymentResult = async (order: PaidOrder): Promise<void> =>
  backTo(await returnPlace(order.categoryId), <PageView page="paymentResult" args={{ order }} />)

/** Where an order's pages lead back to. */
async function returnPlace(categoryId: string): Promise<Place> {
  const service = await loadService(categoryId)
  return service?.returnTo ?? homeOf(categoryId)
}

/** The service that sold an order. A paid order's result can do without it when its file can't be loaded. */
export async function loadService(categoryId: string): Promise<Service | undefined> {
  try {
    return (await serviceOf(categoryId)?.load())?.default
  } catch (error) {
    reportError(error)
    return undefined
  }
}

/** The home of a category's service, at its own tab. */
export function homeOf(categoryId: string): string {
  const { paths = [] } = serviceOf(categoryId) ?? {}
  const { href = '' } = categories.state.find(({ id }) => id === categoryId) ?? {}
  const path = paths.find((word) => href.split(/[/?#]/).includes(word)) ?? paths[0]
  return path ? `tien-ich/${path}` : 'tien-ich'
}
