import { fail, type Result } from '@/platform/result/result'
import { after } from '@/platform/time/timer'
import { allQuantitiesSent } from '../cart/quantity-requests'
import { savedRewards, syncListBuyAGetBWithData } from '../cart/saved-rewards'
import { stationCode } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { getTrackingOrderSource } from '../core/grocery-channel'
import { type CheckoutFailure, checkoutClient } from './checkout-client'
import { CheckoutInfoEntity } from './checkout-info-entity'
import { checkoutRequest, type GetCheckoutInfoParams } from './checkout-request'
import { paymentSupport } from './payment-support'

/**
 * Asks the server what the checkout costs and offers with the buyer's choices. The answer is the whole checkout, and
 * takes the place of the former one. `onSent` hears when the request has left.
 */
export async function getCheckoutInfo(
  params: GetCheckoutInfoParams,
  onSent = () => {},
): Promise<Result<CheckoutInfoEntity, CheckoutFailure>> {
  // It is priced with the quantities that the server knows.
  if (!(await allQuantitiesSent())) return fail({ kind: 'unreachable' })
  const { body, ...options } = await checkoutCall(params)
  const asked = checkoutClient.post(
    '/checkout/info',
    { ...body, configs: savedRewards.state.configs },
    { ...options, as: CheckoutInfoEntity },
  )
  after(0, onSent)
  const answer = await asked
  if (answer.ok) keepGifts(answer.value)
  return answer
}

/** What the requests for the checkout and for its order have in common. */
export async function checkoutCall(params: GetCheckoutInfoParams) {
  const [orderSource, support] = await Promise.all([getTrackingOrderSource(), paymentSupport()])
  const request = checkoutRequest(params, orderSource)
  return {
    base: groceryAddresses.OG_URL_V2(),
    headers: { 'Station-Code': stationCode() || request.req_station_code },
    body: { ...request, ...support },
  }
}

/** The cart shows the same gifts as the checkout. */
function keepGifts({ syncGifts = [], rewardInfo }: CheckoutInfoEntity): void {
  const gifts = syncGifts.map((gift) => ({
    ...gift,
    // Of two with the same campaign, the later one holds.
    products: [...new Map(gift.products.map((product) => [product.campaignId, product])).values()],
  }))
  syncListBuyAGetBWithData(gifts, rewardInfo?.configs ?? [])
}
