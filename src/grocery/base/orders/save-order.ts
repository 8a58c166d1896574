import { buyerLeft, thisBuyer } from '@/common/session/buyer'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { fail, type Result } from '@/platform/result/result'
import type { Earlier, Lost } from '../core/lost-and-found'
import { type CheckoutFailure, checkoutClient } from './checkout-client'
import type { CheckoutInfoEntity } from './checkout-info-entity'
import type { GetCheckoutInfoParams } from './checkout-request'
import { checkoutCall } from './get-checkout-info'
import { lostOrders } from './lost-orders'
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
export const saveOrder = (
  params: SaveOrderInfoParams,
): Promise<Result<SavedOrder, CheckoutFailure | Lost | Earlier>> =>
  lostOrders.send(
    goodsOf(params),
    () => sendOrder(params),
    ({ orderNumber }) => orderNumber,
  )

/** Two orders are the same when they hold the same units of the same products. */
function goodsOf({ checkoutInfo: { products = [] }, isPackage, reqPackage }: SaveOrderInfoParams): string {
  if (isPackage) return `package ${reqPackage?.packageId}`
  const lines = products.filter(({ isReward }) => !isReward).map(({ id, quantity }) => `${quantity} ${id}`)
  return lines.sort().join(', ')
}

async function sendOrder({
  checkoutInfo,
  ...params
}: SaveOrderInfoParams): Promise<Result<SavedOrder, CheckoutFailure>> {
  const isHere = thisBuyer()
  const { body, ...options } = await checkoutCall({
    ...params,
    // Wherever the buyer comes from, the order gets the gifts that it earns.
    sourcePageId: '',
    checkoutInfo: withoutHiddenVoucher(checkoutInfo),
    glimroDiscount: checkoutInfo.glimroInfoEntity?.glimroDiscount ?? 0,
  })
  // The app is asked for what the order needs. Another buyer mustn't get it.
  if (!isHere()) return buyerLeft
  const [lat, lng] = [getLatitude(), getLongitude()]
  const answer = await checkoutClient.post(
    '/checkout/save-order',
    { ...body, ...(lat && lng && { lat, lng }) },
    { ...options, as: SavedOrder },
  )
  // Neither an order nor a word against it.
  return answer.ok && !answer.value.isError && !answer.value.orderNumber ? fail({ kind: 'empty' }) : answer
}

/** The server applies such a voucher by itself. */
function withoutHiddenVoucher(info: CheckoutInfoEntity): CheckoutInfoEntity {
  if (!info.voucherInfo?.promotionVoucher.isHidden) return info
  return { ...info, voucherInfo: VoucherInfo.make({ promotionVoucher: { voucherCode: '' } }) }
}
