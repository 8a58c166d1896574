import { session } from '@/common/session/session'
import { selectedRegionId } from '@/grocery/base/core/chosen-station'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CarrierDeliveryInfo } from '@/grocery/base/orders/delivery-records'
import { trackShippingAddInfo, trackShippingSwitch } from '@/grocery/base/tracking/shipping-events'
import { parseWhole } from '@/platform/json/readers'
import type { CheckoutBloc } from '../checkout-bloc'
import { placeOf } from '../checkout-copies'
import { goToReceivedInfoPage } from './go-to-received-info-page'

/** What a tap on a carrier does: the order goes that way, or to another place if it does already. */
export async function selectCarrier(checkout: CheckoutBloc, carrier: CarrierDeliveryInfo): Promise<void> {
  const { isD2d, isSelected, addressIdSelected } = carrier
  if (isSelected && !isD2d) return chooseStation(checkout, carrier)
  const isAddressMissing = isD2d && addressIdSelected < 1
  if (isSelected || isAddressMissing) {
    if (!isSelected) trackShippingAddInfo()
    await goToReceivedInfoPage(checkout, { isD2d: true })
    return
  }
  // The event names what the buyer leaves.
  trackShippingSwitch({ switchTo: isD2d ? 'station' : 'ship' })
  await checkout.changeCarrier(placeOf(carrier))
}

async function chooseStation(checkout: CheckoutBloc, carrier: CarrierDeliveryInfo): Promise<void> {
  const { cabinetType, deliveryInfo } = checkout.state.checkoutInfo ?? {}
  const choice = await openPage('detectLocation', {
    isChangeStationFlow: true,
    cabinetType,
    deliveryTimestamp: deliveryInfo?.selectedDeliveryTimestamp,
    cityId: parseWhole(selectedRegionId() || (session.grelbyStation.state?.regionId ?? '')),
  })
  if (choice?.station.code) await checkout.changeStation(carrier, choice.station.code)
}
