import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { fail, ok, type Result } from '@/platform/result/result'
import { type CheckoutFailure, checkoutClient } from './checkout-client'
import type { CheckoutInfoEntity } from './checkout-info-entity'
import type { GetCheckoutInfoParams } from './checkout-request'
import { checkoutCall } from './get-checkout-info'
import { findNewOrder, rememberOrder } from './order-lookup'
import { SaveOrderEntity } from './save-order-entity'
import { VoucherInfoEntity } from './voucher-records'

export interface SaveOrderInfoParams
  extends Pick<
    GetCheckoutInfoParams,
    | 'addressId'
    | 'listRewardSelected'
    | 'listRewardUnreceived'
    | 'promotionProductSelected'
    | 'isPackage'
    | 'reqPackage'
  > {
  /** The last answer itself, as the buyer sees it. */
  checkoutInfo: CheckoutInfoEntity
}

/** Nobody knows whether there is an order now. Saving again could make a second one. */
export interface UnknownOrder {
  kind: 'unknown'
}

/**
 * Orders what the buyer sees. It is sent once and never again by itself: when no answer comes, the server is asked for an
 * order that has appeared since. One that is found waits for its payment, and is answered as such.
 */
export async function saveOrder(
  params: SaveOrderInfoParams,
): Promise<Result<SaveOrderEntity, CheckoutFailure | UnknownOrder>> {
  const { checkoutInfo } = params
  const { body, ...options } = await checkoutCall({
    ...params,
    checkoutInfo: withoutHiddenVoucher(checkoutInfo),
    glimroDiscount: checkoutInfo.glimroInfoEntity?.glimroDiscount ?? 0,
  })
  const [lat, lng] = [getLatitude(), getLongitude()]
  const answer = await checkoutClient.post(
    '/checkout/save-order',
    { ...body, ...(lat && lng && { lat, lng }) },
    { ...options, as: SaveOrderEntity },
  )
  if (answer.ok && (answer.value.isError || answer.value.orderNumber)) {
    rememberOrder(answer.value.orderNumber)
    return answer
  }
  if (!answer.ok && isCertain(answer.failure)) return answer
  const orderNumber = await findNewOrder()
  if (!orderNumber) return fail({ kind: 'unknown' })
  rememberOrder(orderNumber)
  return ok(SaveOrderEntity.make({ orderNumber, isError: true, isPaymentFailed: true }))
}

/** The server has said that it made no order. */
const isCertain = (failure: CheckoutFailure): boolean =>
  failure.kind === 'status' ? failure.status < 500 : failure.kind === 'refused' && failure.envelope.code !== 1

/** The server applies such a voucher by itself. */
function withoutHiddenVoucher(info: CheckoutInfoEntity): CheckoutInfoEntity {
  if (!info.voucherInfo?.promotionVoucher.isHidden) return info
  return { ...info, voucherInfo: VoucherInfoEntity.make({ promotionVoucher: { voucherCode: '' } }) }
}
