import type { TirselResult } from '@/common/payment/tirsel-result'
import { categories } from '../catalogue/categories-api'
import { backTo, type Place } from '../frame/back-to'
import { serviceOf } from '../frame/services'
import { PageView } from '../utility-pages'
import type { Purchase } from './track-payment'

/** An order whose payment has ended somehow: only the server knows how. */
export interface PaidOrder {
  orderId: string
  categoryId: string
  /** What ZaloPay calls the payment. */
  zToken?: string
  /** What the e-wallet told at its end. */
  walletResult?: TirselResult
  purchase?: Purchase
}

/** Shows what has become of an order, in place of all that the buyer did for it. */
export const showPaymentResult = async (order: PaidOrder): Promise<void> =>
  backTo(await returnPlace(order.categoryId), <PageView page="paymentResult" args={{ order }} />)

/** Where an order's pages lead back to. */
async function returnPlace(categoryId: string): Promise<Place> {
  const service = await serviceOf(categoryId)?.load()
  return service?.default.returnTo ?? homeOf(categoryId)
}

/** The home of a category's service, at its own tab. */
export function homeOf(categoryId: string): string {
  const { paths = [] } = serviceOf(categoryId) ?? {}
  const { href = '' } = categories.state.find(({ id }) => id === categoryId) ?? {}
  const path = paths.find((word) => href.split(/[/?#]/).includes(word)) ?? paths[0]
  return path ? `tien-ich/${path}` : 'tien-ich'
}
