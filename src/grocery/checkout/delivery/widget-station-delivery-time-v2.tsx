import { showDeliveryListTimes } from '@/grocery/shared/delivery/show-delivery-list-times'
import type { StationDeliveryTimeEntity } from '@/grocery/shared/delivery/station-delivery-time-entity'
import type { DeliveryProductsInfoEntity } from '../data/delivery-records'
import { showDeliveryPopup } from './show-delivery-popup'
import { WidgetStationDeliveryTimeRow } from './widget-station-delivery-time-row'

interface WidgetStationDeliveryTimeV2Props {
  section: DeliveryProductsInfoEntity
  onDeliveryTimeSelected: (time: StationDeliveryTimeEntity) => void
  /** The day can't be changed; the message says why. */
  onDeliveryWarning: (message: string) => void
}

/** When a section of the order arrives, and the way to another day. */
export function WidgetStationDeliveryTimeV2({
  section: { deliveryText, deliveryTimes, deliveryPopup, messageWarning },
  onDeliveryTimeSelected,
  onDeliveryWarning,
}: WidgetStationDeliveryTimeV2Props) {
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
    <WidgetStationDeliveryTimeRow
      text={deliveryText}
      isShowArrow={canShowDeliveryListTimes}
      onTap={() => void change()}
    />
  )
}
