import { openAddressPage } from '@/address/base/address-pages'
import { saveCustomerAddress } from '@/address/book/address-api'
import { askCheckout } from '@/checkout/base/ask-checkout'
import { currentAddress } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { trackTouch } from '@/checkout/base/checkout-tracking'
import { showToast } from '@/common/ui/toast/show-toast'
import { readReal } from '@/platform/json/readers'

/** Lets the buyer have the order sent to another of their addresses. */
export async function chooseAddress(): Promise<void> {
  trackTouch('change address')
  const { addressId } = checkout.state
  const chosen = await openAddressPage('ListAddress', { addressId, mayBeUnpinned: true })
  if (chosen) await askCheckout({ addressId: chosen.addressId })
}

/** Lets the buyer show on the map where the order goes, as couriers who come at once need it, and chooses such a carrier. */
export async function pinAddress(carrierCode: string): Promise<void> {
  const { model } = checkout.state
  const address = model && currentAddress(model)
  if (!address) return
  const { street, ward, district, city, latitude, longitude } = address
  const place = await openAddressPage('PinMapPage', {
    address: [street, ward, district, city].filter(Boolean).join(', '),
    ...(latitude && longitude && { lat: readReal(latitude), long: readReal(longitude) }),
    isVerifyBuyerAddress: true,
  })
  if (!place) return
  const saved = await saveCustomerAddress({
    ...address,
    latitude: String(place.lat),
    longitude: String(place.long),
  })
  if (saved.ok) await askCheckout({ carrierCode })
  else showToast('Có lỗi xảy ra, vui lòng thử lại', { status: 'warning', bottom: 80 })
}
