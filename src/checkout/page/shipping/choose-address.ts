import { openAddressPage } from '@/address/base/address-pages'
import { saveCustomerAddress } from '@/address/book/address-api'
import { askCheckout } from '@/checkout/base/ask-checkout'
import { currentAddress } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { trackTouch } from '@/checkout/base/checkout-tracking'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { readReal } from '@/platform/json/readers'

/** Lets the buyer have the order sent to another of their addresses. */
export async function chooseAddress(): Promise<void> {
  trackTouch('change address')
  const { addressId } = checkout.state
  let isOutdated = false
  const chosen = await openAddressPage('ListAddress', {
    addressId,
    mayBeUnpinned: true,
    onChanged: (changedId) => {
      isOutdated ||= changedId === addressId
    },
  })
  if (chosen || isOutdated) await askCheckout({ addressId: chosen?.addressId ?? addressId })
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
  const pinned = { ...address, latitude: String(place.lat), longitude: String(place.long) }
  // Nobody orders to the address as it was.
  const saved = await withSpinner(saveCustomerAddress(pinned))
  if (saved.ok) await askCheckout({ carrierCode })
  else showToast('Có lỗi xảy ra, vui lòng thử lại', { status: 'warning', bottom: 104 })
}
