import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutBloc } from '../checkout-bloc'
import { isHideD2D } from './is-hide-d2d'

/**
 * Lets the buyer choose where the order goes and who takes it, beginning with the way to the door or the stations. True
 * when they have chosen a place.
 */
export async function goToReceivedInfoPage(checkout: CheckoutBloc, { isD2d }: { isD2d: boolean }) {
  const { checkoutInfo: info = {} } = checkout.state
  const { reqCustomerInfo: receiver, deliveryInfo, deliveryProductsSections: [firstSection] = [] } = info
  const toDoor = deliveryInfo?.carriers.find((carrier) => carrier.isD2d)
  const [packageDay] = checkout.packageChoice.reqLeadTimeList
  const choice = await openPage('ReceivedInfoPage', {
    type: isD2d ? 'd2d' : 'station',
    addressIdSelected: String(toDoor?.addressIdSelected ?? 0),
    name: receiver?.fullNameForStation ?? '',
    phoneNumber: receiver?.telephoneForStation ?? '',
    receiverId: receiver?.receiverId ?? '',
    stationCode: info.stationInfo?.stationCode ?? '',
    cabinetType: info.cabinetType ?? 0,
    deliveryTimestamp: firstSection?.deliveryTimestampSelected ?? String(packageDay ?? ''),
    isHideD2d: isHideD2D(info),
    onUserInfoUpdated: (chosen) => void checkout.updateCustomerInfo(chosen),
  })
  if (!choice) return false
  if (choice.kind === 'address') {
    const { stationCode = '', deliveryTimestampSelected: deliveryTimestamp = '' } = toDoor ?? {}
    void checkout.changeCarrier({ addressId: choice.addressId, stationCode, deliveryTimestamp })
  } else {
    const toStation = deliveryInfo?.carriers.find((carrier) => !carrier.isD2d)
    void checkout.changeStation(toStation, choice.stationCode)
  }
  return true
}
