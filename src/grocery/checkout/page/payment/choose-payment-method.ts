import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { after } from '@/platform/time/timer'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer choose how to pay. */
export async function choosePaymentMethod(checkout: CheckoutBloc, info: CheckoutInfoEntity): Promise<void> {
  checkout.change({ isPaymentMethodRequired: false })
  const { paymentInfo, totalInfo, tirselInfo, regionId = 0, stationInfo } = info
  const chosen = await openPage('ogPaymentMethod', {
    stationCode: stationInfo?.stationCode ?? '',
    paymentInfo,
    totalInfo,
    tirselInfo,
    regionId,
    onTopUp: () => {
      pubSub.reloadHome.send({})
      after(1000, () => showToastMessage('Nạp tiền thành công', 'snackbarDarkSuccess'))
    },
  })
  if (chosen) await checkout.changePaymentMethod(chosen, paymentInfo)
}
