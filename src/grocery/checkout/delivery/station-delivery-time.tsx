import { showDeliveryListTimes } from '@/grocery/base/delivery/show-delivery-list-times'
import type { StationDeliveryTimeEntity } from '@/grocery/base/delivery/station-delivery-time-entity'
import type { DeliveryProductsInfo } from '@/grocery/base/orders/delivery-records'
import { showDeliveryPopup } from './show-delivery-popup'
import { StationDeliveryTimeRow } from './station-delivery-time-row'

interface StationDeliveryTimeProps {
  section: DeliveryProductsInfo
  onDeliveryTimeSelected: (time: StationDeliveryTimeEntity) => void
  /** The day can't be changed; the message says why. */
  onDeliveryWarning: (message: string) => void
}

/** When a section of the order arrives, and the way to another day. */
export function StationDeliveryTime({
  section: { deliveryText, deliveryTimes, deliveryPopup, messageWarning },
  onDeliveryTimeSelected,
  onDeliveryWarning,
}: StationDeliveryTimeProps) {
  const canShowDeliveryListTimes = deliveryTimes.length > 0
  const change = async () => {
    if (deliveryPopup && deliveryPopup.actions.length > 0) {
      if ((await showDeliveryPopup(deliveryPopup)) !== 'change_lead_time') return
    } else if (!canShowDeliveryListTimes) {
      if (messageWarning) onDeliveryWarning(messageWarning)
      return
    }
    const time = await showDeliveryListTimes(deliveryTimes)
    if (time) onDeliveryTimeSelected(time)
  }
  return (
    <StationDeliveryTimeRow
      text={deliveryText}
      isShowArrow={canShowDeliveryListTimes}
      onTap={() => void change()}
    />
  )
}
