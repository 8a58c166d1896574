/*
 * Switches the order to another carrier, by way of the map when that carrier needs a pin the
 * address lacks. In that case no request is sent from here: pinAddress saves the pin first and
 * then asks for the carrier itself.
 */
import { isPinned } from '@/address/book/customer-address'
import { askCheckout } from '@/checkout/base/ask-checkout'
import { currentAddress } from '@/checkout/base/checkout-model'
import { checkout } from '@/checkout/base/checkout-session'
import { trackChange } from '@/checkout/base/checkout-tracking'
import type { Carrier } from '@/checkout/base/shipping'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { pinAddress } from './choose-address'
import { needsPin } from './instant-carriers'

export async function chooseCarrier(carrier: Carrier): Promise<void> {
  const { model } = checkout.state
  const address = model && currentAddress(model)
  // Without any address there is nothing to pin, so the request goes out as usual.
  if (address && !isPinned(address) && needsPin(carrier)) {
    trackChange('shipping_method', model.shipping?.error === '')
    return askForPin(carrier.code)
  }
  const answer = await askCheckout({ carrierCode: carrier.code })
  // A missing answer or model gives undefined, which is not '', and so counts as a failure.
  trackChange('shipping_method', answer?.model?.shipping?.error === '')
}

async function askForPin(carrierCode: string): Promise<void> {
  const answer = await showBilvoDialog({
    title: 'Chọn địa chỉ',
    content: 'Bạn cần chọn địa chỉ nhận hàng chính xác trên bản đồ để dùng phương thức giao hàng này.',
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Hủy' },
    rightButtonBuilder: { buttonText: 'Chọn' },
  })
  // Cancelling or dismissing the dialog ends here, and the carrier chosen before stays.
  if (answer === 'right') await pinAddress(carrierCode)
}
