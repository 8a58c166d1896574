import type { OrderStationEntity } from '@/grocery/checkout/data/order-station-entity'
import { goToPage } from '@/grocery/core/og-router'
import type { ResultOf } from '@/grocery/core/page-types'
import { withSpinner } from '@/grocery/shared/kit/og-spinner'
import { findPlace } from '@/grocery/shared/station/find-place'
import { readInt } from '@/platform/json/readers'

export type StationChoice = ResultOf<'searchStation'>

/** Lets the buyer choose another station for an order. The one where the buyer shops stays as it is. */
export async function chooseStation(station: OrderStationEntity): Promise<StationChoice | undefined> {
  const place = await withSpinner(findPlace())
  const { cabinetType, cityId, deliveryTimestamp } = station.searchInfo
  return goToPage(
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
