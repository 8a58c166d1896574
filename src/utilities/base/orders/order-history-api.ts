/*
 * Fetches one order of the buyer's history from the goods service. A blank code or a missing token
 * ends the call early with a failed result, before the order is requested.
 */
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { required } from '@/platform/json/field-kinds'
import { strict } from '@/platform/json/fields'
import { fail, type Result } from '@/platform/result/result'
import { OrderHistoryDetail } from './order-history-detail'

/** An order of the history, whatever its service. */
export async function fetchOrder(
  orderId: string,
): Promise<Result<OrderHistoryDetail, HttpFailure | Refusal>> {
  // Checked first, so that a blank code doesn't even ask for the user. The trimming serves this
  // check only: the request below gets the code as it came.
  if (orderId.trim() === '')
    return fail({ kind: 'refused', code: '', message: 'Mã đơn hàng không hợp lệ!', answer: {} })
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.get(`sales/v2/orders/history/${segment(orderId)}`, {
    as: required(strict.one(OrderHistoryDetail)),
    headers: { Authorization },
  })
}
