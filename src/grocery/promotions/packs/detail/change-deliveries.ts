import { openPage } from '@/grocery/base/grocery-pages'
import type { NextDeliveryInfo } from '../economy-pack-detail'
import type { EconomyPackDetailBloc } from './economy-pack-detail-bloc'

/** Lets the buyer of a pack name who receives it, or another station. */
export async function changeReceiver(bloc: EconomyPackDetailBloc, next: NextDeliveryInfo): Promise<void> {
  const { userName, userPhone, stationCode, cabinetType } = next
  const choice = await openPage('ReceivedInfoPage', {
    type: 'station',
    isHideD2d: true,
    name: userName,
    phoneNumber: userPhone,
    receiverId: '',
    addressIdSelected: '',
    stationCode,
    cabinetType,
    deliveryTimestamp: '',
    extraParams: stationSearch(bloc, next),
    onUserInfoUpdated: (receiver) => void bloc.changeReceiver(receiver),
  })
  if (choice?.kind === 'station') await bloc.changeStation(choice.stationCode)
}

export async function changeStation(bloc: EconomyPackDetailBloc, next: NextDeliveryInfo): Promise<void> {
  const choice = await openPage('detectLocation', {
    isChangeStationFlow: true,
    extraParams: {
      ...stationSearch(bloc, next),
      selected_station_code: next.stationCode,
      cabinet_type: next.cabinetType,
    },
  })
  if (choice?.isStationChanged) await bloc.changeStation(choice.station.code)
}

export async function changeDates(bloc: EconomyPackDetailBloc): Promise<void> {
  const { id: packageId, orderNumber } = bloc.state.pack ?? {}
  const dates = await openPage('ogPickReceivingDate', {
    packageId,
    orderNumber,
    sourcePageId: 'og_package_detail',
  })
  if (dates) await bloc.changeDeliveryDates(dates.leadTimeList)
}

/** The station where the buyer shops stays as it is. */
const stationSearch = ({ state }: EconomyPackDetailBloc, { regionId }: NextDeliveryInfo) => ({
  is_change_station_from_economy_pack: true,
  city_id: regionId,
  delivery_date: state.pack?.nextDeliveryDate ?? 0,
})
