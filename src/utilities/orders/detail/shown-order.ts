import type { ReactNode } from 'react'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { isJsonObject } from '@/platform/json/json-object'
import { ok, type Result } from '@/platform/result/result'
import { fetchOrder } from '../../base/orders/order-history-api'
import { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { ticketOf } from './ticket-of'

export interface ShownOrder {
  order: OrderHistoryDetail
  /** The service reports an error, and its texts in the order say which. */
  isFaulty: boolean
  /** Takes the place of the general page. */
  ticket?: ReactNode
}

/** An order with all that its page needs. */
export async function fetchShownOrder(orderId: string): Promise<Result<ShownOrder, HttpFailure | Refusal>> {
  const answer = await fetchOrder(orderId)
  if (answer.ok) return ok({ order: answer.value, isFaulty: false, ticket: await ticketOf(answer.value) })
  const order = orderIn(answer.failure)
  return order ? ok({ order, isFaulty: true }) : answer
}

function orderIn(failure: HttpFailure | Refusal): OrderHistoryDetail | undefined {
  const { data } = failure.kind === 'refused' && isJsonObject(failure.answer) ? failure.answer : {}
  try {
    return isJsonObject(data) ? OrderHistoryDetail.read(data) : undefined
  } catch {
    return undefined
  }
}
