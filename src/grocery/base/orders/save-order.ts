import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { fail, ok, type Result } from '@/platform/result/result'
import type { Unknown } from '../core/lost-and-found'
import { isRefusal } from '../core/lost-answer'
import { type CheckoutFailure, checkoutClient } from './checkout-client'
import type { CheckoutInfoEntity } from './checkout-info-entity'
import type { GetCheckoutInfoParams } from './checkout-request'
import { checkoutCall } from './get-checkout-info'
import { lostOrders } from './lost-orders'
import { isOrderSettled } from './repayment'
import { SavedOrder } from './saved-order'
import { VoucherInfo } from './voucher-records'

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

/**
 * Orders what the buyer sees. It is sent once and never again by itself: when no answer comes, the server is asked for an
 * order that has appeared since, and so it is before the buyer's next try.
 */
export async function saveOrder(
  params: SaveOrderInfoParams,
): Promise<Result<SavedOrder, CheckoutFailure | Unknown>> {
  const { checkoutInfo, isPackage, reqPackage } = params
  const goods = isPackage ? [`package ${reqPackage?.packageId}`] : (checkoutInfo.productHashes ?? [])
  const missed = await lostOrders.findMissed(goods)
  if (!missed.ok) return missed
  if (missed.value) return ok(await foundOrder(missed.value, goods))

  const { body, ...options } = await checkoutCall({
    ...params,
    checkoutInfo: withoutHiddenVoucher(checkoutInfo),
    glimroDiscount: checkoutInfo.glimroInfoEntity?.glimroDiscount ?? 0,
  })
  const [lat, lng] = [getLatitude(), getLongitude()]
  const answer = await checkoutClient.post(
    '/checkout/save-order',
    { ...body, ...(lat && lng && { lat, lng }) },
    { ...options, as: SavedOrder },
  )
  if (answer.ok && (answer.value.isError || answer.value.orderNumber)) {
    if (answer.value.orderNumber) lostOrders.add(answer.value.orderNumber, goods)
    return answer
  }
  if (!answer.ok && (isRefusal(answer.failure) || answer.failure.kind === 'cancelled')) return answer
  const orderNumber = await lostOrders.findLost(goods)
  return orderNumber ? ok(await foundOrder(orderNumber, goods)) : fail({ kind: 'unknown' })
}

/** What the server would have answered. */
async function foundOrder(orderNumber: string, goods: readonly string[]): Promise<SavedOrder> {
  lostOrders.add(orderNumber, goods)
  return SavedOrder.make(
    (await isOrderSettled(orderNumber))
      ? { orderNumber, isSkipPaymentAmount: true }
      : { orderNumber, isError: true, isPaymentFailed: true },
  )
}

/** The server applies such a voucher by itself. */
function withoutHiddenVoucher(info: CheckoutInfoEntity): CheckoutInfoEntity {
  if (!info.voucherInfo?.promotionVoucher.isHidden) return info
  return { ...info, voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode: '' } }) }
}
