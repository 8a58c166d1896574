import { withSpinner } from '@/common/ui/state/with-spinner'
import { openPage, type ResultOf } from '@/grocery/base/grocery-pages'
import type { OrderStation } from '@/grocery/base/orders/order-station'
import { findPlace } from '@/grocery/base/station/find-place'
import { readInt } from '@/platform/json/readers'

export type StationChoice = ResultOf<'searchStation'>

/** Lets the buyer choose another station for an order. The one where the buyer shops stays as it is. */
export async function chooseStation(station: OrderStation): Promise<StationChoice | undefined> {
  const place = await withSpinner(findPlace())
  const { cabinetType, cityId, deliveryTimestamp } = station.searchInfo
  return openPage(
    'searchStation',
    {
      ...place,
      cabinetType: readInt(cabinetType) || undefined,
      cityId: readInt(cityId) || undefined,
      deliveryTimestamp: deliveryTimestamp || undefined,
      isChangeStationFlow: true,
      // Only as for a package the page leaves the choice to its caller.
      extraParams: {
        is_change_station_from_economy_pack: true,
        selected_station_code: station.stationCode,
      },
    },
    { transition: 'up' },
  )
}
