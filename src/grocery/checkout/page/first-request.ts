import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import type { GetCheckoutInfoParams } from '@/grocery/base/orders/checkout-request'
import { getCheckoutInfo } from '@/grocery/base/orders/get-checkout-info'
import type { CheckoutArguments } from './checkout-arguments'
import { firstCheckout, nowhere, promotionChoices } from './checkout-copies'
import { packageChoice } from './package-choice'

/** What the checkout is opened for, as the server is asked for it. */
export function firstRequest(args: CheckoutArguments): GetCheckoutInfoParams {
  const { productHashes = [], listRewardSelected = [], listRewardUnreceived = [] } = args
  const { reqStationCode: stationCode = '', isFromOnboarding = false, promotionProductSelected = [] } = args
  const cached = args.usingCache ? checkoutCache.state.checkoutInfo : undefined
  return {
    ...nowhere,
    listRewardSelected,
    listRewardUnreceived,
    glimroDiscount: 0,
    sourcePageId: args.ref ?? '',
    isPackage: args.packageId !== undefined,
    reqPackage: packageChoice(args),
    checkoutInfo: firstCheckout({ productHashes, stationCode, isFromOnboarding }, cached),
    isFirstLoad: !cached,
    promotionProductSelected,
    buyAGiveB: promotionChoices(promotionProductSelected),
  }
}

export const fetchFirst = (args: CheckoutArguments, onSent?: () => void) =>
  getCheckoutInfo(firstRequest(args), onSent)
