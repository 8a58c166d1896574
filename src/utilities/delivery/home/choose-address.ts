import { openAddressPage } from '@/address/base/address-pages'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { askPermissionLocationGas } from '../../base/location/location-request'
import { openPage } from '../../base/utility-pages'
import { unknownPlace } from '../address/unknown-place'
import { DeliveryAddress } from '../delivery-records'
import { trackNewAddress } from '../track-deliveries'
import type { DeliveryHome, NeededOfAddress } from './delivery-home'

/** Lets the buyer deliver to another of their addresses, or write the first. */
export async function chooseAddress(home: DeliveryHome): Promise<void> {
  if (!home.state.address) return writeAddress(home)
  const answer = await openAddressPage('ListAddress', {})
  if (!answer) return
  const { customerAddress, lat, long } = answer
  const other = DeliveryAddress.read({
    ...customerAddress,
    ...{ city_id: customerAddress.cityId, district_id: customerAddress.districtId },
    ...{ ward_id: customerAddress.wardId, address_id: customerAddress.addressId },
    ...{ first_name: customerAddress.firstName, last_name: customerAddress.lastName },
    ...{ full_address: customerAddress.fullAddress, phone: customerAddress.telephone },
    ...{ latitude: lat || undefined, longitude: long || undefined, type: customerAddress.addressTypeId },
  })
  trackNewAddress(home.sort, other)
  // Another address may be chosen before its products are there.
  void home.deliverTo(other)
}

/** Asks for what nothing can be delivered without. A buyer who refuses has no use for the service: `leave`. */
export async function askForAddress(
  home: DeliveryHome,
  needed: NeededOfAddress,
  leave: () => void,
): Promise<void> {
  const { popupTitle = 'Thêm địa chỉ mới', popupContent = '' } = home.state.config?.texts ?? {}
  const isPlace = needed === 'place'
  const answer = await showBilvoDialog({
    ...(isPlace ? unknownPlace : { title: popupTitle, content: popupContent }),
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: isPlace ? 'Xem vị trí' : 'Tiếp tục' },
  })
  if (answer === 'left') return leave()
  // Who went back stays here; the address's own row leads on.
  if (!answer) return
  if (isPlace) return writeAddress(home, home.state.address)
  await askPermissionLocationGas((isGranted) => (isGranted ? void writeAddress(home) : leave()))
}

async function writeAddress(home: DeliveryHome, address?: DeliveryAddress): Promise<void> {
  const result = await openPage('deliveryAddressForm', { sort: home.sort, ...(address && { address }) })
  if (!result) return
  if ('deletedId' in result) return home.startOver()
  void home.deliverTo(result.saved)
  void home.refresh()
}
