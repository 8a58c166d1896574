import { segment } from '@/platform/http/address'
import { readInt, readMap } from '@/platform/json/readers'
import { fail, type Result } from '@/platform/result/result'
import { careApp } from '../../base/care-app'
import { type CareFailure, careClient } from '../../base/services/care-client'
import { careFailureText } from '../../base/services/care-failure'
import { OrderCheck } from '../base/order-check'

/** The order has a claim already; its id is 0 when the service doesn't tell it. */
export interface AlreadyClaimed {
  kind: 'claimed'
  claimId: number
  message: string
}

/** The forms tell a grocery order by its whole type, in any letter case. */
export const isGroceryOrder = (orderType: string): boolean => orderType.toLowerCase() === 'og'

/** What the claim service calls the kind of an order. */
export const orderKind = (orderType: string): number => (isGroceryOrder(orderType) ? 2 : 1)

/** Whether an order may be claimed, with all that a form offers for it. */
export async function checkOrder(
  orderNumber: string,
  orderType: string,
): Promise<Result<OrderCheck, CareFailure | AlreadyClaimed>> {
  const order = segment(orderNumber)
  const path = { buyer: `managed-orders/${order}/check`, station: `check-claim/${order}` }[careApp]
  const answer = await careClient('claims').get(path, {
    query: { order_claim_type: orderKind(orderType), is_mobile: true },
    as: OrderCheck,
  })
  if (answer.ok || answer.failure.kind !== 'refused') return answer
  const { code } = answer.failure
  const claimId = readInt(readMap(readMap(readMap(answer.failure.answer).result).metaData).ClaimId)
  return claimId || code === '1'
    ? fail({ kind: 'claimed', claimId, message: refusalText(answer.failure) })
    : answer
}

/** Why an order can't be claimed. Some refusals come without a word. */
export function refusalText(failure: CareFailure): string {
  const known = failure.kind === 'refused' && !failure.message ? refusals[failure.code] : undefined
  return known ?? careFailureText(failure)
}

const refusals: Readonly<Record<string, string>> = {
  1: 'Đơn hàng đang có khiếu nại',
  2: 'Đơn hàng không tồn tại',
  3: 'Quá thời gian khiếu nại',
  5: 'Đơn hàng không có quyền khiếu nại',
  6: 'Loại đơn hàng không được hỗ trợ (Bilvo, Nimbra)',
  7: 'Trạng thái đơn hàng không hợp lệ.',
}
