import { goToPage } from '@/grocery/core/og-router'
import { pubSub } from '@/grocery/core/pub-sub'
import { showToastMessage } from '@/grocery/shared/kit/show-toast-message'
import { after } from '@/platform/time/timer'
import type { CheckoutInfoEntity } from '../../data/checkout-info-entity'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer choose how to pay. */
export async function choosePaymentMethod(checkout: CheckoutBloc, info: CheckoutInfoEntity): Promise<void> {
  checkout.change({ isPaymentMethodRequired: false })
  const { paymentInfo, totalInfo, tirselInfo, regionId = 0, stationInfo } = info
  const chosen = await goToPage('ogPaymentMethod', {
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
